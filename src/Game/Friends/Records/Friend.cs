namespace Game;

/// <summary>A friend, with the last game against him.</summary>
public sealed class Friend(JsonNode? data)
{
    /// <summary>Until when he is a champion; 0 if he isn't.</summary>
    public readonly ulong champEndDate = JsonUtils.GetULong(data, "champEndDate");
    public readonly int myScore = JsonUtils.GetInt(data, "myScore"), friendScore = JsonUtils.GetInt(data, "friendScore");
    /// <summary>Empty before the first game.</summary>
    public readonly string winStatus = JsonUtils.GetText(data, "winStatus"), lastMatchDateStr = JsonUtils.GetText(data, "lastMatchDateStr");
    /// <summary>The club has played all its friendlies today.</summary>
    public readonly bool gamesOver = JsonUtils.GetBool(data, "gamesOver");
    public readonly FriendTeam team = new(JsonUtils.GetNode(data, "team"));

    public bool isChamp() => champEndDate != 0;

    public override string ToString() => $"[Friend] :  / champEndDate : {champEndDate} / myScore : {myScore} / friendScore : {friendScore} / winStatus : {winStatus} / lastMatchDateStr : {lastMatchDateStr} / {team}";
}
