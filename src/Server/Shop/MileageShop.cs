/*
 * Sells the rows of the mileage table for mileage points. View lists each row with the number
 * bought this month, and Buy checks the limit and the room, charges and pays out the goods. Both
 * count through Purchases under the row's Key, so they agree on what is left.
 */
namespace Server;

/// <summary>What the mileage of purchases buys.</summary>
static class MileageShop
{
    const string monthly = "MONTHLY";

    sealed class Table
    {
        public Row[] Items = [];
    }

    sealed class Row
    {
        /// <summary>
        /// A MonthlyLimit of 0 means no limit, as Buy checks it only above 0.
        /// </summary>
        public int MileageItemId, Mileage, MonthlyLimit;
        public Good[] Goods = [];

        /// <summary>
        /// The prefix keeps these counts apart from others in Purchases, such as those of the lucky
        /// machine. Changing it would lose the counts of the current month.
        /// </summary>
        public string Key => $"mileage {MileageItemId}";
    }

    static Row[] Rows(Club club) => club.Tables.Read<Table>("mileage").Items;

    public static IEnumerable<object> View(Club club) => Rows(club).Select(row =>
    {
        // The first good lends the row its name, count and picture, so Goods must not be empty.
        var (item, count) = (club.Tables.Item[row.Goods[0].Code], row.Goods[0].Count);
        var language = club.Profile.Language;
        return new
        {
            mileageItemId = row.MileageItemId, name = item.Named(count, language), descr = item.Descr.In(language), mileage = row.Mileage, imgPath = item.Picture,
            buyCnt = club.Part<Purchases>().Of(row.Key, monthly, club.Now), monthlyLimit = row.MonthlyLimit,
        };
    });

    [Post("/mileageItems/{mileageItemId}/buy")]
    public static object Buy(Club club, int mileageItemId)
    {
        var row = Array.Find(Rows(club), r => r.MileageItemId == mileageItemId) ?? throw new Refusal("NOT_EXIST_PRODUCT");
        var done = club.Part<Purchases>();
        if (row.MonthlyLimit > 0 && done.Of(row.Key, monthly, club.Now) >= row.MonthlyLimit) throw new Refusal("EXCEED_SHOP_ITEM_LIMIT");
        done.Add(row.Key, monthly, club.Now);
        // Only goods whose item has a Draw take places in the roster: three of such a good and 500
        // of another need room for three.
        Scouting.NeedRoom(club, row.Goods.Where(g => club.Tables.Item[g.Code].Draw is not null).Sum(g => g.Count));
        club.Charge(new Good(Good.Mileage, row.Mileage));
        var reward = club.Pay(row.Goods);
        return new { team = club.Team, roster = club.Roster, reward, mileage = club.Purse.Mileage, mileageItems = View(club) };
    }
}
