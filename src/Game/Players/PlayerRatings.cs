namespace Game;

/// <summary>A card's five ratings by their place on the profile: contact, power, eye, speed and defence, or a pitcher's.</summary>
public static class PlayerRatings
{
    public const int Count = 5;

    static bool IsPitcher(Player player) => player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;

    /// <summary>With all that the club has added for good, and as printed.</summary>
    public static (int Total, int Born) Of(Player player, int index, StatType type = StatType.STAT_TYPE_NATIVE) => (IsPitcher(player), index) switch
    {
        (false, 0) => (player.GetContact(type), player.contact),
        (false, 1) => (player.GetPower(type), player.power),
        (false, 2) => (player.GetBattingEye(type), player.battingEye),
        (false, 3) => (player.GetSpeed(type), player.speed),
        (false, _) => (player.GetDf(type), player.df),
        (_, 0) => (player.GetMovement(type), player.movement),
        (_, 1) => (player.GetControl(type), player.control),
        (_, 2) => (player.GetOslg(type), player.oslg),
        (_, 3) => (player.GetMt(type), player.mt),
        _ => (player.GetStamina(type), player.stamina),
    };

    public static int[] All(Player player, StatType type) => [.. Enumerable.Range(0, Count).Select(i => Of(player, i, type).Total)];

    /// <summary>The colour of a rating: 0 below 70, one more for each ten, 5 from 110 on.</summary>
    public static int BandOf(int rating) => Math.Clamp(rating / 10 - 6, 0, 5);

    public static ref int Trained(TeamPlayer player, int index)
    {
        if (!IsPitcher(player))
        {
            switch (index)
            {
                case 0: return ref player.trContact;
                case 1: return ref player.trPower;
                case 2: return ref player.trBattingEye;
                case 3: return ref player.trSpeed;
                default: return ref player.trDf;
            }
        }
        switch (index)
        {
            case 0: return ref player.trMovement;
            case 1: return ref player.trControl;
            case 2: return ref player.trOslg;
            case 3: return ref player.trMt;
            default: return ref player.trStamina;
        }
    }

    public static string NameOf(Player player, int index) => Texts.Of((IsPitcher(player), index) switch
    {
        (false, 0) => LOCALIZINGID.PlayerChangeLayer_012,
        (false, 1) => LOCALIZINGID.PlayerChangeLayer_013,
        (false, 2) => LOCALIZINGID.PlayerChangeLayer_014,
        (false, 3) => LOCALIZINGID.PlayerChangeLayer_015,
        (false, _) => LOCALIZINGID.PlayerChangeLayer_016,
        (_, 0) => LOCALIZINGID.PlayerChangeLayer_018,
        (_, 1) => LOCALIZINGID.PlayerChangeLayer_019,
        (_, 2) => LOCALIZINGID.PlayerChangeLayer_020,
        (_, 3) => LOCALIZINGID.PlayerChangeLayer_021,
        _ => LOCALIZINGID.PlayerChangeLayer_022,
    });
}
