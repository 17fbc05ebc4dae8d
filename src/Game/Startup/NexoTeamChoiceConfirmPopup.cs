namespace Game;

/// <summary>Asks whether this club is the one to keep.</summary>
public sealed class NexoTeamChoiceConfirmPopup : UIConfirmPopup
{
    [Node] Label m_lb = null!;

    public static void create(string popupName, string teamName, Callback? okSelector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<NexoTeamChoiceConfirmPopup>(popupName, isAccumulate);
        popup.SetInfo(okSelector, cancelSelector, bAutoClose);
        popup.m_lb.Text = teamName;
    }
}
