namespace Server;

/// <summary>Entries with more than words: free agents to sign, and the day's three missions.</summary>
static class NewsChoices
{
    const int agents = 5, allMissions = 4;
    const string list = "SCOUT_REPORT";

    sealed class Tasks
    {
        public Good[] All = [];
        public LocalText AllTitle;
        public Task[] Missions = [];
    }

    sealed class Task
    {
        public string Action = "";
        public int Goal;
        public LocalText Title;
        public Good[] Goods = [];
    }

    static Tasks Table(Club club) => club.Tables.Read<Tasks>("news-missions");

    /// <summary>Names as in a scouting report; with a range of years, from 1 to 6, only of these.</summary>
    public static void AddAgents(Club club, NewsEntry entry, int years)
    {
        var table = club.Tables.Read<ReportTable>("reports");
        var draw = table.Lists[list].For(club.Profile.Grade);
        int first = World.FirstYear + 2 * (years - 1);
        entry.Kind = "FA";
        var people = club.Lineup.Cards.Select(c => club.World.Find(c.Id)!.Season.Person).ToHashSet();       // who plays for the club isn't free
        for (int tries = 0; entry.Agents.Count < agents && tries < 200; tries++)
        {
            var card = club.Draw(draw);
            if (years > 0 && (card.Season.Year < first || card.Season.Year > first + 1) || !people.Add(card.Season.Person)) continue;
            entry.Agents.Add(new() { Card = card.Id, Ap = table.Price(card) });
        }
    }

    public static object View(Club club, NewsEntry entry) => entry.Kind switch
    {
        "KEY_PLAYER" => new
        {
            type = entry.Kind, keyPlayers = Offered(club, entry).Select(k => new { first = club.ViewShort(k.Player), second = KeyPlayers.View(club, k, club.Profile.Language) }),
        },
        "FA" => new
        {
            type = entry.Kind, players = entry.Agents.Select(a => new
            {
                player = Scouting.View(club, club.World.Find(a.Card)!), ap = a.Ap, scouted = a.Signed, enabled = !a.Signed, wish = Wishes.Has(club, a.Card), owned = club.Lineup.Find(a.Card) is not null,
            }),
        },
        "MISSION" => Missions(club, entry),
        _ => new { type = entry.Kind },
    };

    // A choice is a place in this list. The task on the mound is for whoever starts next, and that of a fielder who has lost his place for another one who plays.
    static List<KeyPlayer> Offered(Club club, NewsEntry entry)
    {
        var lineup = club.Lineup;
        var others = lineup.Startings.FindAll(p => !entry.Keys.Exists(k => k.Player == p.Card));
        return entry.Keys.ConvertAll(key =>
        {
            bool Fits(Place place) => GameSide.PlaceOf(place.Pos) is not null || !KeyPlayers.Task(club, key).IsForDefence;
            if (club.World.Find(key.Player)!.IsPitcher) return key with { Player = KeyPlayers.Starter(lineup) };
            if (lineup.Startings.Exists(p => p.Card == key.Player && Fits(p))) return key;
            var other = others.Find(Fits);
            others.Remove(other);
            return key with { Player = other.Card };
        });
    }

    static object Missions(Club club, NewsEntry entry)
    {
        var table = Table(club);
        static string Picture(Good good) => $"itemAttr/{good.Code}.png";
        return new
        {
            type = entry.Kind, clearTitle = table.AllTitle.In(club.Profile.Language), allClear = entry.Missions.TrueForAll(m => IsDone(club, m)), receiveClearReward = entry.AllTaken,
            allClearItemImgPath = table.All.Select(Picture), missions = entry.Missions.Select((m, i) => new
            {
                group = i + 1, title = table.Missions[m.Task].Title.Fill(table.Missions[m.Task].Goal).In(club.Profile.Language), clear = IsDone(club, m), currCnt = Math.Min(Done(club, m), table.Missions[m.Task].Goal),
                goalCnt = table.Missions[m.Task].Goal, imgPath = Picture(table.Missions[m.Task].Goods[0]), receive = m.Taken,
            }),
        };
    }

    // How often it was done until last night. The day's first look at the news may come later.
    static int Before(Club club, int task) => MissionBook.Of(club).BeforeDay.GetValueOrDefault(Table(club).Missions[task].Action);
    // What the lessons ask for doesn't count.
    static int Start(Club club, int task) => Lessons.IsRunning(club) ? club.Done(Table(club).Missions[task].Action) : Before(club, task);
    // As far as the player has seen.
    static int Done(Club club, NewsMission mission) => Math.Max(0, club.Seen(Table(club).Missions[mission.Task].Action) - mission.From);
    static bool IsDone(Club club, NewsMission mission) => Done(club, mission) >= Table(club).Missions[mission.Task].Goal;

    /// <summary>Whether the entry asks for a choice, or has a reward to take. Free agents are an offer, no question.</summary>
    public static bool Waits(Club club, NewsEntry entry) => entry.Kind switch
    {
        "KEY_PLAYER" => Offered(club, entry).Count > 0,
        "YEAR_FA" => true,
        "MISSION" => !entry.AllTaken && entry.Missions.TrueForAll(m => IsDone(club, m)) || entry.Missions.Exists(m => !m.Taken && IsDone(club, m)),
        _ => false,
    };

    /// <summary>Yesterday's missions end before the player sees them as today's.</summary>
    public static void RenewMissions(Club club)
    {
        if (club.Part<NewsMemory>().MissionDay > 0) AskMissions(club);
    }

    /// <summary>Three missions for the day, the first time with a game; yesterday's are over, and what they had won and nobody has taken comes by post.</summary>
    public static void AskMissions(Club club)
    {
        var memory = club.Part<NewsMemory>();
        long today = ServerClock.Day(club.Now);
        if (memory.MissionDay == today) return;
        memory.MissionDay = today;
        var entry = Wordings.SayAgain(club, "missions", 0);
        var entries = club.Part<NewsFeed>().Entries;
        foreach (var old in entries.Where(e => e.Kind == "MISSION")) SendLeft(club, old);
        entries.RemoveAll(e => e.Kind == "MISSION");
        entry.Kind = "MISSION";
        entry.Missions = club.Luck.Deal(Enumerable.Range(0, Table(club).Missions.Length), 3).ConvertAll(task => new NewsMission { Task = task, From = Start(club, task) });
        News.Tell(club, entry);
    }

    /// <summary>What was done without the player doesn't count for his missions.</summary>
    public static void Discount(Club club, string action)
    {
        foreach (var mission in club.Part<NewsFeed>().Entries.SelectMany(e => e.Missions)) if (Table(club).Missions[mission.Task].Action == action) mission.From++;
    }

    static void SendLeft(Club club, NewsEntry entry)
    {
        bool IsWon(NewsMission mission) => Before(club, mission.Task) - mission.From >= Table(club).Missions[mission.Task].Goal;
        List<Good> goods = [.. entry.Missions.Where(m => !m.Taken && IsWon(m)).SelectMany(m => Table(club).Missions[m.Task].Goods)];
        if (!entry.AllTaken && entry.Missions.TrueForAll(IsWon)) goods.AddRange(Table(club).All);
        MissionBook.SendLeft(club, goods);
    }

    /// <summary>What a choice brings: the answer member "result".</summary>
    public static object? Choose(Club club, NewsEntry entry, int no)
    {
        int Within(int count) => no >= 1 && no <= count ? no - 1 : throw new Refusal("INVALID_REQUEST");
        switch (entry.Kind)
        {
            case "KEY_PLAYER":
                var offered = Offered(club, entry);
                var key = offered[Within(offered.Count)];
                club.Part<NewsMemory>().Key = key;
                entry.Text = Wordings.SayAgain(club, "keyPlayerChosen", key.Player, ("task", KeyPlayers.Task(club, key).Title)).Text;
                (entry.Kind, entry.Creator, entry.Player) = ("", "PLAYER", key.Player);
                return null;
            case "YEAR_FA":
                Within(6);
                AddAgents(club, entry, no);
                entry.Text = Wordings.SayAgain(club, "freeAgentsFound", 0).Text;
                return null;
            case "FA":
                var agent = entry.Agents[Within(entry.Agents.Count)];
                if (agent.Signed) throw News.Answered(club, "ALREADY_REPLY");
                club.NeedGrowth(agent.Card);
                club.Charge(new Good(Good.Ap, agent.Ap));
                agent.Signed = true;
                club.Did("SCOUT");
                return club.Receive(club.World.Find(agent.Card)!);
            default:
                if (no == allMissions)
                {
                    if (entry.AllTaken || !entry.Missions.TrueForAll(m => IsDone(club, m))) throw News.Answered(club, "CANNOT_RECV_REWARD");
                    (entry.AllTaken, entry.Text) = (true, Wordings.SayAgain(club, "missionsDone", 0).Text);
                    return new { type = "REWARD", reward = club.Pay(Table(club).All) };
                }
                var mission = entry.Missions[Within(entry.Missions.Count)];
                if (mission.Taken || !IsDone(club, mission)) throw News.Answered(club, "CANNOT_RECV_REWARD");
                mission.Taken = true;
                return new { type = "REWARD", reward = club.Pay(Table(club).Missions[mission.Task].Goods) };
        }
    }
}
