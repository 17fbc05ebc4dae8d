namespace Game;

/// <summary>The shop's page of equipment.</summary>
public sealed class ShopEquipLayer() : ShopShelfLayer("EQUIPMENT")
{
    protected internal override bool IsOwned(Item item) => item.buyCnt > 0;

    /// <summary>With where it is put on.</summary>
    protected override string Describe(Item item) => $"{item.descr}\n{Texts.Of("Shop_EquipmentUse")}";
}
