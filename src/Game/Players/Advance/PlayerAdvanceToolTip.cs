namespace Game;

/// <summary>Tells what a token is for, until it is pressed again.</summary>
public sealed class PlayerAdvanceToolTip : Component
{
    [Node] Node m_tip = null!;
    [Node] KivLabelChangerParser m_labelChangerParser = null!;
    Node? current;

    public void Toggle(Node token)
    {
        m_tip.Active = !m_tip.Active || token != current;
        current = token;
        m_labelChangerParser.SetLabel(token.Name switch { "Trophy" => 0, "Ultimate" => 2, _ => 1 });
    }

    public void Hide() => m_tip.Active = false;
}
