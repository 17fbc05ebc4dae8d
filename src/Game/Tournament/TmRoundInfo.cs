namespace Game;

/// <summary>A part of the bracket: eight clubs and where they lead, or the final.</summary>
public sealed class TmRoundInfo(JsonNode? data)
{
    public readonly Tournament tm = new(JsonUtils.GetNode(data, "tm"));
    /// <summary>0 is A, the left half of the bracket, 1 is B. The own side is -1 for those who aren't in it.</summary>
    public readonly int side = JsonUtils.GetInt(data, "side"), mySide = JsonUtils.GetInt(data, "mySide");
    /// <summary>Which eight clubs of the first round shown, from 1 through both sides.</summary>
    public readonly int groupNo = JsonUtils.GetInt(data, "groupNo");
    /// <summary>The first round shown, and the first that isn't decided.</summary>
    public readonly int startRoundNo = JsonUtils.GetInt(data, "startRoundNo"), endRoundNo = JsonUtils.GetInt(data, "endRoundNo");
    public readonly bool isPollEnabled = JsonUtils.GetBool(data, "pollEnabled"), isResultCheckEnabled = JsonUtils.GetBool(data, "resultCheckEnabled");
    /// <summary>The own game has been played, and how it ended isn't told before it was watched.</summary>
    public readonly bool isUnwatched = JsonUtils.GetBool(data, "unwatched");
    /// <summary>What the vote for the champion brings.</summary>
    public readonly string pollReward = JsonUtils.GetText(data, "pollReward");
    /// <summary>Empty while the bracket has no sides yet.</summary>
    public readonly List<TmSlot> slots = JsonUtils.GetNode(data, "side") is null ? [] : JsonUtils.GetList(data, "slots", s => new TmSlot(s));

    public TmSlot? GetSlot(int roundNo, int slotNo) => slots.Find(s => s.roundNo == roundNo && s.slotNo == slotNo);
    /// <summary>How many clubs are left when the first round shown begins.</summary>
    public int GetRound() => tm.GetMaxSlotNo(startRoundNo);
    public bool IsFirstRound() => startRoundNo == 1;
    public bool IsFinalRound() => startRoundNo == tm.maxRoundNo;
    public int GetTotalPollCnt() => slots.Where(s => s.roundNo == tm.maxRoundNo).Sum(s => s.pollCnt);
}

/// <summary>A club in a round. Those with an odd number meet the next one.</summary>
public sealed class TmSlot(JsonNode? data)
{
    public readonly int roundNo = JsonUtils.GetInt(data, "roundNo"), slotNo = JsonUtils.GetInt(data, "slotNo"), teamId = JsonUtils.GetInt(data, "teamId"), score = JsonUtils.GetInt(data, "score"), pollCnt = JsonUtils.GetInt(data, "pollCnt");
    public readonly string teamName = JsonUtils.GetText(data, "teamName"), badgeCode = JsonUtils.GetText(data, "badgeCode");
    /// <summary>WIN or LOSE once the game is decided.</summary>
    public readonly string status = JsonUtils.GetText(data, "status");
    /// <summary>The player has voted for this finalist.</summary>
    public readonly bool isVoted = JsonUtils.GetBool(data, "voted");
}
