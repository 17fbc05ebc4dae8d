/*
 * Answers a club that opens its clubhouse or looks for a clan, from the lobby and the search lists
 * to founding, joining, applying and withdrawing. Membership is read through Clans.Of; what the
 * club keeps for itself, such as its open applications and when it left, is in its ClanTies.
 * CheckNoMember and CheckFree guard the ways in, and a broken rule ends the request with a
 * Refusal. An application is stored twice, in the club's Applied and in the clan's Applicants, and
 * both must change together. ClanManagement lends its checks for founding and shows this lobby
 * again after a club has left.
 */
namespace Server;

/// <summary>The clubhouse, and the way into a clan: finding, founding, applying and joining.</summary>
static class ClanLobby
{
    /// <summary>
    /// The first caps the recommendations and also the preselection by strength, the second caps
    /// the search.
    /// </summary>
    const int recommended = 12, found = 30;

    [Get("/clanLobby")]
    public static object Show(Club club)
    {
        var server = club.Server;
        Clans.World(server);
        var ties = club.Part<ClanTies>();
        if (Clans.Of(club) is not { } clan)
            return new
            {
                joined = false, firstJoinRewardAvailable = !ties.HadPresent, restrictionResetDate = FreeAgain(club), restrictedHours = Clans.Table(server).RejoinHours,
                cvcRecord = new { }, header = Standings.Header(club.Now), clanSeason = ClanView.Season(club.Now), clanRank = new { },
            };
        // The phase decides cvcStatus below: MAIN splits into PLAYING or FINISHED by whether
        // battles are open at this moment, NOT_MATCH becomes WAITING, and other phases go out
        // unchanged.
        var phase = ClanBattle.Phase(server, clan, club.Now);
        ClanBattle.NoteVisit(club, Battles.On(server, clan, club.Now));
        return new
        {
            joined = true, firstJoinRewardAvailable = !ties.HadPresent, restrictionResetDate = 0, restrictedHours = Clans.Table(server).RejoinHours, clanId = clan.Id, clanName = ClanView.Name(clan, club),
            teamCnt = clan.Members.Count, maxTeamCnt = Clans.Table(server).Most.Teams, crtDate = ServerClock.Date(clan.Founded), applicantCnt = CanAdmit(clan, club) ? clan.Waiting(club.Now).Count() : 0,
            lastChatTime = Clans.Chat(server, clan).LastTime, clanRewardExist = ClanRewards.Waiting(club, clan, club.Now).Count > 0, cvcRewardExist = IsBattleRewardDue(club, clan),
            cvcStatus = phase switch { "MAIN" => Battles.IsOpen(server, club.Now) ? "PLAYING" : "FINISHED", "NOT_MATCH" => "WAITING", _ => phase }, shopAvailable = true, shopEndDate = ServerClock.WeekEnd(club.Now),
            cvcChampBadgeCode = Standings.ChampionBadge(server), cvcChampClanName = Standings.ChampionName(club), cwStatus = ties.DueMatches > 0 ? "PREV_SEASON" : ClubMatch.IsRewardDue(club, clan) ? "REWARD" : "DEFAULT", stadiumBadgeCode = ClanView.StadiumBadge(clan.Stadium),
            cvcRecord = ClanView.Standing(clan, club, clan.League), header = Standings.Header(club.Now, ClanBattle.ShownDay(server, phase, club.Now), isBattle: phase == "MAIN", isWeekOver: phase == "NOT_MATCH"), clanSeason = ClubMatch.Season(club), clanRank = ClanView.Standing(clan, club, ClubMatch.Shown(club, clan)),
        };
    }

    /// <summary>
    /// As &amp;&amp; binds tighter than ||, a due week or season is enough by itself, even on a day
    /// without a battle. Only otherwise does today's battle have to exist and its attack reward be
    /// open to this club.
    /// </summary>
    static bool IsBattleRewardDue(Club club, Clan clan) =>
        club.Part<ClanTies>() is { DueWeek: > 0 } or { DueSeason: > 0 } || Battles.On(club.Server, clan, club.Now) is { } battle && ClanBattle.CanTakeAttackReward(club, clan, battle);

    /// <summary>Whether the clan has something for the club, wherever in the clubhouse it is.</summary>
    public static bool IsRewardWaiting(Club club) => Clans.Of(club) is { } clan
        && (ClanRewards.Waiting(club, clan, club.Now).Count > 0 || IsBattleRewardDue(club, clan) || club.Part<ClanTies>().DueMatches > 0 || ClubMatch.IsRewardDue(club, clan));

    /// <summary>
    /// Needs a club that is already a member, since Find is taken as not null. Any role but the
    /// plain one may admit, so plain members see an applicant count of 0 in the lobby.
    /// </summary>
    static bool CanAdmit(Clan clan, Club club) => clan.Find(club.Id)!.Role != ClanMember.Plain;

    [Post("/clanLobby/firstJoinReward")]
    public static object TakePresent(Club club)
    {
        Clans.Own(club);
        // The mark is kept with the club and not with the clan, so the present does not start
        // afresh with each clan.
        var ties = club.Part<ClanTies>();
        if (ties.HadPresent) throw new Refusal("ALREADY_RECV_REWARD");
        ties.HadPresent = true;
        return ClanRewards.Pay(club, Clans.Table(club.Server).FirstJoin);
    }

    // ---- founding

    [Get("/clans/@new")]
    public static object FoundingRules(Club club)
    {
        // Only membership is checked here, so a club that still has to wait can read the rules;
        // Found refuses it through CheckFree.
        CheckNoMember(club);
        var table = Clans.Table(club.Server);
        return new
        {
            createAp = table.Create[0].Count, minClanNameLength = table.NameLength[0], maxClanNameLength = table.NameLength[1], minClanIntroLength = table.GreetingLength[0], maxClanIntroLength = table.GreetingLength[1],
            stadiums = ClanView.Stadiums(club),
        };
    }

    [Post("/clans/@new")]
    public static object Found(Club club, string clanName, int stadiumId, bool immediatelyJoinable, string greeting = "")
    {
        var server = club.Server;
        // Sent again, because its answer was lost.
        if (Clans.Of(club) is { } own && own.MasterId == club.Id && own.Name.Is(clanName)) return new { team = club.Team, info = ClanView.Page(own, club) };
        // Name, greeting and stadium are checked before the charge, so a refusal for one of them
        // costs nothing. The name check gets null because there is no clan yet whose own name
        // would be allowed.
        CheckFree(club);
        ClanManagement.CheckName(server, clanName, null);
        ClanManagement.CheckGreeting(server, greeting);
        ClanManagement.CheckStadium(server, stadiumId);
        club.Charge(Clans.Table(server).Create);
        var (world, usual) = (Clans.World(server), Clans.Texts(server).Texts["greeting"]);
        // Arguments are evaluated from left to right, so the key is read before LastId grows: with
        // LastId 7 the key is 8, and the initializer then makes both LastId and Id 8. An empty or
        // usual greeting keeps the shared text with its translations. Strength is the overall per
        // player of the first lineup, and Max avoids dividing by zero when it is empty.
        var clan = server.Shared.Add(world.LastId + 1, new Clan
        {
            Id = ++world.LastId, Name = LocalText.Same(clanName), Greeting = greeting == "" || usual.Is(greeting) ? usual : LocalText.Same(greeting), Stadium = stadiumId, Founded = club.Now,
            Immediate = immediatelyJoinable, Strength = club.Overall / Math.Max(1, club.Lineup.First.Count()), Matches = new() { Point = ClanRewards.FirstMatchPoint },
        });
        world.Clans.Add(clan.Id);
        Clans.Add(server, clan, club, club.Now, ClanMember.Master);
        // Ranks last, when the clan is in the world's list and has its master.
        Standings.Rank(server);
        return new { team = club.Team, info = ClanView.Page(clan, club) };
    }

    // ---- finding

    /// <summary>Those that take members, of about the club's own strength.</summary>
    [Get("/clans/recommends")]
    public static object Recommend(Club club) => Recommend(club, "TEAM_CNT");

    /// <summary>
    /// TEAM_CNT first takes the twelve clans nearest in strength and then puts the fullest first;
    /// sorting by size before Take would bring large clans of any strength. An unknown kind is
    /// refused while the argument is built, so before Answer looks at membership.
    /// </summary>
    [Get("/clans/recommends/{kind}")]
    public static object Recommend(Club club, string kind) => Answer(club, kind switch
    {
        "IMD_JOIN" => Open(club).Where(c => c.Immediate).OrderBy(c => Distance(club, c)),
        "TEAM_CNT" => Open(club).OrderBy(c => Distance(club, c)).Take(recommended).OrderByDescending(c => c.Members.Count),
        _ => throw new Refusal("INVALID_REQUEST"),
    });

    static IEnumerable<Clan> Open(Club club) => Clans.All(club.Server).Where(c => c.Recruits && c.Members.Count < Clans.Table(club.Server).Most.Teams);
    /// <summary>
    /// Stronger and weaker clans count alike: an overall of 880 with 11 players gives 80, so clans
    /// of 75 and 85 are both 5 away.
    /// </summary>
    static int Distance(Club club, Clan clan) => Math.Abs(clan.Strength - club.Overall / Math.Max(1, club.Lineup.First.Count()));

    /// <summary>
    /// The queries passed in run only when their result is read, so a member is refused before any
    /// sorting is done.
    /// </summary>
    static object Answer(Club club, IEnumerable<Clan> clans)
    {
        CheckNoMember(club);
        return new { recommends = clans.Take(recommended).Select(c => ClanView.Of(c, club)), applicantCnt = club.Part<ClanTies>().Applied.Count, maxApplicantCnt = Clans.Table(club.Server).Most.Applications };
    }

    /// <summary>
    /// Compares with the name as this club sees it, ignoring case. An empty or blank keyword is
    /// contained in each name and so gives the first thirty clans. Members may search too.
    /// </summary>
    [Post("/clans")]
    public static object Search(Club club, string keyword = "") =>
        Clans.All(club.Server).Where(c => ClanView.Name(c, club).Contains(keyword.Trim(), StringComparison.OrdinalIgnoreCase)).Take(found).Select(c => ClanView.Of(c, club));

    [Get("/clans/{clanId}")]
    public static object Page(Club club, int clanId)
    {
        Clans.World(club.Server);
        return ClanView.Page(Clans.Find(club.Server, clanId), club);
    }

    // ---- applying and joining

    [Post("/clans/{clanId}/join")]
    public static object Join(Club club, int clanId)
    {
        var (server, clan) = (club.Server, Clans.Find(club.Server, clanId));
        // Must come before CheckFree, which would refuse a repeated request with
        // ALREADY_CLAN_JOINED.
        if (clan == Clans.Of(club)) return ClanView.Page(clan, club);                   // the same
        CheckFree(club);
        if (!clan.Recruits) throw new Refusal("NOT_RECRUIT_CLAN");
        if (!clan.Immediate) throw new Refusal("NOT_IMMEDIATELY_JOIN_CLAN");
        ClanGuests.Admit(server, clan, club, club.Luck, club.Now);
        return ClanView.Page(clan, club);
    }

    [Post("/clans/{clanId}/apply")]
    public static object Apply(Club club, int clanId)
    {
        var clan = Clans.Find(club.Server, clanId);
        var (most, applied) = (Clans.Table(club.Server).Most, club.Part<ClanTies>().Applied);
        CheckFree(club);
        if (applied.Contains(clanId)) throw new Refusal("ALREADY_CLAN_APPLY");
        if (!clan.Recruits) throw new Refusal("NOT_RECRUIT_CLAN");
        if (clan.Members.Count >= most.Teams) throw new Refusal("EXCEED_MAX_CLAN_TEAM_CNT");
        if (applied.Count >= most.Applications) throw new Refusal("EXCEED_MAX_CLAN_APPLY_CNT");
        // Both halves are written only after the last check, so a refused application leaves no
        // trace on either side.
        applied.Add(clanId);
        clan.Applicants.Add(new() { Club = club.Id, Sent = club.Now, Expires = club.Now + ClanGuests.Waits * ServerClock.OneDay });
        return new { applicantCnt = applied.Count };
    }

    [Post("/clans/{clanId}/cancel")]
    public static object? Cancel(Club club, int clanId)
    {
        // Remove is also the test whether there was an application. If there was none, the code
        // tells a club that is in a clan by now from one that never applied there.
        if (!club.Part<ClanTies>().Applied.Remove(clanId)) throw new Refusal(Clans.Of(club) is null ? "NOT_EXIST_CLAN_APPLICANT" : "ALREADY_CLAN_JOINED");
        // The clan itself may be gone; the club's half is then removed all the same.
        club.Server.Shared.Find<Clan>(clanId)?.Applicants.RemoveAll(a => a.Club == club.Id);
        return null;
    }

    [Post("/clans/@apply/cancelAll")]
    public static object CancelAll(Club club)
    {
        var applied = club.Part<ClanTies>().Applied;
        if (applied.Count == 0) throw new Refusal("NOT_EXIST_CLAN_APPLICANT");
        // Cancel takes ids out of Applied, so the loop walks over a copy.
        foreach (var id in applied.ToArray()) Cancel(club, id);
        return Waiting(club);
    }

    [Get("/clans/waiting")]
    public static object Waiting(Club club)
    {
        // Each id in Applied must have its clan and an entry in that clan's Applicants, because
        // the entry's expiry is read without a null check.
        CheckNoMember(club);
        return new
        {
            waitInfos = club.Part<ClanTies>().Applied.Select(id => Clans.Find(club.Server, id)).Select(c => new { clanId = c.Id, expireDate = c.Applicants.Find(a => a.Club == club.Id)!.Expires, applyClan = ClanView.Of(c, club) }),
            maxApplicantCnt = Clans.Table(club.Server).Most.Applications,
        };
    }

    /// <summary>Who still looks for a clan hears that one has taken him.</summary>
    static void CheckNoMember(Club club)
    {
        if (Clans.Of(club) is not null) throw new Refusal("ALREADY_CLAN_JOINED");
    }

    static void CheckFree(Club club)
    {
        CheckNoMember(club);
        // The wait ends at the very moment FreeAgain names, as only a later time refuses. A club
        // without a leaving time gets 0 and passes.
        if (FreeAgain(club) > club.Now) throw new Refusal("LEFT_CLAN_LATELY");
    }

    /// <summary>Whoever left a clan waits before the next one.</summary>
    static long FreeAgain(Club club) => club.Part<ClanTies>().Left is > 0 and var left ? left + Clans.Table(club.Server).RejoinHours * ServerClock.OneHour : 0;
}
