namespace Game;

/// <summary>Asks a guest to link an account.</summary>
public sealed class NexoAuthRequiredConfirm : UIPopup
{
    [Node] Label m_lbCash = null!;

    public static void create(string path, int nexoAuthCash, bool isAccumulate) =>
        Open<NexoAuthRequiredConfirm>("nexoAuthRequiredConfirm", isAccumulate).m_lbCash.Text = nexoAuthCash.ToString();
}
