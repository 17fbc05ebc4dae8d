namespace Game;

/// <summary>Asks before the clan moves to another ballpark.</summary>
public sealed class ChangeClanStadiumConfirm : UIConfirmPopup
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbStadiumName = null!, m_lbStadiumPrice = null!;

    public static void create(Stadium stadium, int price, Callback ok)
    {
        var popup = Open<ChangeClanStadiumConfirm>("changeClanStadiumConfirm", isAccumulate: false);
        KivUtils.SetTexture(stadium.clientImgPath, popup.m_texStadium);
        popup.m_lbStadiumName.Text = stadium.stadiumName;
        popup.m_lbStadiumPrice.Text = price.ToString();
        popup.SetInfo(ok, null, bAutoClose: true);
    }
}
