namespace Game;

/// <summary>A scrolling menu whose entries open sub-menus; the part "scrollMenu" is its template.</summary>
public sealed class KivScrollMenuEvent : Component
{
    [Node("Scroll_Panel", Below = true)] ScrollView m_scrollView = null!;
    [Node("Table", Below = true)] Table m_tableMain = null!;

    public ScrollView ScrollView => m_scrollView;
    public KivRadio m_radioMain => m_tableMain.Node.Get<KivRadio>()!;

    public void Btn_OnOff_GameObject(Node? target)
    {
        if (target != null) target.Active = !target.Active;
        m_tableMain.Reposition();
    }
}
