namespace Game;

/// <summary>Asks before a franchise player's own ticket is spent.</summary>
public sealed class UseUpgradeItemConfrim : UIConfirmPopup
{
    [Node] TextureWidget _texItem = null!;
    [Node] Label _listLbCntItem = null!;

    public static void create(InstructorPrice price, Callback ok, Callback? cancel, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<UseUpgradeItemConfrim>("UseUpgradeItemConfrim", isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.SetInfo(price);
    }

    public void ShowSample(JsonNode data) => SetInfo(new InstructorPrice(data));

    void SetInfo(InstructorPrice price)
    {
        KivUtils.SetTexture(price.franchiseTicketImgPath, _texItem);
        _listLbCntItem.Fill(price.franchiseTicketCnt);
    }
}
