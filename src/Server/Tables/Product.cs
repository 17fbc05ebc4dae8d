using System.Globalization;

namespace Server;

/// <summary>Something that is sold for money: cash, or a package.</summary>
public sealed class Product
{
    const string Dollar = "USD";
    const string EuroCountries = "AT BE CY DE EE ES FI FR GR HR IE IT LT LU LV MT NL PT SI SK";

    public string ProductId = "", ProductAttrCode = "";
    public int Cash, Mileage;
    public bool Hit;
    public LocalText Name, Descr;
    public Dictionary<string, decimal> Prices = [];
    public string Picture = "";

    /// <summary>Of packages: LIMIT, RETENTION or GROWTH.</summary>
    public string Type = "";
    /// <summary>For how long it is sold to a new club, or how long it pays.</summary>
    public int Days;
    /// <summary>How often a club may have it.</summary>
    public int Most;
    /// <summary>What it pays at once, and each day.</summary>
    public Good[] Goods = [], Daily = [];
    public Goal[] Goals = [];
    public string Tab = "";
    public int Priority, NpuPriority;

    /// <summary>An overall, and what reaching it pays.</summary>
    public sealed class Goal
    {
        public int RewardId, Overall;
        public Good[] Goods = [];
    }

    public decimal Dollars => Prices[Dollar];
    public string DollarPrice => Write(Dollar, Dollars);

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
        return new { productId = ProductId, title = Name.In(language), descr = Descr.In(language), price = Write(currency, Prices[currency]), currency, micros = (long)(Prices[currency] * 1_000_000) };
    }

    static string Write(string currency, decimal price) => currency switch
    {
        "KRW" => "₩" + price.ToString("N0", CultureInfo.InvariantCulture),
        "JPY" => "¥" + price.ToString("N0", CultureInfo.InvariantCulture),
        "TWD" => "NT$" + price.ToString("N0", CultureInfo.InvariantCulture),
        "EUR" => price.ToString("0.00", CultureInfo.InvariantCulture) + " €",
        _ => "$" + price.ToString("0.00", CultureInfo.InvariantCulture),
    };
}
