namespace Game;

/// <summary>What the buy confirmation tells its template.</summary>
public static class CardPackBuyConfirmPopupKeys
{
    public const string Ap = "ap", Cash = "cash", SaleAp = "saleAp", SaleCash = "saleCash", IsSale = "isSale", PaymentType = "paymentType";
}
