namespace Game;

/// <summary>One record of a player: what it tells, what it adds and what it takes.</summary>
public sealed class SelectedTraitInfo : Component
{
    public enum UseType { PLAYER_PROFILE_LAYER, APPLY_POPUP, ALLSTAR_ADVANCE_POPUP }
    public enum RecordSlotType { allstarUpgrade, apply, change, on, onBench }

    const int MAX_CNT_TRAIT_ITEM = 5;

    [Node] Label _lbParserYear = null!;
    [Node] Label _lbTitle = null!, _lbDescr = null!;
    [Node(Optional = true)] Label? _lbNeeds;
    [Node(Optional = true)] Node? _gridRecordP;
    [Node(Optional = true)] TraitItemSlot? _goTraitItemSlot;
    [Node(Optional = true)] KivSwitch? _switchRecordSlotType;
    [Node(Optional = true)] KivButton? _btnApply;
    readonly List<TraitItemSlot> _listTraitItemSlot = [];

    /// <summary>For panels whose buttons stand elsewhere.</summary>
    public void SetConnect(KivButton btnApply, KivSwitch switchRecordSlotType) => (_btnApply, _switchRecordSlotType) = (btnApply, switchRecordSlotType);

    public void SetInfo(MetaTrait trait, TeamPlayer teamPlayer, bool isActive, UseType useType)
    {
        _lbParserYear.Text = $"{teamPlayer.year}";
        (_lbTitle.Text, _lbDescr.Text) = (trait.name, trait.DescrFor(teamPlayer.playerCategory));
        if (useType != UseType.PLAYER_PROFILE_LAYER) return;
        if (_btnApply != null)
        {
            _btnApply.SetEnable(!isActive);
            _btnApply.Node.GetBelow<Label>()!.Id = isActive ? "Honour_On" : "Record_Switch";
        }
        ShowNeeded(trait, isActive);
        if (_switchRecordSlotType != null) _switchRecordSlotType.SetCase(TypeOf(trait, teamPlayer, isActive).ToString());
    }

    // What counts already and can't become better keeps its button, which can't be pressed.
    static RecordSlotType TypeOf(MetaTrait trait, TeamPlayer teamPlayer, bool isActive) =>
        isActive && trait.IsAllStar() && trait.IsUpgradable() ? RecordSlotType.allstarUpgrade
        : !isActive || !trait.IsTeamAward() ? RecordSlotType.apply
        : TraitUtils.GetTraitIndex(teamPlayer.playerCategory, trait.traitCode) != teamPlayer.traitActiveIdx ? RecordSlotType.change
        : GameContext.Instance.GetRoster()?.IsFirstPlayer(teamPlayer.playerId) == true ? RecordSlotType.on
        : RecordSlotType.onBench;

    // The needed ones stand last.
    void ShowNeeded(MetaTrait trait, bool isActive)
    {
        if (_goTraitItemSlot == null || _gridRecordP == null) return;
        foreach (var old in _listTraitItemSlot) old.Node.DestroyNow();
        _listTraitItemSlot.Clear();
        if (_lbNeeds != null) _lbNeeds.Id = isActive ? "Honour_Used" : "Honour_Needs";
        int empty = Math.Max(0, MAX_CNT_TRAIT_ITEM - trait.traitItems.Count);
        for (int i = 0; i < MAX_CNT_TRAIT_ITEM; i++)
        {
            var slot = Rows.Add<TraitItemSlot>(_goTraitItemSlot.Node, _gridRecordP);
            if (i < empty) slot.CreateEmptySlot();
            else slot.SetInfo(trait.traitItems[i - empty], isActive);
            _listTraitItemSlot.Add(slot);
        }
        _goTraitItemSlot.Node.Active = false;
    }
}
