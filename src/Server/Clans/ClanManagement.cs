/*
 * Serves a clan's members once they are in: page, chat, settings, roles, applicants, leaving and
 * closing. Each request first finds the clan, through Clans.Own for what members may do and
 * through Clans.Led for what the master, or with alsoByDeputies also his deputies, may do. Checks
 * come before charges and changes, and many actions answer a repeated request with the present
 * state instead of failing or charging twice. Changes are made on the shared Clan, and the answer
 * is then built anew from it. Admitting, appointing and refusing go on in ClanGuests, while
 * CheckName, CheckGreeting and CheckStadium also serve founding in ClanLobby.
 */
namespace Server;

/// <summary>A clan's page, its chat, and what its master and his deputies may do. All members may read and talk.</summary>
static class ClanManagement
{
    /// <summary>
    /// The length counts after control characters and outer blanks are gone. Older lines than the
    /// last sixty are not sent.
    /// </summary>
    const int longestMessage = 75, shownLines = 60;
    /// <summary>
    /// Code points refused in names besides white space and control characters, because the Rune
    /// tests in CheckName do not report them.
    /// </summary>
    static readonly int[] invisible = [0x3164, 0x3258, 0x2800];

    [Get("/clan")]
    public static object Page(Club club) => ClanView.Page(Clans.Own(club), club);

    // ---- chat

    /// <summary>The newest line first.</summary>
    [Get("/clan/chat")]
    public static object Chat(Club club)
    {
        var clan = Clans.Own(club);
        var texts = Clans.Texts(club.Server).Texts;
        return Clans.Chat(club.Server, clan).Lines.TakeLast(shownLines).Reverse().Select(line =>
        {
            var sender = club.Server.Clubs.Get(line.Club);
            // A notice wins and gets the club's name filled in, then comes a prepared saying, and
            // only then typed text. The language is chosen per reader, so the same line can read
            // differently to two members.
            var text = line.Notice != "" ? texts[line.Notice].Fill("club", sender.Name) : line.Said?.Text(club.Tables) ?? LocalText.Same(line.Typed);
            // The master mark follows who is master now, so after a transfer the old lines of both
            // clubs change it too.
            return new
            {
                teamId = sender.Id, teamName = sender.Profile.Name, badgeCode = sender.Profile.Badge, msg = text.In(club.Profile.Language), notiType = line.Notice == "" ? "NONE" : line.Notice,
                sendTime = line.Time, master = sender.Id == clan.MasterId,
            };
        });
    }

    [Post("/clan/chat")]
    public static object Talk(Club club, string msg)
    {
        var clan = Clans.Own(club);
        // Control characters go before trimming and measuring, so a message of nothing but line
        // breaks ends up empty and is refused.
        var text = string.Concat(msg.Where(c => !char.IsControl(c))).Trim();
        if (text.Length is 0 or > longestMessage) throw new Refusal("INVALID_CLAN_CHAT_MSG_LENGTH");
        if (text is "null") throw new Refusal("FORBIDDEN_WORD");            // labels show nothing for it
        Clans.Chat(club.Server, clan).Add(new() { Club = club.Id, Time = club.Now, Typed = text });
        return Chat(club);
    }

    // ---- settings

    [Get("/clan/manage")]
    public static object Settings(Club club)
    {
        var (clan, table) = (Clans.Led(club), Clans.Table(club.Server));
        return new
        {
            clan = ClanView.Of(clan, club), stadiums = ClanView.Stadiums(club), stadiumId = clan.Stadium, changeNameCash = table.NameCash, changeStadiumCash = table.StadiumCash, applicantCnt = clan.Waiting(club.Now).Count(), version = 3,
        };
    }

    [Post("/clan/name")]
    public static object Rename(Club club, string clanName)
    {
        var clan = Clans.Led(club);
        // Compares with the name as this club sees it, so sending the shown name again neither
        // checks nor charges.
        if (clanName != ClanView.Name(clan, club))      // else sent again, because its answer was lost
        {
            // Checked before the charge, so a refused name costs nothing. The clan passes itself
            // along, as its own name is no duplicate.
            CheckName(club.Server, clanName, clan);
            club.Charge(new Good(Good.Cash, Clans.Table(club.Server).NameCash));
            clan.Name = LocalText.Same(clanName);
        }
        return new { team = club.Team, info = Settings(club) };
    }

    [Post("/clan/greeting")]
    public static object ChangeGreeting(Club club, string greeting = "")
    {
        // Writes the same field as ChangeIntro; the two differ only in the code for a wrong length
        // and in the name of the answer's field.
        Greet(club, greeting, "INVALID_GREETING_LENGTH");
        return new { greeting };
    }

    /// <summary>The same text by its other name.</summary>
    [Post("/clan/intro")]
    public static object ChangeIntro(Club club, string intro = "")
    {
        Greet(club, intro, "INVALID_CLAN_INTRO_LENGTH");
        return new { intro };
    }

    static void Greet(Club club, string greeting, string wrongLength)
    {
        var clan = Clans.Led(club);
        // Storing an unchanged greeting would replace a text that has translations by one in the
        // reader's language for everybody, so nothing is written.
        if (greeting == clan.Greeting.In(club.Profile.Language)) return;                // the first one greets in all languages
        CheckGreeting(club.Server, greeting, wrongLength);
        clan.Greeting = LocalText.Same(greeting);
    }

    [Post("/clan/stadium")]
    public static object Move(Club club, int stadiumId)
    {
        var clan = Clans.Led(club);
        // Choosing the present stadium again costs nothing and leaves the ranking alone.
        if (stadiumId != clan.Stadium)                  // else the same
        {
            CheckStadium(club.Server, stadiumId);
            club.Charge(new Good(Good.Cash, Clans.Table(club.Server).StadiumCash));
            clan.Stadium = stadiumId;
            Standings.Rank(club.Server);
        }
        return new { team = club.Team, info = Settings(club) };
    }

    [Post("/clan/recruit")]
    public static object? Recruit(Club club, bool recruitable, bool immediatelyJoinable)
    {
        // Immediate joining holds only while the clan recruits. Switching recruiting off clears
        // it, so it must be sent again when recruiting resumes.
        var clan = Clans.Led(club);
        (clan.Recruits, clan.Immediate) = (recruitable, recruitable && immediatelyJoinable);
        return null;
    }

    /// <summary>
    /// Pass the clan that is being renamed as own, or null for a new one; its name is then left out
    /// of the search for duplicates.
    /// </summary>
    public static void CheckName(GameServer server, string name, Clan? own)
    {
        var lengths = Clans.Table(server).NameLength;
        // Both limits are allowed lengths. Length counts UTF-16 units, so a character outside the
        // basic plane, such as most emoji, counts as two.
        if (name.Length < lengths[0] || name.Length > lengths[1]) throw new Refusal("INVALID_CLAN_NAME_LENGTH");
        // No white space is allowed, not even between words. Going through runes tests such a
        // two-unit character as a whole instead of its halves.
        if (name is "null" || name.Contains('[') || name.Any(TeamInfo.IsStyle) || name.EnumerateRunes().Any(r => System.Text.Rune.IsWhiteSpace(r) || System.Text.Rune.IsControl(r) || invisible.Contains(r.Value))) throw new Refusal("INVALID_CHARACTER");
        if (Clans.All(server).Any(clan => clan != own && clan.Name.Is(name))) throw new Refusal("DUPLICATE_CLAN_NAME");
    }

    /// <summary>
    /// The caller names the code for a wrong length, since the greeting and intro requests report
    /// different ones. Both limits are allowed lengths.
    /// </summary>
    public static void CheckGreeting(GameServer server, string greeting, string wrongLength = "INVALID_GREETING_LENGTH")
    {
        var lengths = Clans.Table(server).GreetingLength;
        if (greeting.Length < lengths[0] || greeting.Length > lengths[1]) throw new Refusal(wrongLength);
        if (TeamInfo.IsUnseen(greeting)) throw new Refusal("INVALID_CHARACTER");
    }

    public static void CheckStadium(GameServer server, int stadium)
    {
        // Stadium numbers start at 1: with five stadiums 1 to 5 pass, while 0 and 6 are refused.
        if (stadium < 1 || stadium > Clans.Texts(server).Stadiums.Length) throw new Refusal("NOT_EXIST_STADIUM");
    }

    // ---- members

    [Get("/clan/teams")]
    public static object Members(Club club) => Members(club, Clans.Led(club, alsoByDeputies: true));

    /// <summary>
    /// Checks no rights itself; callers have passed Clans.Led before.
    /// </summary>
    static object Members(Club club, Clan clan) => new { clan = ClanView.Of(clan, club), teams = ClanView.Members(clan, club), applicantCnt = clan.Waiting(club.Now).Count() };

    /// <summary>
    /// Finds the member an action is aimed at. Nobody can aim at himself, and the club must be in
    /// this very clan.
    /// </summary>
    static ClanMember Other(Club club, Clan clan, int teamId) => teamId == club.Id ? throw new Refusal("INVALID_REQUEST") : clan.Find(teamId) ?? throw new Refusal("NOT_EXIST_CLAN_TEAM");

    [Post("/clan/teams/{teamId}/transfer")]
    public static object HandOver(Club club, int teamId)
    {
        var clan = Clans.Led(club);
        // Looked up before any role changes, so a wrong id cannot leave the clan without a master.
        // The former master becomes a plain member, not a deputy.
        var member = Other(club, clan, teamId);
        clan.Find(club.Id)!.Role = ClanMember.Plain;
        member.Role = ClanMember.Master;
        Clans.Note(club.Server, clan, club.Server.Clubs.Get(teamId), "TRANSFER", club.Now);
        return ClanView.Page(clan, club);
    }

    [Post("/clan/teams/{teamId}/appoint")]
    public static object Appoint(Club club, int teamId)
    {
        var clan = Clans.Led(club);
        var member = Other(club, clan, teamId);
        // Must come before the limit: when all deputy places are taken, repeating the last
        // appointment would otherwise be refused.
        if (member.Role == ClanMember.Submaster) return Members(club, clan);            // sent again, because its answer was lost
        if (clan.Members.Count(m => m.Role == ClanMember.Submaster) >= Clans.Table(club.Server).Most.Submasters) throw new Refusal("EXCEED_MAX_CLAN_SUBMASTER_CNT");
        ClanGuests.Appoint(club.Server, clan, member, club.Luck, club.Now);
        return Members(club, clan);
    }

    [Post("/clan/teams/{teamId}/dismiss")]
    public static object Dismiss(Club club, int teamId)
    {
        var clan = Clans.Led(club);
        var member = Other(club, clan, teamId);
        // Leaves the master and plain members as they are, and the notice is written only when a
        // role really changes.
        if (member.Role != ClanMember.Submaster) return Members(club, clan);            // the same
        member.Role = ClanMember.Plain;
        Clans.Note(club.Server, clan, club.Server.Clubs.Get(teamId), "DISMISS", club.Now);
        return Members(club, clan);
    }

    /// <summary>Deputies may expel plain members too.</summary>
    [Post("/clan/teams/{teamId}/kick")]
    public static object Expel(Club club, int teamId)
    {
        var clan = Clans.Led(club, alsoByDeputies: true);
        // Other would refuse a club that is already gone, so a repeated request is answered here
        // first.
        if (clan.Find(teamId) is null) return Members(club, clan);                      // the same
        // Applies to the master as well: he has to dismiss a deputy before he can expel him.
        if (Other(club, clan, teamId).Role != ClanMember.Plain) throw new Refusal("NOT_CLAN_MASTER");
        // Deny uses the same list, so expelled clubs and refused applicants are remembered alike.
        clan.Unwanted.Add(teamId);
        Clans.Remove(club.Server, clan, teamId, club.Now, "KICK_OUT");
        return Members(club, clan);
    }

    // ---- applicants

    [Get("/clan/applicants")]
    public static object Applicants(Club club) => Applicants(club, Clans.Led(club, alsoByDeputies: true));

    static object Applicants(Club club, Clan clan) => new
    {
        clan = ClanView.Of(clan, club), applicants = clan.Waiting(club.Now).Select(a =>
        {
            var other = club.Server.Clubs.Get(a.Club);
            // Sending an application shows that the club was there, so the later of that and its
            // last sighting counts: seen at 10:00 but applied at 12:00 gives 12:00.
            return new { teamId = other.Id, teamName = other.Profile.Name, badgeCode = other.Profile.Badge, overall = other.Overall, grade = other.GradeFor(club), lastLoginDate = Friends.Ago(club, Math.Max(a.Sent, Friends.LastSeen(other))), expireDate = a.Expires };
        }),
    };

    [Post("/clan/applicants/{teamId}/accept")]
    public static object Accept(Club club, int teamId)
    {
        var clan = Clans.Led(club, alsoByDeputies: true);
        // Comes before the search for the application, which would refuse a repeated request with
        // NOT_EXIST_CLAN_APPLICANT.
        if (clan.Find(teamId) is not null) return Applicants(club, clan);               // sent again, because its answer was lost
        // Called only for its refusal; the applicant it returns is not needed.
        Applicant(club, clan, teamId);
        ClanGuests.Admit(club.Server, clan, club.Server.Clubs.Get(teamId), club.Luck, club.Now);
        return Applicants(club, clan);
    }

    [Post("/clan/applicants/{teamId}/deny")]
    public static object Deny(Club club, int teamId)
    {
        var clan = Clans.Led(club, alsoByDeputies: true);
        // Searches all stored applicants rather than those Waiting gives. If there is none,
        // nothing is noted and the present list is the answer, so denying twice does no harm.
        if (clan.Applicants.Find(a => a.Club == teamId) is { } applicant)
        {
            clan.Unwanted.Add(teamId);
            ClanGuests.Refuse(club.Server, clan, applicant);
        }
        return Applicants(club, clan);
    }

    static ClanApplicant Applicant(Club club, Clan clan, int teamId) => clan.Waiting(club.Now).FirstOrDefault(a => a.Club == teamId) ?? throw new Refusal("NOT_EXIST_CLAN_APPLICANT");

    // ---- leaving

    [Post("/clan/leave")]
    public static object Leave(Club club)
    {
        var clan = Clans.Own(club);
        // The master has to hand over the clan first, or close it when he is alone.
        if (clan.MasterId == club.Id) throw new Refusal("INVALID_REQUEST");
        Clans.Remove(club.Server, clan, club.Id, club.Now);
        // Set before the lobby is built, so that its answer already carries the time when the club
        // may join again.
        club.Part<ClanTies>().Left = club.Now;
        return new { team = club.Team, info = ClanLobby.Show(club) };
    }

    /// <summary>Only when nobody else is left.</summary>
    [Post("/clan/close")]
    public static object Close(Club club)
    {
        var clan = Clans.Led(club);
        // Computer members count as well, so the master must be the only member left of either
        // kind.
        if (clan.Members.Count > 1) throw new Refusal("CANNOT_CLOSE_CLAN");
        Clans.End(club, clan);
        return new { team = club.Team, info = ClanLobby.Show(club) };
    }

    /// <summary>What each member has done for the clan.</summary>
    [Get("/clan/teamHistory")]
    public static object TeamHistory(Club club) => new { clanTeams = ClanView.Members(Clans.Own(club), club) };

    [Get("/clan/activity")]
    public static object Activity(Club club) => ClanView.Activity(Clans.Own(club), club);

    [Get("/clan/history")]
    public static object History(Club club)
    {
        var clan = Clans.Own(club);
        // Clans.Own has found the clan through this club, so its member entry is taken as present.
        var own = clan.Find(club.Id)!;
        return new
        {
            clanName = ClanView.Name(clan, club), stadiumImgPath = ClanView.StadiumPicture(clan.Stadium), crtDate = ServerClock.Date(clan.Founded), joinDate = ServerClock.Date(own.Joined), teamCnt = clan.Members.Count,
            maxTeamCnt = Clans.Table(club.Server).Most.Teams, clanMaster = own.Role == ClanMember.Master, champCnt = clan.League.Titles, cvcTopRank = clan.League.Best,
            cvcTopAtkWinCnt = clan.MostAttackWins, cvcTopDefWinCnt = clan.MostDefenceWins, cvcHistories = clan.League.Past.Select(s =>
            {
                // A past season keeps a single running number, which is split here into the year
                // and the number shown to players.
                var (year, no) = Standings.Season(s.No);
                return new { year, no, rank = s.Rank, winCnt = s.Wins, drawCnt = s.Draws, loseCnt = s.Losses, point = s.Point, stadiumId = s.Stadium };
            }),
        };
    }
}
