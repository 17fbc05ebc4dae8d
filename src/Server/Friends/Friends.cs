namespace Server;

/// <summary>Finding friends, asking them, and answering those who ask. Guests are kept out: friends need an account.</summary>
static class Friends
{
    const int recommended = 10, found = 30, seasonDays = 5;

    public static FriendTable Table(Club club) => club.Tables.Read<FriendTable>("friends");
    public static FriendTexts Texts(Club club) => club.Tables.Read<FriendTexts>("friend-texts");

    /// <summary>The club's ties, for whatever changes them.</summary>
    public static FriendTies Own(Club club) => club.Server.Clubs.IsGuest(club)
        ? throw new Refusal("USER_AUTH_REQUIRED", new { path = "/friends", userAuthCash = club.Profile.WasLinked ? 0 : Login.LinkCash }) : club.Part<FriendTies>();

    static int Most(Club club, string constant) => club.Constants.GetProperty(constant).GetInt32();
    public static bool IsFull(Club club) => club.Part<FriendTies>().Friends.Count >= Most(club, "maxFriend");

    // ---- the lists

    /// <summary>Also tells the last friendly, which clients show that haven't done so: it may have been left before its end.</summary>
    [Get("/friends"), Get("/friends/facebookInvite")]
    public static object Show(Club club)
    {
        var unseen = club.Part<UnseenGames>();
        var lastGame = unseen.Find(Friendlies.Mode);
        unseen.Told(Friendlies.Mode, lastGame);
        Friendlies.TalkOfLast(club);
        return new
        {
            friends = List(club), requestRecv = Received(club), requestSend = Sent(club), champPointInfo = ChampionPoints.View(club), newChampReward = false, recommendTeams = Recommended(club, anew: false), noOthers = !HasOthers(club),
            inviteCnt = club.Part<FriendTies>().SentOutside, inviteInfo = Invitations.Programme(club), friendLeagueWaits = FriendLeagues.IsWaiting(club), gameResult = lastGame,
        };
    }

    // Champions first, then who was there last.
    static object List(Club club) => club.Part<FriendTies>().Friends.Select(f => (Friend: f, Other: club.Server.Clubs.Get(f.Club)))
        .OrderByDescending(f => ChampionUntil(club, f.Friend, f.Other) > 0).ThenByDescending(f => LastSeen(f.Other)).Select(f => new
        {
            team = Team(f.Other, club), champEndDate = ChampionUntil(club, f.Friend, f.Other), myScore = f.Friend.Runs, friendScore = f.Friend.Against,
            winStatus = f.Friend.Played == 0 ? "" : f.Friend.Runs > f.Friend.Against ? "WIN" : f.Friend.Runs < f.Friend.Against ? "LOSE" : "DRAW",
            lastMatchDateStr = f.Friend.Played == 0 ? "" : Ago(club, f.Friend.Played), gamesOver = !Friendlies.IsOpen(club),
        });

    static object Team(Club other, Club viewer) => new
    {
        teamId = other.Id, teamName = other.Profile.Name, badgeCode = other.Profile.Badge, lastLoginDate = Ago(viewer, LastSeen(other)), grade = other.GradeFor(viewer), overall = other.Overall,
    };

    /// <summary>How long ago something was, in words.</summary>
    internal static string Ago(Club viewer, long time)
    {
        var (texts, minutes, days) = (Texts(viewer).Ago, Math.Max(1, (viewer.Now - time) / 60_000), ServerClock.Day(viewer.Now) - ServerClock.Day(time));
        return (minutes < 60 ? texts[0].Fill(minutes) : minutes < 24 * 60 ? texts[1].Fill(minutes / 60) : days == 1 ? texts[2] : texts[3].Fill(days)).In(viewer.Profile.Language);
    }

    internal static long LastSeen(Club other) => other.IsComputer ? Managers.LastVisit(other, other.Now) : other.Part<LastSeen>().Time;

    /// <summary>Who has won his league is a champion for a day, or until the club has challenged him; 0 for others.</summary>
    static long ChampionUntil(Club club, FriendTies.Friend friend, Club other)
    {
        long title = other.IsComputer ? TitleOf(club, other) : other.Part<FriendTies>().Title;
        return title > friend.Challenged && title + ServerClock.OneDay > other.Now ? title + ServerClock.OneDay : 0;
    }

    /// <summary>Whether a manager has won his last season: his title outlives his crown.</summary>
    internal static bool HasTitle(Club club, Club other) => TitleOf(club, other, seasonDays) > 0;

    // In the club's own league everybody has seen who won it. Elsewhere a manager wins about once a week, when he is there for the first time that day.
    static long TitleOf(Club club, Club other, int days = 2)
    {
        if (club.Part<FriendTies>().Find(other.Id) is { } friend && friend.Title > other.Now - days * ServerClock.OneDay) return friend.Title;
        if (club.Part<LeagueSeason>().Clubs.Exists(c => c.Id == other.Id)) return 0;
        int today = ServerClock.Day(other.Now);
        return Enumerable.Range(0, days).Select(ago => today - ago).Where(d => IsTitleDay(other, d))
            .Select(d => Managers.Visits(other.Server, other.Id, ServerClock.Start(d) - 1, other.Now).FirstOrDefault()).FirstOrDefault(t => t > 0);
    }

    // Never again before he has played another season.
    static bool IsTitleDay(Club other, int day)
    {
        var (season, dayOfSeason) = Math.DivRem(day + other.Id, seasonDays + 1);
        return dayOfSeason == Dice.Mix((uint)other.Id, (uint)season) % 2;
    }

    /// <summary>For the main screen: whom the club can still challenge today.</summary>
    public static int Champions(Club club) => !Friendlies.IsOpen(club) ? 0 : club.Part<FriendTies>().Friends.Count(f => ChampionUntil(club, f, club.Server.Clubs.Get(f.Club)) > 0);

    [Get("/friends/requests/@recv")]
    public static object Received(Club club) => new { requests = Requests(club, club.Part<FriendTies>().Received) };

    [Get("/friends/requests/@send")]
    public static object Sent(Club club) => new { requests = Requests(club, club.Part<FriendTies>().Sent) };

    static object Requests(Club club, List<FriendTies.Request> requests) =>
        requests.AsEnumerable().Reverse().Select(r => new { team = Team(club.Server.Clubs.Get(r.Club), club), date = Ago(club, r.Time) });

    // ---- finding

    [Get("/friends/recommends")]
    public static object Recommend(Club club) => new { teams = Recommended(club, anew: true), noOthers = !HasOthers(club), keyword = "" };

    // Who comes back from a visit finds the others still there. Who wants others gets those that he hasn't just seen, as long as there are any.
    static object Recommended(Club club, bool anew)
    {
        var shown = club.Part<FriendTies>().Recommended;
        int[] seen = [.. shown];
        shown.RemoveAll(id => anew || !IsNew(club, id));
        if (shown.Count == 0) shown.AddRange(club.Luck.Deal(Managers.Clubs(club.Server).Where(id => IsNew(club, id)), int.MaxValue).OrderBy(seen.Contains).Take(recommended));
        return shown.Select(id => Team(club.Server.Clubs.Get(id), club));
    }

    static bool HasOthers(Club club) => Managers.Clubs(club.Server).Any(id => IsNew(club, id) && !club.Part<FriendTies>().Recommended.Contains(id));

    /// <summary>Part of a name, whatever it is made of. Friends and those whom the club has asked can't be asked again.</summary>
    [Post("/friends/search")]
    public static object Search(Club club, string keyword = "")
    {
        var text = keyword.Trim();
        var (clubs, language) = (club.Server.Clubs, club.Profile.Language);
        var ids = text == "" ? [] : clubs.Named(text).Concat(Managers.Clubs(club.Server).Where(id => Managers.NameOf(club.Server, id).In(language).Contains(text, StringComparison.OrdinalIgnoreCase)));
        return new { teams = ids.Where(id => id != club.Id && !IsAskedOrFriend(club, id)).Take(found).Select(id => Team(clubs.Get(id), club)), keyword };
    }

    static bool IsAskedOrFriend(Club club, int other) => club.Part<FriendTies>() is var ties && (ties.Find(other) is not null || ties.Sent.Exists(r => r.Club == other));

    static bool IsNew(Club club, int other) => !IsAskedOrFriend(club, other) && !club.Part<FriendTies>().Received.Exists(r => r.Club == other);

    internal static bool TakesRequests(Club other) => other.IsComputer ? Managers.Clubs(other.Server).Contains(other.Id) : !other.Server.Clubs.IsGuest(other);

    /// <summary>Whether another club's page offers friendship, also as the answer to one that has asked.</summary>
    public static bool CanAsk(Club club, Club other) => club != other && TakesRequests(other) && !IsAskedOrFriend(club, other.Id);

    // ---- asking and answering

    [Post("/friends/requests/{otherTeamId}/send")]
    public static object? Ask(Club club, int otherTeamId)
    {
        var (ties, other) = (Own(club), club.Server.Clubs.Get(otherTeamId));
        if (ties.Find(otherTeamId) is not null) throw new Refusal("ALREADY_FRIEND");
        if (ties.Sent.Exists(r => r.Club == otherTeamId)) throw new Refusal("DUPLICATE_FRIEND_REQUEST");
        if (club == other || !TakesRequests(other)) throw new Refusal("CANNOT_SEND_FRIEND_REQUEST");
        if (IsFull(club)) throw new Refusal("EXCEED_FRIEND_LIMIT", new { myLimit = true });
        // Who has asked already gets his answer.
        if (ties.Received.Exists(r => r.Club == otherTeamId)) return Accept(club, otherTeamId);
        if (ties.Sent.Count >= Most(club, "maxFriendRequest")) throw new Refusal("EXCEED_FRIEND_REQUEST_LIMIT");
        ties.Sent.Add(new() { Club = otherTeamId, Time = club.Now });
        if (!other.IsComputer) other.Part<FriendTies>().Received.Add(new() { Club = club.Id, Time = club.Now });
        return null;
    }

    [Post("/friends/requests/{otherTeamId}/cancel")]
    public static object Cancel(Club club, int otherTeamId)
    {
        var ties = Own(club);
        if (!ties.Sent.Exists(r => r.Club == otherTeamId)) throw new Refusal(ties.Find(otherTeamId) is null ? "NOT_EXIST_FRIEND_REQUEST" : "ALREADY_FRIEND");
        Forget(club, otherTeamId);
        return Sent(club);
    }

    [Post("/friends/requests/{otherTeamId}/deny")]
    public static object Deny(Club club, int otherTeamId)
    {
        if (!Own(club).Received.Exists(r => r.Club == otherTeamId)) throw new Refusal("NOT_EXIST_FRIEND_REQUEST");
        Forget(club, otherTeamId);
        return Received(club);
    }

    [Post("/friends/requests/{otherTeamId}/accept")]
    public static object Accept(Club club, int otherTeamId)
    {
        var (ties, other) = (Own(club), club.Server.Clubs.Get(otherTeamId));
        if (ties.Find(otherTeamId) is not null) throw new Refusal("ALREADY_FRIEND");
        if (!ties.Received.Exists(r => r.Club == otherTeamId)) throw new Refusal("NOT_EXIST_FRIEND_REQUEST");
        if (IsFull(club)) throw new Refusal("EXCEED_FRIEND_LIMIT", new { myLimit = true });
        if (!other.IsComputer && IsFull(other)) throw new Refusal("EXCEED_FRIEND_LIMIT", new { myLimit = false });
        Befriend(club, other, club.Now);
        return new { requests = Requests(club, ties.Received), friends = List(club) };
    }

    public static void Befriend(Club club, Club other, long time)
    {
        Forget(club, other.Id);
        club.Part<FriendTies>().Friends.Add(new() { Club = other.Id, Since = time });
        if (!other.IsComputer) other.Part<FriendTies>().Friends.Add(new() { Club = club.Id, Since = time });
    }

    /// <summary>Requests between the two are settled.</summary>
    public static void Forget(Club club, int otherTeamId)
    {
        var other = club.Server.Clubs.Get(otherTeamId);
        foreach (var (one, two) in new[] { (club, other), (other, club) })
        {
            if (one.IsComputer) continue;
            foreach (var requests in new[] { one.Part<FriendTies>().Received, one.Part<FriendTies>().Sent }) requests.RemoveAll(r => r.Club == two.Id);
            FriendLife.ClearLetters(one);
        }
    }

    [Post("/friends/{friendTeamId}/remove")]
    public static object Remove(Club club, int friendTeamId)
    {
        if (Own(club).Find(friendTeamId) is null) throw new Refusal("NOT_EXIST_FRIEND");
        Part(club, friendTeamId);
        return Show(club);
    }

    static void Part(Club club, int friend)
    {
        var other = club.Server.Clubs.Get(friend);
        club.Part<FriendTies>().Friends.RemoveAll(f => f.Club == friend);
        if (!other.IsComputer) other.Part<FriendTies>().Friends.RemoveAll(f => f.Club == club.Id);
    }

    /// <summary>Nobody keeps a club as a friend, or waits for its answer, that nobody enters any more.</summary>
    public static void GiveUp(Club club)
    {
        var ties = club.Part<FriendTies>();
        foreach (var friend in ties.Friends.ToList()) Part(club, friend.Club);
        foreach (var request in ties.Received.Concat(ties.Sent).ToList()) Forget(club, request.Club);
    }
}
