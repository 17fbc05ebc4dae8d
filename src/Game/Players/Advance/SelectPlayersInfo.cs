namespace Game;

/// <summary>The card chosen to be advanced.</summary>
public sealed class SelectPlayersInfo
{
    public readonly TeamPlayer dstPlayer;

    public SelectPlayersInfo(JsonNode? data)
    {
        dstPlayer = new(data);
        LegacyLog.LogWarning($"SelectPlayersInfo : {dstPlayer.playerId}");
    }
}
