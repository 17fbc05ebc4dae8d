namespace Game;

/// <summary>A player on offer; a condition means that he is still locked.</summary>
public sealed class CvCShopPlayer(JsonNode? data) : CvcCommonShopItem(data)
{
    public readonly Player? player = JsonUtils.GetNode(data, "player") is { } card ? new Player(card) : null;
    public readonly bool isOwned = JsonUtils.GetBool(data, "owned"), isWish = JsonUtils.GetBool(data, "wish"), isSoldOut = JsonUtils.GetBool(data, "soldOut");
    public readonly CvCShopPlayerCondition? cond = JsonUtils.GetNode(data, "cond") is { } condition ? new(condition) : null;

    public override string Name => player?.name ?? "";
}
