namespace Game;

/// <summary>The shop's page of badges.</summary>
public sealed class ShopBadgeLayer() : ShopShelfLayer("BADGE")
{
    protected internal override bool IsOwned(Item item) => item.buyCnt > 0;
}
