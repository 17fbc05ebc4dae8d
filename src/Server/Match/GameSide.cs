namespace Server;

/// <summary>One club in a game: its line-up, its bench and its pitchers.</summary>
public sealed class GameSide
{
    readonly TeamBonus team;
    readonly Lineup lineup;
    int? overall;
    bool? hasLost;

    /// <summary>With its line-up of today, or with another one; a key player keeps to his task, and a bonus makes everybody better, as his card shows. His form doesn't show.</summary>
    public GameSide(Club club, Lineup? others = null, KeyPlayer? key = null, int bonus = 0, int form = 0)
    {
        Club = club;
        Key = key;
        lineup = others ?? club.Lineup;
        team = new(lineup);
        var deck = Deck.BonusOf(lineup, club.World);
        IEnumerable<SkillInfo> SkillsOf(int id) => lineup.Find(id)!.Skills.Take(2).OfType<string>().Select(code => club.Tables.Skills[code]);
        // one player's banner is for everybody of his club, whatever it was called then, and the highest of a kind counts
        var banners = lineup.First.SelectMany(id => SkillsOf(id).Where(s => s.IsForClub).Select(s => (Club: club.World.Find(id)!.Season.Club.Today, Skill: s))).ToList();
        GamePlayer Player(int id)
        {
            var (card, own) = (club.World.Find(id)!, lineup.Find(id)!);
            var player = new GamePlayer(card, own, team, deck.GetValueOrDefault(id) + bonus) { Condition = club.Server.Fitness.Of(card, own, team) };
            if (key?.Player == id) KeyPlayers.Task(club, key).Help(player);
            for (int i = 0; i < player.Ratings.Length; i++) player.Ratings[i] += form;
            player.Skills = [.. SkillsOf(id).Where(s => !s.IsForClub), .. banners.Where(b => b.Club == player.Card.Season.Club.Today && b.Skill.IsForPitchers == player.Card.IsPitcher).Select(b => b.Skill).OrderByDescending(s => s.Lv).DistinctBy(s => s.Name)];
            return player;
        }
        foreach (var (pos, id) in lineup.Startings)
        {
            Batters.Add(Player(id));
            Places.Add(pos);
        }
        Bench.AddRange(lineup.Backups.Select(Player));
        StarterNo = lineup.Starters.Count == 0 ? 0 : lineup.NextStarter % lineup.Starters.Count;
        Bullpen.AddRange(lineup.Relievers.Select(Player));
        Closer = lineup.Closers.Count > 0 ? Player(lineup.Closers[0]) : null;
        Pitcher = Player(lineup.Starters[StarterNo]);
        Pitchers.Add(Pitcher);
        Fielders.AddRange(Batters);
        Startings = [.. Batters.Zip(Places, (player, pos) => (pos, player.Id))];
    }

    public Club Club { get; }
    public KeyPlayer? Key { get; }
    /// <summary>Nine in batting order, and where each stands.</summary>
    public List<GamePlayer> Batters { get; } = [];
    public List<string> Places { get; } = [];
    public List<(string Pos, int Id)> Startings { get; }
    public List<GamePlayer> Bench { get; } = [];
    public List<GamePlayer> Bullpen { get; } = [];
    public GamePlayer? Closer { get; }
    public int StarterNo { get; }
    public GamePlayer Pitcher { get; internal set; }
    /// <summary>Everybody who has played, in the order of the box score.</summary>
    public List<GamePlayer> Fielders { get; } = [];
    public List<GamePlayer> Pitchers { get; } = [];
    public IEnumerable<GamePlayer> Players => Fielders.Concat(Pitchers);

    /// <summary>Runs of each half inning that it has batted.</summary>
    public List<int> Innings { get; } = [];
    public int Runs { get; internal set; }
    public int Hits => Fielders.Sum(p => p.Line.batHit);
    internal int Next;                          // in the batting order

    /// <summary>The sum of all who play, as clubs compare it.</summary>
    public int Overall => overall ??= lineup.Overall(Club.Server);
    /// <summary>Whether its last league game was a defeat.</summary>
    public bool HasLost => hasLost ??= Club.Part<LeagueSeason>().HasLost(Club.Id);

    /// <summary>What awards for the bat add to each swing.</summary>
    public int Lift => Math.Min(4, team.SilverAwards);

    /// <summary>The average defence, with the middle of the field counted twice.</summary>
    public double Defence()
    {
        double sum = 0, weight = 0;
        for (int i = 0; i < Batters.Count; i++)
        {
            if (PlaceOf(Places[i]) is not { } place) continue;
            int counts = place is Position.SS or Position.B2 || Places[i] == "CF" ? 2 : 1;
            sum += Batters[i].Defence(place) * counts;
            weight += counts;
        }
        return (weight == 0 ? 50 : sum / weight) + Math.Min(4, team.GoldAwards);
    }

    public GamePlayer? At(string pos) => Places.IndexOf(pos) is >= 0 and var i ? Batters[i] : null;

    /// <summary>None for the one who only bats.</summary>
    public static Position? PlaceOf(string pos) => pos switch
    {
        "C" => Position.C, "B1" => Position.B1, "B2" => Position.B2, "B3" => Position.B3, "SS" => Position.SS, "LF" or "CF" or "RF" => Position.OF, _ => null,
    };
}
