namespace Game;

/// <summary>A club's ladder points, and how the game changes them.</summary>
public sealed class LadderPoint : Component
{
    [Node] Label m_lbLadderPoint = null!, m_lbPlus = null!, m_lbMinus = null!;
    [Node("lbLadderPoint")] KivExtNumberLabel m_number = null!;
    [Node] KivSwitch m_switchPointType = null!;
    int m_point, m_pointDelta;

    protected override void OnCreate() => m_lbPlus.Text = m_lbMinus.Text = "";

    /// <summary>The points are those before the game.</summary>
    public void SetActive(bool isActive, int point, int delta)
    {
        Node.Active = isActive;
        if (!isActive) return;
        (m_point, m_pointDelta) = (point, delta);
        m_lbLadderPoint.Text = KivUtils.ConvertComma(point);
        m_number.SetNumber(point);
        m_switchPointType.Node.Active = delta != 0;
        if (delta == 0) return;
        m_switchPointType.SetCase(delta > 0 ? "plus" : "minus");
        (delta > 0 ? m_lbPlus : m_lbMinus).Text = delta > 0 ? $"(+{delta})" : $"({delta})";
    }

    [FromClip] public void ChangePoint() => m_number.SetNewNumber(m_point + m_pointDelta);
}
