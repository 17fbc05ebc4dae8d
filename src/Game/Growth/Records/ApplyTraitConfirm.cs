namespace Game;

/// <summary>Asks before record items are spent, and shows whether there are enough.</summary>
public sealed class ApplyTraitConfirm : UIConfirmPopup
{
    public enum ButtonType { one, two, allstar }

    const int TextAvailable = 1, TextNotEnough = 2, TextCombined = 3, TextAdvance = 4;

    [Node] Label popupTitle = null!;
    [Node] TraitItemOwnCntSlot _goTraitItemSlot = null!;
    [Node] Node _grid = null!;
    [Node] SelectedTraitInfo _selectedTraitInfo = null!;
    [Node] KivSwitch _switchBtnCnt = null!;
    [Node] KivLabelChangerParser _lbChangerParserTraitStateDescr = null!;

    public static void create(MetaTrait trait, TeamPlayer teamPlayer, bool isActiveTrait, SelectedTraitInfo.UseType useType, Callback ok, Callback? cancel, bool bAutoClose, bool isAccumulate)
    {
        var popup = Open<ApplyTraitConfirm>("ApplyTraitConfirm", isAccumulate);
        popup.SetInfo(ok, cancel, bAutoClose);
        popup.SetInfo(trait, teamPlayer, isActiveTrait, useType);
    }

    public void SetInfo(MetaTrait trait, TeamPlayer teamPlayer, bool isActiveTrait, SelectedTraitInfo.UseType useType)
    {
        _selectedTraitInfo.SetInfo(trait, teamPlayer, isActiveTrait, useType);
        foreach (var needed in trait.traitItems)
        {
            var slot = Rows.Add<TraitItemOwnCntSlot>(_goTraitItemSlot.Node, _grid);
            slot.SetInfo(needed, GameContext.Instance.GetOwnTraitItem(needed.itemAttrCode));
        }
        _goTraitItemSlot.Node.Active = false;
        bool isAdvance = useType == SelectedTraitInfo.UseType.ALLSTAR_ADVANCE_POPUP, isLack = !TraitSlot.HasItems(trait);
        if (isAdvance) popupTitle.Id = "Record_Better";
        // without the items there is nothing to agree to; an advance is asked for all the same, and the server tells what is missing
        _switchBtnCnt.SetCase((isAdvance ? ButtonType.allstar : isLack ? ButtonType.one : ButtonType.two).ToString());
        _lbChangerParserTraitStateDescr.SetLabel(isAdvance ? TextAdvance : !isLack ? TextAvailable : trait.IsInBoxes ? TextNotEnough : TextCombined);
    }

    public void ShowSample(JsonNode data)
    {
        var player = GameContext.Instance.GetRoster().players[0];
        SetInfo(new MetaTrait(data), player, false, SelectedTraitInfo.UseType.APPLY_POPUP);
    }
}
