namespace Game;

/// <summary>Sells one more place to train.</summary>
public sealed class TrainingSlotExtendPopup : UIConfirmPopup
{
    [Node] Label m_lb = null!;

    public static void create(string name, int price, Callback ok, Callback? cancel, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<TrainingSlotExtendPopup>(name, isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.m_lb.Text = $"{price}";
    }
}
