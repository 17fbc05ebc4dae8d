namespace Server;

/// <summary>Before some games a club gives one of three players a task, and he does it a little better than usual.</summary>
static class KeyPlayers
{
    /// <summary>Some fielders and today's starter.</summary>
    public static List<KeyPlayer> Offer(Club club, Lineup? others = null, int count = 3)
    {
        var lineup = others ?? club.Lineup;
        var players = club.Luck.Deal(lineup.Startings.Select(s => s.Card), count - 1).Append(Starter(lineup));
        var tasks = Tasks(club);
        var free = club.Luck.Deal(Enumerable.Range(0, tasks.Length), tasks.Length);
        return players.Select(id =>
        {
            bool onlyBats = lineup.Startings.Exists(s => s.Card == id && GameSide.PlaceOf(s.Pos) is null);
            int task = free.First(t => tasks[t].Pitcher == club.World.Find(id)!.IsPitcher && !(onlyBats && tasks[t].IsForDefence));
            free.Remove(task);
            return new KeyPlayer(id, task);
        }).ToList();
    }

    /// <summary>Whether an offer still stands: the team may have changed since.</summary>
    public static bool IsOf(Lineup lineup, List<KeyPlayer> offer) =>
        offer.Count > 0 && offer[^1].Player == Starter(lineup) && offer.SkipLast(1).All(k => lineup.Startings.Exists(s => s.Card == k.Player));

    /// <summary>Who pitches first in the next game.</summary>
    public static int Starter(Lineup lineup) => lineup.Starters[lineup.NextStarter % lineup.Starters.Count];

    /// <summary>The answer member "keyPlayers".</summary>
    public static object View(Club club, IEnumerable<KeyPlayer> offer) => offer.Select(k => new { first = k.Player, second = View(club, k, club.Profile.Language) });

    /// <summary>The one of this number, from 1; none for 0.</summary>
    public static KeyPlayer? Choose(List<KeyPlayer> offer, int no) =>
        no == 0 ? null : no > 0 && no <= offer.Count ? offer[no - 1] : throw new Refusal("INVALID_REQUEST");

    public static object View(Club club, KeyPlayer key, string language) =>
        new { playerId = key.Player, title = Task(club, key).Title.In(language), descr = Task(club, key).Descr.In(language), canceled = false };

    /// <summary>What the broadcast calls a task.</summary>
    public static string CodeOf(int task) => $"TASK_{task}";

    public static KeyTask Task(Club club, KeyPlayer key) => Tasks(club)[key.Task];
    static KeyTask[] Tasks(Club club) => club.Tables.Read<KeyTask[]>("key-players");
}

/// <summary>A player with the number of his task.</summary>
public sealed record KeyPlayer(int Player, int Task)
{
    /// <summary>The same task, also when the player has become another card.</summary>
    internal KeyPlayer As(int old, int card) => Player == old ? this with { Player = card } : this;
}

/// <summary>A task as the table writes it.</summary>
sealed class KeyTask
{
    public bool Pitcher;
    public LocalText Title, Descr;
    /// <summary>What it changes, in the order of the printed ratings.</summary>
    public int[] Ratings = [];

    /// <summary>It helps fielders alone, not the one who only bats.</summary>
    public bool IsForDefence => !Pitcher && Ratings[^1] > 0;

    public void Help(GamePlayer player)
    {
        for (int i = 0; i < Ratings.Length; i++) player.Ratings[i] += Ratings[i];
    }
}
