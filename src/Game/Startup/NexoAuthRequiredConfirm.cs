namespace Game;

/// <summary>Tells a guest that this needs an account, and what linking one brings.</summary>
public sealed class NexoAuthRequiredConfirm : UIPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string path, int nexoAuthCash, bool isAccumulate) => Open<NexoAuthRequiredConfirm>("nexoAuthRequiredConfirm", isAccumulate).m_lbCash.Fill(nexoAuthCash);

    void onTransitBtnClick() => SnsAccountChoicePopup.create("snsAccountChoicePopup", false);
}
