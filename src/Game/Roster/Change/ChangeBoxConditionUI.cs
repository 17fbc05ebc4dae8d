namespace Game;

/// <summary>The rules of the line-up with their counts.</summary>
public sealed class ChangeBoxConditionUI : Component
{
    [Node] Node _goDescriptionTemplate = null!;
    readonly List<(ConditionDescript Row, DeckChangeCondition Rule)> _listDescripts = [];

    public void SetInfo(List<DeckChangeCondition> rules, TeamRoster roster, PlayerCategory playerCategory)
    {
        foreach (var rule in rules)
        {
            if (rule.GetCount() == 0) continue;
            _listDescripts.Add((Rows.Add<ConditionDescript>(_goDescriptionTemplate), rule));
        }
        Reset(playerCategory, roster);
    }

    public void Reset(PlayerCategory playerCategory, TeamRoster roster)
    {
        foreach (var (row, rule) in _listDescripts) row.SetInfo(rule, roster, playerCategory);
    }
}

/// <summary>One of them.</summary>
public sealed class ConditionDescript : Component
{
    [Node] Label _lbDescription = null!, _lbNum = null!;

    public void SetInfo(DeckChangeCondition rule, TeamRoster roster, PlayerCategory playerCategory)
    {
        (_lbDescription.Text, _lbDescription.Colour) = ($"[{rule.GetConditionString()}]", rule.GetTopColor());
        _lbNum.Text = rule.ParseCountString(roster.GetFirstPlayerIds(), roster, playerCategory);
    }
}
