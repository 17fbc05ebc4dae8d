namespace Game;

/// <summary>Leads to the shop when points run out.</summary>
public sealed class NotEnoughApPopup : UIPopup
{
    public delegate void CancelCallback();

    CancelCallback? m_cancelCallback;

    public static void create(CancelCallback? cancelCallback, bool isAccumulate) =>
        Open<NotEnoughApPopup>("notEnoughApPopup", isAccumulate).m_cancelCallback = cancelCallback;
}
