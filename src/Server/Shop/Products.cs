using System.Globalization;

namespace Server;

/// <summary>Cash for money: the store takes the money, and its receipt becomes cash, once.</summary>
static class Products
{
    /// <summary>For the store itself.</summary>
    [Get("/store/products", Open = true)]
    public static object Catalogue(Request request, string country = "") => new { products = request.Server.Tables.Products.Values.Select(p => p.Offer(country, request.Language)) };

    /// <summary>What was bought stands in the receipt, whatever else the client sends.</summary>
    [Post("/products/{productId}/buy")]
    public static object Buy(Request request, Club club, string receipt, string signature)
    {
        var paid = StoreReceipt.Check(request.Server.StoreKey, receipt, signature);
        if (paid.Account != "" && !request.Server.Clubs.IsAccount(club, paid.Account)) throw new Refusal("INVALID_RECEIPT");
        var product = club.Tables.Products.GetValueOrDefault(paid.ProductId) ?? throw new Refusal("INVALID_RECEIPT");
        if (!request.Server.Clubs.Redeem(club, paid.OrderId)) throw new Refusal("DUPLICATE_RECEIPT", new { team = club.Team });
        var sold = Packages.View(club, product);                                // with the bonus that it had
        var reward = Packages.Deliver(club, product, paid.Quantity);
        var price = (paid.Micros / 1_000_000m).ToString(CultureInfo.InvariantCulture);
        return new
        {
            team = club.Team, roster = club.Roster,
            result = new
            {
                product = sold, reward,
                log = new
                {
                    productId = product.ProductId, currency = paid.Currency, price, transactionId = paid.OrderId, refName = product.ProductId,
                    USDPrice = product.Dollars.ToString(CultureInfo.InvariantCulture), currencyPrice = price,
                },
            },
        };
    }
}
