namespace Server;

/// <summary>Which skills a card can have at its places, and what changing them costs and earns.</summary>
sealed class SkillRules
{
    public Dictionary<string, Good[]> Change = [];
    public Good[] TeamSkill = [];
    public Ticket[] Tickets = [];
    public Ticket Wish = new();
    public Dictionary<int, double> Levels = [];
    public PlacePrice Slot = new();
    public Dictionary<int, int> Mileage = [];
    public Dictionary<int, Good[]> Rewards = [];

    public sealed class Ticket
    {
        public int No;
        public string ItemAttrCode = "";
    }

    public sealed class PlacePrice
    {
        public int Cash;
        public string Item = "";
    }

    public static SkillRules Of(Club club) => club.Tables.Read<SkillRules>("skill-prices");

    public static bool HasOnlyOne(Card card) => card.Kind is CardKind.Season or CardKind.Special or CardKind.Classic;
    /// <summary>The second skill of a franchise player, and the spare one for it, belong to his club.</summary>
    public static bool IsTeamPlace(Card card, int no) => card.Kind == CardKind.Franchise && no is (2 or 4);

    /// <summary>The places 1 and 2 play; 3 and 4 are the bench. Who has kept a skill from a higher level may also change it.</summary>
    public static bool IsOpen(Card card, OwnCard own, int no) => own.Skills[no - 1] is not null || no switch
    {
        1 => own.Lv >= (card.Kind == CardKind.Preview ? 1 : 10),
        2 => !HasOnlyOne(card) && own.Lv >= SecondOpens(card),
        3 => HasBench(card, own),
        4 => own.SkillSlot,                     // bought for good, also when he begins anew as a greater card
        _ => false,
    };

    /// <summary>Who has both places open may keep spare skills, and who has some keeps them.</summary>
    public static bool HasBench(Card card, OwnCard own) => own.Skills.Skip(2).Any(s => s is not null) || card.Kind is not (CardKind.Normal or CardKind.Preview) && !HasOnlyOne(card) && own.Lv >= SecondOpens(card);

    static int SecondOpens(Card card) => card.Kind is CardKind.Franchise or CardKind.Preview ? 10 : 20;

    /// <summary>All that this place could have.</summary>
    public static List<SkillInfo> Fitting(Club club, Card card, OwnCard own, int no)
    {
        string category = card.IsPitcher ? "P" : "F";
        string[] wanted = IsTeamPlace(card, no) ? ["AT_" + category] : card.Kind switch
        {
            CardKind.Franchise or CardKind.Ace => [category, "A" + category],
            CardKind.Classic => [category, "C" + category],
            _ => [category],
        };
        var others = own.Skills.Where((code, i) => code is not null && i != no - 1).Select(code => club.Tables.Skills[code!].Name).ToHashSet();
        int highest = IsTeamPlace(card, no) ? own.UpgradeCnt + 1 : int.MaxValue;
        return [.. club.Tables.Skills.Values.Where(s => wanted.Contains(s.Category) && s.Lv <= highest && !others.Contains(s.Name) && Fits(s.Position, card.Season.Position))];
    }

    internal static bool Fits(string wanted, Position position) => wanted switch
    {
        "ALL" or "CL" => true,
        "IF" => position is > Position.C and < Position.OF,
        "RCP" => position is Position.RP or Position.CP,
        _ => wanted == $"{position}",
    };

    /// <summary>What the club's mileage grows by when this skill goes.</summary>
    public int MileageOf(Card card, SkillInfo old) => card.Kind switch
    {
        CardKind.Season or CardKind.Preview => 0,
        CardKind.Classic => Mileage.Values.Min(),
        _ => old.Category.Contains("AT", StringComparison.Ordinal) ? Mileage.Values.Min() : Mileage.GetValueOrDefault(old.Lv),
    };
}
