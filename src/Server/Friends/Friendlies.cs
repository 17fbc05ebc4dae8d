namespace Server;

/// <summary>Games between friends.</summary>
static class Friendlies
{
    public const string Mode = "FRIEND";

    /// <summary>Whether the club has a game left today.</summary>
    public static bool IsOpen(Club club) => club.Part<FriendTies>() is var ties && (ties.Day != ServerClock.Day(club.Now) || ties.Games < Friends.Table(club).FriendlyPerDay);

    [Post("/friends/{friendTeamId}/play")]
    public static object Play(Club club, int friendTeamId)
    {
        var ties = Friends.Own(club);
        var friend = ties.Find(friendTeamId) ?? throw new Refusal("NOT_EXIST_FRIEND");
        if (ties.Day != ServerClock.Day(club.Now)) (ties.Day, ties.Games) = (ServerClock.Day(club.Now), 0);
        if (!IsOpen(club)) throw new Refusal("EXCEED_FRIENDLY_LIMIT");
        SingleGame.Check(club);
        var other = club.Server.Clubs.Get(friendTeamId);
        if (!SingleGame.CanPlay(other)) throw new Refusal("FRIEND_CANNOT_PLAY");
        var game = SingleGame.Play(club, other);
        ties.Games++;
        ChampionPoints.Count(club, game);
        club.Did("FRIEND_PLAY");
        Note(club, other, game.Home.Runs, game.Away.Runs, club.Now);
        friend.Challenged = club.Now;
        ties.Last = other.Id;
        var result = new GameResult(game, club, Mode) { CompleteAchvs = club.CompleteAchvs };
        club.Part<UnseenGames>().Keep(Mode, result);
        return new { gameResult = result, gameTip = club.GameTip, checkDelay = 0, team = club.Team };
    }

    /// <summary>A clan mate speaks of the last game once it was seen. Nobody boasts or complains after a draw.</summary>
    public static void TalkOfLast(Club club)
    {
        var ties = club.Part<FriendTies>();
        if (ties.Find(ties.Last) is { } friend && friend.Runs != friend.Against && club.Server.Clubs.Get(friend.Club) is { IsComputer: true } other && Clans.Of(club) is { } clan && clan.Find(other.Id) is not null)
            ClanTalk.Say(club.Server, clan, other, friend.Against > friend.Runs ? "friendlyWon" : "friendlyLost", club.Luck, club.Now, Words(club, friend.Against, friend.Runs));
        ties.Last = 0;
    }

    /// <summary>Both remember their last game.</summary>
    public static void Note(Club club, Club other, int runs, int against, long time)
    {
        var friend = club.Part<FriendTies>().Find(other.Id)!;
        (friend.Played, friend.Runs, friend.Against) = (time, runs, against);
        if (!other.IsComputer && other.Part<FriendTies>().Find(club.Id) is { } same) (same.Played, same.Runs, same.Against) = (time, against, runs);
    }

    /// <summary>What a manager can say about a game: to whom, and its score as he sees it.</summary>
    public static (string Name, LocalText Value)[] Words(Club club, int runs, int against) => [("club", club.Name), ("runs", LocalText.Same(runs)), ("against", LocalText.Same(against))];
}
