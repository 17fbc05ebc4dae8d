namespace Server;

/// <summary>A club's cards and who of them plays.</summary>
public sealed class Lineup
{
    /// <summary>So many play: nine fielders, five starters, four relievers and the closer.</summary>
    public const int Places = 19;

    public List<OwnCard> Cards = [];
    /// <summary>Nine fielders in batting order.</summary>
    public List<Place> Startings = [];
    public List<int> Starters = [], Relievers = [], Closers = [];
    /// <summary>Who may come in to bat: the server's choice among those without a place.</summary>
    public List<int> Backups = [];
    /// <summary>Which of the starters pitches next.</summary>
    public int NextStarter;
    /// <summary>The same for games outside the league, which leave its turn alone.</summary>
    public int NextSingle;
    public int Limit;
    /// <summary>The core fielder and the core pitcher.</summary>
    public int[] Core = [0, 0];
    public int DeckYear;
    public string DeckTeam = "", DeckGrade = "";
    /// <summary>As of the last save: ask the club for its own.</summary>
    public int HighOverall;
    /// <summary>What the equipment adds to the ten ratings of every card, a fielder's first.</summary>
    public int[] Equipment = new int[10];
    /// <summary>Every card the club ever had, and since when.</summary>
    public Dictionary<int, long> Collected = [];

    public OwnCard? Find(int card) => Cards.Find(c => c.Id == card);
    /// <summary>All who play: the nine, then the pitchers.</summary>
    public IEnumerable<int> First => Startings.Select(s => s.Card).Concat(Starters).Concat(Relievers).Concat(Closers);

    /// <summary>Another card of the same player takes over all his places.</summary>
    internal void Replace(int old, int card)
    {
        Startings = Startings.ConvertAll(s => s.Card == old ? s with { Card = card } : s);
        foreach (var places in new IList<int>[] { Backups, Starters, Relievers, Closers, Core })
            if (places.IndexOf(old) is >= 0 and var place) places[place] = card;
    }

    /// <summary>The same for a team that was handed in, whose cards are copies.</summary>
    internal void Become(int old, OwnCard now, int card)
    {
        if (Cards.FindIndex(c => c.Id == old) is not (>= 0 and var place)) return;
        Cards[place] = now.Copy();
        Cards[place].Id = card;
        Replace(old, card);
    }

    /// <summary>The sum of all who play as they are today, with what their deck adds: the one strength that all screens show.</summary>
    internal int Overall(GameServer server)
    {
        int sum = Deck.BonusOf(this, server.World).Values.Sum();
        var team = new TeamBonus(this);
        foreach (var id in First)
            if (Find(id) is { } own && server.World.Find(id)! is var card) sum += Growth.Overall(card, own, team) + server.Fitness.Of(card, own, team);
        return sum;
    }

    /// <summary>One player's as his card shows it today.</summary>
    internal int Overall(GameServer server, int id)
    {
        if (Find(id) is not { } own) return 0;
        var (card, team) = (server.World.Find(id)!, new TeamBonus(this));
        return Growth.Overall(card, own, team) + server.Fitness.Of(card, own, team) + Deck.BonusOf(this, server.World).GetValueOrDefault(id);
    }

    /// <summary>The team as it will be when others play against it later: today's moods, tiredness and injuries are over by then.</summary>
    public Lineup Rested()
    {
        var team = Standing();
        foreach (var own in team.Cards) (own.Tiredness, own.Injury, own.Feeling) = (0, 0, "N");
        return team;
    }

    /// <summary>A team that was handed in, without those of its bench who have left the club. Once one of the others has, today's plays in its place.</summary>
    internal Lineup? HandedIn(Lineup? team)
    {
        if (team is null) return null;
        var now = (team.First.All(id => Find(id) is not null) ? team : this).Rested();
        now.Backups.RemoveAll(id => Find(id) is null);
        now.Cards.RemoveAll(c => Find(c.Id) is null);
        return now;
    }

    /// <summary>Who plays for the club when others attack it: the team that was handed in, else today's.</summary>
    internal Lineup OnDefence(Lineup? team) => HandedIn(team) ?? Rested();

    /// <summary>A copy of the team as it stands now.</summary>
    public Lineup Standing()
    {
        var team = First.Concat(Backups).ToHashSet();
        return new()
        {
            Cards = [.. Cards.Where(c => team.Contains(c.Id)).Select(c => c.Copy())], Startings = [.. Startings], Backups = [.. Backups], Starters = [.. Starters], Relievers = [.. Relievers],
            Closers = [.. Closers], NextStarter = NextStarter, Limit = Limit, Core = [.. Core], DeckYear = DeckYear, DeckTeam = DeckTeam, DeckGrade = DeckGrade, Equipment = [.. Equipment],
        };
    }
}
