namespace Server;

/// <summary>The classic series: in each a way through stages with set opponents. Every stage is won once.</summary>
static class Classics
{
    const string mode = "CLASSIC";

    static ClassicTable Table(Club club) => club.Tables.Read<ClassicTable>("classic");

    static ClassicBook Book(Club club)
    {
        var book = club.Part<ClassicBook>();
        if (book.Day != ServerClock.Day(club.Now)) (book.Day, book.Played) = (ServerClock.Day(club.Now), 0);
        return book;
    }

    static ClassicTable.Pack Find(Club club, int packId) => Array.Find(Table(club).Series, s => s.PackId == packId) ?? throw new Refusal("INVALID_REQUEST");
    static int Won(Club club, ClassicTable.Pack series) => Book(club).Won.GetValueOrDefault(series.PackId);

    static Club Opponent(Club club, ClassicTable.Pack series, int stageNo) => stageNo > 0 && stageNo <= series.Stages.Length
        ? club.Server.Clubs.Get(ComputerClubs.Around(series.Stages[stageNo - 1].Strength).ElementAt(series.PackId)) : throw new Refusal("INVALID_REQUEST");

    // ---- what is shown

    /// <summary>All series, with the game that is prepared or was played last.</summary>
    [Get("/classic")]
    public static object Show(Club club)
    {
        var (table, book, game) = (Table(club), Book(club), club.Part<UnseenGames>().Find(mode));
        return new
        {
            type = book.Series > 0 ? "READY" : game is not null ? "GAME_RESULT" : "MAIN", remainCnt = Math.Max(0, table.GamesPerDay - book.Played), rewardable = book.Due.Count > 0, gameResult = game,
            series = table.Series.Select(s => new { packId = s.PackId, name = s.Name.In(club.Profile.Language), clearCnt = Won(club, s), stageCnt = s.Stages.Length }),
            packId = book.Series, keyPlayers = KeyPlayers.View(club, book.Offer), team = club.Team,
        };
    }

    [Get("/classic/stages/{packId}")]
    public static object Stages(Club club, int packId)
    {
        var series = Find(club, packId);
        int won = Won(club, series);
        return new
        {
            packId, name = series.Name.In(club.Profile.Language),
            stages = series.Stages.Select((s, i) => new { stageNo = i + 1, clear = i < won, open = i == won, otherTeam = LiveEvents.Opponent(Opponent(club, series, i + 1)), items = LiveEvents.Items(club, s.Goods) }),
        };
    }

    [Get("/classic/stages/{packId}/{stageNo}/roster")]
    public static object Roster(Club club, int packId, int stageNo)
    {
        var other = Opponent(club, Find(club, packId), stageNo);
        return new { teamRoster = other.Roster, info = TeamInfo.Other(club, other.Id) };
    }

    // ---- a game

    /// <summary>Some games a day are free. Who wants more pays for them.</summary>
    [Post("/classic/stages/{packId}/{stageNo}")]
    public static object Prepare(Club club, int packId, int stageNo, bool isRefill)
    {
        var (table, book, series) = (Table(club), Book(club), Find(club, packId));
        if (book.Series > 0 || stageNo != Won(club, series) + 1 || stageNo > series.Stages.Length) throw new Refusal("NOT_AVAILABLE_CLASSIC");
        SingleGame.Check(club);
        if (book.Played >= table.GamesPerDay) club.Charge(isRefill ? table.More : throw new Refusal("EXCEED_SC_PLAY_CNT"));
        book.Played++;
        (book.Series, book.Key, book.Offer) = (packId, 0, KeyPlayers.Offer(club));
        club.Part<UnseenGames>().Watched(mode);
        return Show(club);
    }

    [Post("/classic/giveup")]
    public static object GiveUp(Club club)
    {
        End(Prepared(club));
        return Show(club);
    }

    static ClassicBook Prepared(Club club) => Book(club) is { Series: > 0 } book ? book : throw new Refusal("NOT_AVAILABLE_CLASSIC");
    static void End(ClassicBook book) => (book.Series, book.Offer) = (0, []);

    [Post("/classic/tactics/{tacticNo}")]
    public static object Choose(Club club, int tacticNo)
    {
        var book = Prepared(club);
        KeyPlayers.Choose(book.Offer, tacticNo);
        book.Key = tacticNo;
        return Show(club);
    }

    /// <summary>With the starting pitcher of this number, from 1, and for some points with everybody a little better.</summary>
    [Post("/classic/play/{spNo}")]
    public static object Play(Club club, int spNo, string useBufYN)
    {
        var (table, book) = (Table(club), Prepared(club));
        SingleGame.Check(club);
        if (spNo < 1 || spNo > club.Lineup.Starters.Count) throw new Refusal("INVALID_STARTING_PITCHER");
        if (useBufYN == "Y") club.Charge(table.Boost);
        var (series, team) = (Find(club, book.Series), club.Lineup.Standing());
        int stage = Won(club, series);
        var other = Opponent(club, series, stage + 1);
        team.NextStarter = spNo - 1;
        var game = new BallGame(new GameSide(club, team, KeyPlayers.Choose(book.Offer, book.Key), useBufYN == "Y" ? table.Ratings : 0), new GameSide(other), club.Luck.Seed());
        if (game.Winner == game.Home)
        {
            book.Won[series.PackId] = stage + 1;
            book.Due.AddRange(series.Stages[stage].Goods);
        }
        End(book);
        club.Part<UnseenGames>().Keep(mode, new(game, club, mode) { CompleteAchvs = club.CompleteAchvs });
        return LiveEvents.Begun(club, team, other);
    }

    [Post("/classic/reward")]
    public static object Take(Club club)
    {
        var book = Book(club);
        if (book.Due.Count == 0) throw new Refusal("CANNOT_RECV_REWARD");
        var reward = club.Pay(book.Due);
        book.Due = [];
        return club.Took(reward);
    }
}
