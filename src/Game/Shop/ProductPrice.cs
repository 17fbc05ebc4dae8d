namespace Game;

/// <summary>The price on a button: the server's, until the store has told its own.</summary>
public sealed class ProductPrice : Component
{
    Product product = null!;
    bool isStores;

    public static void Show(Node button, Product product)
    {
        var price = button.GetOrAdd<ProductPrice>();
        price.product = product;
        price.Write();
    }

    protected override void OnUpdate()
    {
        if (isStores != HasPrices) Write();
    }

    static bool HasPrices => InAppManager.Instance.getCurrencyCode() != "";

    void Write() => (isStores, Node.GetBelow<Label>()!.Text) = (HasPrices, ShopController.PriceOf(product));
}
