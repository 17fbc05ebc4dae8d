namespace Game;

/// <summary>Inviting friends by a code: the club's own, and what each number of them brings.</summary>
public sealed class FriendInviteInfo(JsonNode? data)
{
    public readonly FriendInvite? friendInvite = JsonUtils.GetObject(data, "friendInvite", i => new FriendInvite(i));
    public readonly List<FriendReward> rewards = JsonUtils.GetList(data, "rewards", r => new FriendReward(r));
    public readonly int maxInvitedCnt = JsonUtils.GetInt(data, "maxInvitedCnt");
    public readonly string inviteRewardImgPath = JsonUtils.GetString(data, "inviteRewardImgPath");
}

/// <summary>The code, how many have used it, and until which day the club may still enter another's.</summary>
public sealed class FriendInvite(JsonNode? data)
{
    public readonly string inviteCode = JsonUtils.GetString(data, "inviteCode");
    public readonly int invitedCnt = JsonUtils.GetInt(data, "invitedCnt"), expireDateId = JsonUtils.GetInt(data, "expireDateId");
    public readonly bool inviteEnabled = JsonUtils.GetBool(data, "inviteEnabled");
}

/// <summary>A reward for so many.</summary>
public sealed class FriendReward(JsonNode? data)
{
    public readonly int friendCnt = JsonUtils.GetInt(data, "friendCnt");
    public readonly string name = JsonUtils.GetString(data, "name"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly bool isReceived = JsonUtils.GetBool(data, "received"), isAvailable = JsonUtils.GetBool(data, "available");
}
