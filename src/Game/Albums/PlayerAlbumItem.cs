namespace Game;

/// <summary>A card in an album, with what the club has to do with it.</summary>
public sealed class PlayerAlbumItem(JsonNode? data) : Player(JsonUtils.GetNode(data, "player") ?? data)
{
    /// <summary>Empty for a card that the club never had.</summary>
    public readonly string firstOwnDate = data.GetOrDefault("firstOwnDate", "");
    /// <summary>What a season card is remembered for.</summary>
    public readonly string seasonDescr = data.GetOrDefault("seasonDescr", "");
    public readonly bool isOwned = JsonUtils.GetBool(data, "owned");
    public bool isWish = JsonUtils.GetBool(data, "wish");

    public bool isActivated => firstOwnDate != "";
}
