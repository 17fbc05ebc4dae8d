using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>New players who came by a club's link, and what the club gets for them.</summary>
static class Invitations
{
    const int secretBytes = 12;

    static FriendTable.Invitation[] Missions(Club club) => Friends.Table(club).Invite;
    static bool IsDue(FriendTies ties, FriendTable.Invitation mission) => ties.Invited >= mission.Goal && !ties.Thanked.Contains(mission.MissionId);

    /// <summary>What the link tells of who sent it.</summary>
    [Get("/friends/zundInvite/fid")]
    public static object Token(Club club)
    {
        var ties = club.Part<FriendTies>();
        if (ties.Invitation == "") ties.Invitation = Convert.ToHexString(RandomNumberGenerator.GetBytes(secretBytes));
        return new { fid = $"{club.Id}-{ties.Invitation}" };
    }

    /// <summary>A new club has been founded by somebody whom a link has led here.</summary>
    public static void Welcome(GameServer server, string token)
    {
        if (token.Split('-') is not [var id, { Length: > 0 } secret] || !int.TryParse(id, out int number) || server.Clubs.Find("id", number) is not { } host) return;
        if (host.Part<FriendTies>().Invitation == secret) host.Part<FriendTies>().Invited++;
    }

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
