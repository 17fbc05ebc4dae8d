namespace Server;

/// <summary>Lets clubs in: guests by their uid, accounts by uid and key, and developers in test mode.</summary>
static class Login
{
    /// <summary>For a club that has an account, be it founded with one or linked later.</summary>
    public const int LinkCash = 100;
    const int shortestGuestUid = 16, awayDays = 14;
    public const string GuestType = "NEXO_GUEST";
    const string NoResources = "0";             // of a client that brings its own
    static readonly Good[] welcome = [new(Good.Ap, 30000), new(Good.Cash, 50)];

    [Post("/auth/@guest", Open = true)]
    public static object Guest(Request request, string guestUid) => Enter(request, request.Server.Clubs.Find("login", GuestLogin(guestUid)) ?? throw NoClub(request));

    [Post("/auth", Open = true)]
    public static object Account(Request request, string nexoUid, string sessionKey) => Enter(request, FindAccount(request, nexoUid, sessionKey) ?? throw NoClub(request));

    [Post("/auth/@test", Open = true)]
    public static object Test(Request request, int teamId = 0, string teamName = "", string developerKey = "")
    {
        if (!request.Server.IsTest) throw new Refusal("INVALID_REQUEST");
        if (!request.Server.IsDeveloper(developerKey)) throw new Refusal("INVALID_SESSION");
        return Enter(request, (teamId > 0 ? request.Server.Clubs.Find("id", teamId) : request.Server.Clubs.Find("name", teamName)) ?? throw NoClub(request));
    }

    /// <summary>A player whose client has lost who he is goes on with a club of his own machine.</summary>
    [Post("/auth/@kept", Open = true)]
    public static object Kept(Request request, string authType, int teamId, string guestUid = "", string nexoUid = "", string sessionKey = "")
    {
        var clubs = request.Server.Clubs;
        var login = authType == GuestType ? GuestLogin(guestUid) : AccountLogin(nexoUid);
        if (clubs.Find("login", login) is not null || KeptClubs(request).Find(c => c.Id == teamId) is not { } club) throw new Refusal("INVALID_REQUEST");
        clubs.Set(club, "login", login);
        clubs.Set(club, "secret", sessionKey == "" ? null : ClubStore.Hash(sessionKey));
        if (authType != GuestType) PayAccount(club);
        return Enter(request, club);
    }

    /// <summary>The session goes on with its token.</summary>
    [Post("/auth/refresh")]
    public static object Refresh(Request request, Club club, string resVer = "")
    {
        var answer = Begin(request, club);
        answer["neokazToken"] = request.Token;
        answer["resUpdated"] = resVer is not ("" or NoResources) && resVer != request.Server.Files.Version;
        return answer;
    }

    /// <summary>Promises a guest's club to an account. The account takes it over with its next login, which proves its key.</summary>
    [Post("/auth/transit")]
    public static object Transit(Request request, Club club, string guestUid, string nexoUid, int teamNo)
    {
        var clubs = request.Server.Clubs;
        if (clubs.Find("login", GuestLogin(guestUid)) != club) throw new Refusal("INVALID_SESSION");
        var other = clubs.Find("login", AccountLogin(nexoUid));
        if (other is not null && teamNo == 0) throw new Refusal("NEXO_TRANSITION", new { team1 = club.Team, team2 = other.TeamFor(club) });
        clubs.Set(club, "promised", teamNo == 2 ? null : AccountLogin(nexoUid));
        if (teamNo == 2 && other is not null) Clans.GiveUp(club);
        return new { userAuthCash = teamNo == 2 || club.Profile.WasLinked ? 0 : LinkCash };
    }

    /// <summary>The answer of every login.</summary>
    public static object Enter(Request request, Club club)
    {
        if (request.Text("seenGame") is { } seen) See(club, seen);
        club.Part<UnseenGames>().Begin();
        Leagues.Begin(club);
        Ladder.Begin(club);
        LiveEvents.Begin(club);
        Tournaments.Begin(club);
        Picks.Begin(club);
        bool isNewDay = club.Profile.LastLogin > 0 && ServerClock.Day(club.Profile.LastLogin) != ServerClock.Day(request.Now);
        var answer = Begin(request, club);
        answer["neokazToken"] = request.Server.Clubs.Admit(club);
        answer["faPlayerId"] = FreeAgents.Invited(club)?.Id ?? 0;
        answer["roster"] = club.Roster;
        answer["mainInfo"] = MainScreen.Info(club);
        answer["debugEnabled"] = request.Server.IsTest;
        answer["eventVisible"] = isNewDay && Boards.HasNews(club);          // the notices open by themselves
        return answer;
    }

    // The program was closed at a game's result: only the way back to its mode is missing.
    static void See(Club club, string seed)
    {
        var unseen = club.Part<UnseenGames>();
        switch (unseen.ModeOf(seed))
        {
            case null: break;
            case ClubMatch.Mode: ClubMatch.GoOn(club); break;
            case CupPlay.Mode or CupPlay.Final: club.Part<Cup>().IsWatching = false; break;
            case var mode: unseen.Watched(mode); break;
        }
    }

    public static string GuestLogin(string uid) =>
        uid.Length >= shortestGuestUid && uid.All(char.IsAsciiDigit) ? "guest/" + Convert.ToHexString(ClubStore.Hash(uid)) : throw new Refusal("INVALID_REQUEST");

    public static string AccountLogin(string uid) => uid == "" ? throw new Refusal("INVALID_REQUEST") : "account/" + uid;

    /// <summary>An account keeps the key that it first came with.</summary>
    public static Club? FindAccount(Request request, string uid, string key)
    {
        var clubs = request.Server.Clubs;
        var own = clubs.Find("login", AccountLogin(uid));
        if (own is not null && !Proves(clubs, own, key)) throw new Refusal("INVALID_SESSION");
        if (clubs.Find("promised", AccountLogin(uid)) is not { } promised) return own;
        // Anybody may promise a club to any account. Only the client that has played it gives up the account's own one for it.
        if (own is not null && !request.Server.IsOwn && clubs.Find("token", ClubStore.Hash(request.Token)) != promised) return own;
        // The club that the player did not choose stays, but nobody enters it any more.
        if (own is not null)
        {
            Clans.GiveUp(own);
            Friends.GiveUp(own);
            FriendLeagues.GiveUp(own);
            clubs.Set(own, "login", null);
        }
        if (clubs.IsGuest(promised)) PayAccount(promised);
        clubs.Set(promised, "login", AccountLogin(uid));
        clubs.Set(promised, "secret", ClubStore.Hash(key));
        clubs.Set(promised, "promised", null);
        return promised;
    }

    /// <summary>Once for each club.</summary>
    internal static void PayAccount(Club club)
    {
        if (club.Profile.WasLinked) return;
        club.Profile.WasLinked = true;
        club.Pay(new Good(Good.Cash, LinkCash));
    }

    static bool Proves(ClubStore clubs, Club club, string key)
    {
        if (clubs.Secret(club) is { } secret) return System.Security.Cryptography.CryptographicOperations.FixedTimeEquals(secret, ClubStore.Hash(key));
        clubs.Set(club, "secret", ClubStore.Hash(key));
        return true;
    }

    static Refusal NoClub(Request request) => new("NOT_CREATE_TEAM", new { realTeams = Founding.RealTeams(request), keptTeams = KeptClubs(request).Select(c => c.Team) });

    // Only a server that nobody but this machine's client can ask knows that all its clubs belong to one player.
    static List<Club> KeptClubs(Request request) => request.Server.IsOwn ? [.. request.Server.Clubs.WithLogin().OrderByDescending(c => c.Profile.LastLogin)] : [];

    // What login and refresh have in common.
    static Dictionary<string, object> Begin(Request request, Club club)
    {
        var profile = club.Profile;
        bool isTranslated = request.Text("language") is not null && profile.Language != request.Language;
        if (isTranslated) profile.Language = request.Language;
        request.Server.Clubs.Language = profile.Language;
        if (isTranslated) club.Part<UnseenGames>().Rename(club);
        Passing.Run(club);
        var answer = new Dictionary<string, object>();
        // A program that stays open takes the day's gift, but doesn't log in.
        int lastDay = Math.Max(ServerClock.Day(profile.LastLogin), club.Part<AttendanceBook>().Last.GetValueOrDefault(Attendance.Daily));
        if (profile.LastLogin > 0 && ServerClock.Day(request.Now) - lastDay >= awayDays)
        {
            club.Pay(welcome);
            Attendance.Return(club);
        }
        if (Attendance.IsBack(club))
        {
            var reward = new Reward();
            foreach (var good in welcome) reward.Add(good, club.ItemOf(good.Code), profile.Language);
            answer["returnReward"] = reward;
        }
        profile.LastLogin = request.Now;
        answer["cashDetailVisible"] = Shop.Table(club).CashDetail;
        answer["constants"] = request.Server.Constants;
        answer["team"] = club.Team;
        answer["lastLoginDate"] = request.Now;
        answer["attendanceAvailable"] = Attendance.IsDue(club, Attendance.Daily);
        answer["attendanceNuAvailable"] = Attendance.IsDue(club, Attendance.Newcomer);
        answer["attendanceRuAvailable"] = Attendance.IsDue(club, Attendance.Returned);
        answer["guideMissionAttendanceAvailable"] = GuideMissions.IsDue(club);
        answer["guideMissionStatus"] = "OPEN";
        return answer;
    }
}
