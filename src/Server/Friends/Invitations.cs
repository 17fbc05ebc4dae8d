using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>New players who came by a club's link, and what the club gets for them.</summary>
static class Invitations
{
    const int secretBytes = 12, newDays = 7;

    static FriendTable.Invitation[] Missions(Club club) => Friends.Table(club).Invite;
    static bool IsDue(FriendTies ties, FriendTable.Invitation mission) => ties.Invited >= mission.Goal && !ties.Thanked.Contains(mission.MissionId);

    /// <summary>What the link tells of who sent it.</summary>
    [Get("/friends/zundInvite/fid")]
    public static object Token(Club club) => new { fid = Code(club) };

    static string Code(Club club)
    {
        var ties = club.Part<FriendTies>();
        if (ties.Invitation == "") ties.Invitation = Convert.ToHexString(RandomNumberGenerator.GetBytes(secretBytes));
        return $"{club.Id}-{ties.Invitation}";
    }

    /// <summary>A new club tells who has invited it: none when no earlier club has given out this code.</summary>
    public static Club? Welcome(Club club, string code)
    {
        if (code.Split('-') is not [var id, { Length: > 0 } secret] || !int.TryParse(id, out int number) || club.Server.Clubs.Find("id", number) is not { } host) return null;
        if (host == club || host.Part<FriendTies>().Invitation != secret || host.Profile.Founded > club.Profile.Founded) return null;
        host.Part<FriendTies>().Invited++;
        club.Part<FriendTies>().WasInvited = true;
        return host;
    }

    // ---- by a code that is typed in

    static long NewUntil(Club club) => club.Profile.Founded + newDays * ServerClock.OneDay;
    static bool MayTell(Club club) => !club.Part<FriendTies>().WasInvited && club.Now < NewUntil(club);

    [Get("/friends/invite")]
    public static object Programme(Club club)
    {
        var ties = club.Part<FriendTies>();
        return new
        {
            friendInvite = new { inviteCode = Code(club), invitedCnt = ties.Invited, inviteEnabled = MayTell(club), expireDateId = int.Parse($"{ServerClock.InKorea(NewUntil(club)):yyyyMMdd}") },
            rewards = Missions(club).Select(m => new
            {
                friendCnt = m.Goal, name = club.ItemOf(m.Goods[0].Code).Name.In(club.Profile.Language), imgPath = club.PictureOf(m.Goods[0].Code), received = ties.Thanked.Contains(m.MissionId), available = IsDue(ties, m),
            }),
            maxInvitedCnt = Missions(club).Max(m => m.Goal), inviteRewardImgPath = club.PictureOf(Missions(club)[0].Goods[0].Code),
        };
    }

    /// <summary>Who came without a link can still say in the first days who has invited him, and the two are friends.</summary>
    [Post("/friends/inviteCode")]
    public static object Enter(Club club, string inviteCode)
    {
        var ties = Friends.Own(club);
        if (!MayTell(club) || Welcome(club, inviteCode.Trim()) is not { } host || !Friends.TakesRequests(host)) throw new Refusal("INVALID_INVITE_CODE");
        ties.Received.Add(new() { Club = host.Id, Time = club.Now });
        return Friends.Accept(club, host.Id);
    }

    /// <summary>How many the player has invited through the social network.</summary>
    [Post("/friends/facebookInvite/log")]
    public static object Note(Club club, string inviteFbIds) =>
        new { inviteCnt = club.Part<FriendTies>().SentOutside += inviteFbIds.Split(',', StringSplitOptions.RemoveEmptyEntries).Length };

    /// <summary>The reward for so many new players.</summary>
    [Post("/friends/rewards/{friendCnt}")]
    public static object TakeFor(Club club, int friendCnt, string option = "") => Take(club, Missions(club).FirstOrDefault(m => m.Goal == friendCnt)?.MissionId ?? 0, option);

    // ---- what it brings

    [Get("/friends/zundInvite/missions")]
    public static object Show(Club club)
    {
        var ties = club.Part<FriendTies>();
        return Missions(club).Select(m => new
        {
            missionId = m.MissionId, descr = Friends.Texts(club).Invited.Fill(m.Goal).In(club.Profile.Language), currCnt = Math.Min(ties.Invited, m.Goal), goalCnt = m.Goal, rewardable = IsDue(ties, m),
            reward = m.Goods.Select(g => new { itemAttrCode = club.CodeOf(g), cnt = g.Count }),
        });
    }

    [Post("/friends/zundInvite/missions")]
    public static object Waiting(Club club) => new { rewardableCnt = Missions(club).Count(m => IsDue(club.Part<FriendTies>(), m)) };

    /// <summary>The members of the reward, with the club as it is then.</summary>
    [Post("/friends/zundInvite/missions/{missionId}")]
    public static object Take(Club club, int missionId, string option = "")
    {
        var ties = Friends.Own(club);
        var mission = Missions(club).FirstOrDefault(m => m.MissionId == missionId && IsDue(ties, m)) ?? throw new Refusal("CANNOT_RECV_REWARD");
        ties.Thanked.Add(missionId);
        static JsonNode Node(object value) => JsonSerializer.SerializeToNode(value, value.GetType(), Json.Answers)!;
        var answer = Node(club.Pay(mission.Goods, option)).AsObject();
        (answer["roster"], answer["team"]) = (Node(club.Roster), Node(club.Team));
        return answer;
    }
}
