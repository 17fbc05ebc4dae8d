using System.Globalization;

namespace Server;

/// <summary>Cash that is sold for money.</summary>
public sealed class Product
{
    const string Dollar = "USD";
    const string EuroCountries = "AT BE CY DE EE ES FI FR GR HR IE IT LT LU LV MT NL PT SI SK";

    readonly Dictionary<string, decimal> prices;

    internal Product(JsonElement row)
    {
        (Id, Cash, Mileage) = (row.GetProperty("productId").GetString()!, row.GetProperty("cash").GetInt32(), row.GetProperty("mileage").GetInt32());
        (Name, Descr) = (LocalText.Read(row.GetProperty("name")), LocalText.Read(row.GetProperty("descr")));
        prices = row.GetProperty("prices").Deserialize<Dictionary<string, decimal>>()!;
    }

    public string Id { get; }
    public int Cash { get; }
    public int Mileage { get; }
    public LocalText Name { get; }
    public LocalText Descr { get; }
    public decimal Dollars => prices[Dollar];

    /// <summary>As the store of a country offers it.</summary>
    public object Offer(string country, string language)
    {
        var currency = country switch
        {
            "KR" => "KRW",
            "JP" => "JPY",
            "TW" => "TWD",
            _ => EuroCountries.Split(' ').Contains(country) ? "EUR" : Dollar,
        };
        return new { productId = Id, title = Name.In(language), descr = Descr.In(language), price = Write(currency, prices[currency]), currency, micros = (long)(prices[currency] * 1_000_000) };
    }

    /// <summary>As the shop shows it.</summary>
    public object View(string language) => new { productId = Id, name = Name.In(language), descr = Descr.In(language), priceTag = Write(Dollar, Dollars), cash = Cash, mileage = Mileage, refName = Id };

    static string Write(string currency, decimal price) => currency switch
    {
        "KRW" => "₩" + price.ToString("N0", CultureInfo.InvariantCulture),
        "JPY" => "¥" + price.ToString("N0", CultureInfo.InvariantCulture),
        "TWD" => "NT$" + price.ToString("N0", CultureInfo.InvariantCulture),
        "EUR" => price.ToString("0.00", CultureInfo.InvariantCulture) + " €",
        _ => "$" + price.ToString("0.00", CultureInfo.InvariantCulture),
    };
}
