namespace Game;

/// <summary>Two groups of positions to choose from: of fielders, or of pitchers.</summary>
public sealed class PositionChoice : Component
{
    [Node] KivSwitch m_switchPositions = null!;
    [Node] KivRadio m_radioFielder = null!, m_radioPitcher = null!;
    bool isFielder;

    public string Key => (isFielder ? m_radioFielder : m_radioPitcher).PressedButtonKey;

    public void SetInfo(ItemPositionType type)
    {
        isFielder = type == ItemPositionType.SELECT_POSITION_FIELDER;
        m_switchPositions.SetCase(isFielder ? "fielder" : "pitcher");
        (isFielder ? m_radioFielder : m_radioPitcher).Init(0);
    }
}
