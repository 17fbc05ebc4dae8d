namespace Game;

/// <summary>Asks before a card is given up for a greater one.</summary>
public sealed class PlayerAdvanceConfirmPopup : UIConfirmPopup
{
    [Node] Node m_labelAlert = null!;

    public static void create(bool warns, Callback ok)
    {
        var popup = Open<PlayerAdvanceConfirmPopup>("PlayerAdvanceConfirmPopup", false);
        popup.SetInfo(ok, null, true);
        popup.m_labelAlert.Active = warns;
    }
}
