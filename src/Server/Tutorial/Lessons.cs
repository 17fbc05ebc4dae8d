namespace Server;

/// <summary>
/// The guided first hour: news, a game, a card pack, the line-up, the deck, and the end of a season. What the player does moves the
/// step, so he goes on where he was; requests that belong to no lesson leave it alone.
/// </summary>
static class Lessons
{
    public const string News = "NEWS", League = "LEAGUE", Game = "GAME", Scouts = "SCOUTS", Packs = "PACKS", Pack = "PACK", Opened = "OPENED", Roster = "ROSTER", Lineup = "LINEUP", Deck = "DECK",
        Reward = "REWARD", Season = "SEASON";
    const int first = 1, beforeLeague = 2, lastGame = 15, last = 19, over = 20;

    // Who comes another way catches up.
    static readonly (string What, int From, int Until, int To)[] moves =
    [
        (News, 1, 1, 2), (News, 9, 9, 10), (News, 14, 14, 15), (League, 2, 2, 3), (League, 10, 10, 11), (League, 15, 15, 16), (Game, 3, 3, 4), (Game, 11, 11, 12),
        (Scouts, 4, 4, 5), (Packs, 4, 5, 6), (Pack, 4, 6, 7), (Opened, 4, 7, 8), (Roster, 8, 8, 9), (Roster, 12, 12, 13), (Lineup, 8, 9, 10), (Deck, 12, 13, 14),
        (Reward, 16, 16, 17), (Season, 17, 18, 19),
    ];

    /// <summary>How far a club is; 0 for one that was never taught.</summary>
    public sealed class Progress
    {
        public int Step;
    }

    sealed class Words
    {
        public int Until;
        public string Link = "";
        public LocalText Text, LinkText;
    }

    public static int Step(Club club) => club.Part<Progress>().Step is var step and > 0 ? step : over;
    public static bool IsRunning(Club club) => Step(club) < over;
    /// <summary>The rookie pack is on the shelf.</summary>
    public static bool HasPack(Club club) => Step(club) is >= 4 and <= 7;

    public static void Begin(Club club)
    {
        if (club.Server.Teaches) club.Part<Progress>().Step = first;
    }

    /// <summary>The player did something that may belong to his lesson.</summary>
    public static void Did(Club club, string what)
    {
        int step = Step(club);
        if (step >= over || Array.Find(moves, m => m.What == what && m.From <= step && step <= m.Until) is not { To: > 0 } move) return;
        // The first season is ready to be played, and a short one: the assistant plays the rest.
        if (what == League && step == beforeLeague) LeaguePlay.Open(club);
        if (what == League && step == lastGame) LeaguePlay.Complete(club);
        club.Part<Progress>().Step = move.To;
    }

    /// <summary>Whoever has left a lesson's game before its end is led back to it first.</summary>
    [Get("/tutorial/@current")]
    public static object Current(Club club) =>
        new { tutorialStep = club.Part<LeagueSeason>().IsCutOff && Array.Find(moves, m => m.What == Game && m.To == Step(club)) is { To: > 0 } game ? game.From : Step(club) };

    /// <summary>Only the end can be finished. Whoever has done so may ask again.</summary>
    [Post("/tutorial/finish")]
    public static object Finish(Club club)
    {
        if (Step(club) == last)
        {
            club.Part<Progress>().Step = over;
            MissionBook.Begin(club);
        }
        return new { isFinished = !IsRunning(club) };
    }

    /// <summary>For developers: all of it once more.</summary>
    [Post("/tutorial/reset")]
    public static object Reset(Club club)
    {
        if (!club.Server.IsTest) return Current(club);
        club.Part<Progress>().Step = first;
        return Current(club);
    }

    /// <summary>The newest line of the news, which leads on. Without a link it is the next game.</summary>
    public static (LocalText Text, string Link, LocalText LinkText) Line(Club club)
    {
        var words = Array.Find(club.Tables.Read<Words[]>("lessons"), w => Step(club) <= w.Until)!;
        return (words.Text, words.Link, words.LinkText);
    }
}
