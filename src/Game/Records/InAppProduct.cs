namespace Game;

/// <summary>A product's price as the store writes it.</summary>
public sealed class InAppProduct
{
    public string productId = "", price = "";
}
