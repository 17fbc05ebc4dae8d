namespace Game;

/// <summary>The shop's page of equipment.</summary>
public sealed class ShopEquipLayer() : ShopShelfLayer("EQUIPMENT")
{
    protected internal override bool IsOwned(Item item) => item.buyCnt > 0;
}
