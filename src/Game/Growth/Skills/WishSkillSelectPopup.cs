namespace Game;

/// <summary>Shows once more which skill the player has picked.</summary>
public sealed class WishSkillSelectPopup : UIConfirmPopup
{
    [Node] Label m_lb = null!;

    public static void create(string name, string skillTitle, Callback selector, Callback? cancelSelector, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<WishSkillSelectPopup>(name, isAccumulate);
        popup.SetInfo(selector, cancelSelector, bAutoClose);
        popup.m_lb.Text = skillTitle;
    }
}
