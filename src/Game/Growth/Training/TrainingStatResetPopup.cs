namespace Game;

/// <summary>Asks before a training is tried once more, for cash.</summary>
public sealed class TrainingStatResetPopup : UIConfirmPopup
{
    [Node] Label m_lbCash = null!, m_lbText = null!;
    [Node] Node btnProb = null!;
    List<DrawOdds> odds = [];

    public static void create(int cash, int triesLeft, List<DrawOdds> odds, Callback ok, bool isAccumulate)
    {
        var popup = Open<TrainingStatResetPopup>("trainingStatResetPopup", isAccumulate);
        popup.SetInfo(ok, null, true);
        popup.m_lbText.Fill(triesLeft);
        popup.m_lbCash.Text = $"{cash}";
        popup.odds = odds;
        popup.btnProb.Active = odds.Count > 0;
    }

    void OnClickOdds() => PopupTrainingStart.ShowOdds(odds);
}
