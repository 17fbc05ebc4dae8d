namespace Game;

/// <summary>The players whose cards of one kind can be advanced.</summary>
public sealed class MetaInfoAvailableAdvancePlayer(JsonNode? data) : MetaInfo(data)
{
    public readonly HashSet<int> PlayerList = [.. Rows(data, p => int.Parse(new MetaPlayerAdvance(p).playerId))];
}
