namespace Game;

/// <summary>Opens and closes the sub-menus of a scrolling menu.</summary>
public sealed class KivScrollMenuTable : Component
{
    KivScrollMenuEvent m_menuEvent = null!;

    protected override void OnAuthor() => m_menuEvent = Node.GetAbove<KivScrollMenuEvent>()!;

    public void OnClick(Node sender) => sender.Active = !sender.Active;

    public void OnOff_SubMenu(KivToggleButton button) => m_menuEvent.Btn_OnOff_GameObject(button.GetSubObj());
}
