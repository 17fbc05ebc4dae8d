namespace Game;

/// <summary>The shop's page of badges.</summary>
public sealed class ShopBadgeLayer() : ShopShelfLayer("BADGE")
{
    protected internal override bool IsOwned(Item item) => item.buyCnt > 0;

    /// <summary>With where it can be worn.</summary>
    protected override string Describe(Item item) => $"{item.descr}\n{Texts.Of("Shop_BadgeUse")}";
}
