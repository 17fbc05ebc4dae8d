namespace Game;

/// <summary>What the screens of card packs share.</summary>
public static class ScoutCardPackUtils
{
    public enum CATEGORY_TYPE { CARDPACK_RECOMMEND, CARDPACK_SPECIAL, CARDPACK_ALLSTAR, CARDPACK_CLASSIC, CARDPACK_LIVE }

    /// <summary>The case of the widgets that show a price.</summary>
    public static string ComputePaymentTypeCaseString(PaymentType type) => type switch
    {
        PaymentType.PAYMENT_TYPE_AP => "ap",
        PaymentType.PAYMENT_TYPE_CASH => "cash",
        PaymentType.PAYMENT_TYPE_FREE => "free",
        PaymentType.PAYMENT_TYPE_ITEM => "item",
        _ => "",
    };
}
