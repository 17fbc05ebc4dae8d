namespace Game;

/// <summary>Tells above a token what it is for, until it is pressed again.</summary>
public sealed class PlayerAdvanceToolTip : Component
{
    [Node] Node m_tip = null!, m_pointer = null!;
    [Node] KivLabelChangerParser m_labelChangerParser = null!;
    Node? current;

    public void Toggle(Node token)
    {
        m_tip.Active = !m_tip.Active || token != current;
        current = token;
        m_labelChangerParser.SetLabel(token.Name switch { "Trophy" => 0, "Ultimate" => 2, _ => 1 });
        PointAt(Node.ToLocal(token.Position).X);
    }

    // It keeps to its panel; what points at the token goes all the way.
    void PointAt(float x)
    {
        float room = (Node.Width - m_tip.Width) / 2, place = Math.Clamp(x, -room, room);
        m_tip.LocalPosition = m_tip.LocalPosition with { X = place };
        m_pointer.LocalPosition = m_pointer.LocalPosition with { X = x - place };
    }

    public void Hide() => m_tip.Active = false;
}
