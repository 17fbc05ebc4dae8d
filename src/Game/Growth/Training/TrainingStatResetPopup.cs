namespace Game;

/// <summary>Asks before a training is tried once more, for cash.</summary>
public sealed class TrainingStatResetPopup : UIConfirmPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(int cash, Callback ok, bool isAccumulate)
    {
        var popup = Open<TrainingStatResetPopup>("trainingStatResetPopup", isAccumulate);
        popup.SetInfo(ok, null, true);
        popup.m_lbCash.Text = $"{cash}";
    }
}
