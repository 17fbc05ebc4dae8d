namespace Game;

/// <summary>The places of fielders or pitchers that a proposal changes: who is there, and who would come.</summary>
public sealed class AutoSetPopupPlayerSlotList : Component
{
    [Node] Node _trBeforePlayerListFielder = null!, _trBeforePlayerListPitcher = null!, _trAfterPlayerList = null!, scrollView = null!, arrowArea = null!;
    [Node] KivLabelChangerParser _labelChangerParserHdText = null!;
    [Node] KivSwitch _switchAutoSetType = null!;

    public void SetInfo(PlayerCategory category, List<(int Index, TeamPlayer Before, TeamPlayer After)> changes, Node goPlayerSlot, TeamRoster now, TeamRoster then)
    {
        bool isPitcher = category == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        _labelChangerParserHdText.SetLabel(isPitcher ? 1 : 0);
        _switchAutoSetType.SetCase(changes.Count == 0 ? "empty" : "havePlayer");
        foreach (var (index, before, after) in changes)
        {
            Add(before, isPitcher ? _trBeforePlayerListPitcher : _trBeforePlayerListFielder, isPitcher ? -1 : index, now);
            Add(after, _trAfterPlayerList, -1, then);
        }
        // The arrow stays in the middle of what is seen of the list.
        arrowArea.SetSize(arrowArea.Width, Math.Min(_trAfterPlayerList.Height, scrollView.Height));

        void Add(TeamPlayer player, Node parent, int order, TeamRoster roster) =>
            Rows.Add<AutoSetPopupPlayerSlot>(goPlayerSlot, parent).SetInfo(player, order, roster.GetRole(player.playerId));
    }
}
