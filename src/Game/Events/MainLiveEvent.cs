namespace Game;

public enum LiveEventType { NONE, EZONE, EVENT, SC_DC_ENERGY, SC_DC_TICKET, SPECIAL_CHALLENGE, SCOUT_REPORT, PS_CHALLENGE }

/// <summary>An event of the main screen's list. Those with matches have the number of their challenge as key.</summary>
public sealed class MainLiveEvent(JsonNode? data)
{
    public readonly LiveEventType typeCode = LiveEventNames.Read<LiveEventType>(data, "typeCode");
    public readonly bool rewardable = JsonUtils.GetBool(data, "rewardable"), clear = JsonUtils.GetBool(data, "clear");
    /// <summary>A game of it was left midway.</summary>
    public readonly bool unseen = JsonUtils.GetBool(data, "unseen");
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath"), name = JsonUtils.GetText(data, "name"), key = JsonUtils.GetText(data, "key");
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate");
    public bool isNew = JsonUtils.GetBool(data, "new");

    /// <summary>New ones first, then open ones, then those that are done.</summary>
    public int OrderPriority => (int)typeCode + (isNew ? 0 : clear ? 20 : 10);
    public bool IsMatch => IsDailyCharge || IsChallenge;
    public bool IsDailyCharge => typeCode is LiveEventType.SC_DC_ENERGY or LiveEventType.SC_DC_TICKET;
    public bool IsChallenge => typeCode is LiveEventType.SPECIAL_CHALLENGE or LiveEventType.SCOUT_REPORT or LiveEventType.PS_CHALLENGE;
    public int ChallengeId => int.TryParse(key, out int id) ? id : 0;
    public bool IsOver => KivUtils.IsEndRemainTime(endDate) || clear;
}

static class LiveEventNames
{
    /// <summary>A name that isn't known counts as the first one.</summary>
    public static T Read<T>(JsonNode? data, string key) where T : struct, Enum => Enum.TryParse<T>(JsonUtils.GetString(data, key), out var value) && Enum.IsDefined(value) ? value : default;
}
