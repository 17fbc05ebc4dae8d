namespace Game;

/// <summary>Asks before an item of the shop is bought.</summary>
public static class ItemBuyConfirm
{
    public static void Create(Item item, int hasItemCount, UIConfirmPopup.Callback? ok, UIConfirmPopup.Callback? cancel, CommonLayer? shopCommonLayer, bool isAccumulate, bool isUpdateBlackBg) =>
        CommonYesNoPopup.create($"{item.name}\n{KivUtils.ConvertComma(item.getPrice())} {(item.paymentType == PaymentType.PAYMENT_TYPE_AP ? "AP" : "CASH")}", ok, cancel, true, isAccumulate);
}
