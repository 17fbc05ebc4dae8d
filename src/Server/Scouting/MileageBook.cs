namespace Server;

/// <summary>Mileage on its way up the levels; after the last one it begins again.</summary>
public class MileageBook
{
    public int Points, Claimed;

    /// <summary>Cash spent counts until the last level is reached.</summary>
    public void Add(int cash, MileageLevel[] levels)
    {
        if (!IsFull(levels)) Points += cash;
    }

    public bool IsFull(MileageLevel[] levels) => Points >= levels[^1].Mileage;

    public object View(Club club, MileageLevel[] levels) => new
    {
        mileage = Points, goalMileage = Goal(levels).Mileage,
        rewardInfos = levels.Select(l => new { lv = l.Lv, mileage = l.Mileage, itemName = club.Tables.Item[l.Goods[0].Code].Name.In(club.Profile.Language), imgPath = club.PictureOf(l.Goods[0].Code) }),
    };

    /// <summary>Pays every level reached. Rewards that ask for a choice go to the post box.</summary>
    public Reward Claim(Club club, MileageLevel[] levels)
    {
        var reached = levels.Where(l => l.Mileage > Claimed && l.Mileage <= Points).ToList();
        if (reached.Count == 0) throw new Refusal("NOT_ENOUGH_MILEAGE");
        Claimed = reached[^1].Mileage;
        if (Claimed == levels[^1].Mileage) (Points, Claimed) = (Points - Claimed, 0);
        return PostBox.Deliver(club, [.. reached.SelectMany(l => l.Goods)]);
    }

    MileageLevel Goal(MileageLevel[] levels) => levels.First(l => l.Mileage > Claimed);
}
