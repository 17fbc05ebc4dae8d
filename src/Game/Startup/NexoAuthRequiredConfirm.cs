namespace Game;

/// <summary>Tells a guest that this needs an account, and what linking one brings.</summary>
public sealed class NexoAuthRequiredConfirm : UIPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string path, int nexoAuthCash, bool isAccumulate)
    {
        var label = Open<NexoAuthRequiredConfirm>("nexoAuthRequiredConfirm", isAccumulate).m_lbCash;
        if (nexoAuthCash == 0) label.Id = "Pop_Zund_Common_001"; else label.Fill(nexoAuthCash);
    }

    void onTransitBtnClick() => SnsAccountChoicePopup.create("snsAccountChoicePopup", false);
}
