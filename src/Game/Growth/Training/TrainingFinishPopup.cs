namespace Game;

/// <summary>Ends a training at once, for AP.</summary>
public sealed class TrainingFinishPopup : UIConfirmPopup
{
    [Node] Label m_lbAp = null!;

    public static void create(string name, int price, Callback ok, Callback? cancel, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<TrainingFinishPopup>(name, isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.m_lbAp.Text = KivUtils.ConvertComma(price);
    }
}
