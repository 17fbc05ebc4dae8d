namespace Game;

/// <summary>One side of his play, in five grades.</summary>
public sealed class PlayerProfileStrategySlot : Component
{
    public enum STRATEGY_TYPE { BAT, BUNT, RUN, PIT, BALL, CHECK }

    [Node] KivRadio m_radioGrade = null!;
    [Node] KivLabelChangerParser m_lbChangerName = null!, m_lbChangerLow = null!, m_lbChangerHigh = null!;
    [Node] KivSpriteChanger m_sprChangerIcon = null!;
    Action changed = null!;
    string attribute = "";
    Strategy strategy = null!;

    public void SetInfo(STRATEGY_TYPE type, Strategy strategy, Action changed)
    {
        (this.strategy, this.changed, attribute) = (strategy, changed, type.ToString().ToLowerInvariant());
        foreach (var label in new[] { m_lbChangerName, m_lbChangerLow, m_lbChangerHigh }) label.SetLabel((int)type);
        m_sprChangerIcon.SetSprite($"{(int)type + 1}");
        m_radioGrade.SetToggle($"{strategy.getValue(attribute)}");
    }

    void OnClickRadio()
    {
        strategy.setValue(attribute, int.Parse(m_radioGrade.PressedButtonKey));
        changed();
    }
}
