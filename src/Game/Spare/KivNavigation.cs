namespace Game;

/// <summary>A title whose decoration ends where the text does.</summary>
public sealed class KivNavigation : Component
{
    const int DecorationWidth = 250;
    [Node] Sprite m_sprNavi = null!;
    [Node] Label m_lbMenu = null!;

    public void SetMenu(string menu)
    {
        m_lbMenu.Text = menu;
        SetNavigationBG();
    }

    public void SetNavigationBG()
    {
        var place = m_sprNavi.Node.LocalPosition;
        m_sprNavi.Node.LocalPosition = place with { X = m_lbMenu.Node.LocalPosition.X + m_lbMenu.Width - DecorationWidth };
    }
}
