namespace Game;

/// <summary>A record of a player: whether it counts, could count, or could be better.</summary>
public sealed class TraitSlot : UIReuseScrollViewCell
{
    public enum TraitState { INACTIVE, CANACTIVE, ACTIVE, NONE, UPGRADABLE, ON }

    const string ActivationClip = "ef_recordSlot";

    [Node] KivSwitch _switchTraitState = null!;
    [Node] List<TextureWidget> _listTexRecord = [];
    [Node] Node goAward = null!;
    TraitListItem? m_item;
    MetaTrait _metaTrait = null!;
    TeamPlayer _teamPlayer = null!;
    bool _isActive;

    public override int Index { get; set; }
    public bool IsActive => _isActive;
    public MetaTrait Trait => _metaTrait;

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not TraitListItem item) return;
        m_item = item;
        SetInfo(item._trait, item._isActive, item._teamPlayer);
    }

    public void SetInfo(MetaTrait trait, bool isActive, TeamPlayer teamPlayer)
    {
        (_metaTrait, _isActive, _teamPlayer) = (trait, isActive, teamPlayer);
        if (Node.Get<KivToggleButton>() is var toggle && toggle != null) toggle.Key = TraitUtils.GetTraitKey(trait);
        if (Node.Get<ClipPlayer>() is var clips && clips != null) clips.Reset();
        if (MetaInfoItem.Loaded is { } items && items.dictItem.ContainsKey(trait.itemAttrCode)) KivUtils.SetTexList(_listTexRecord, items.GetItemImgPath(trait.itemAttrCode, trait.upgradeLv));
        goAward.Active = trait.IsAward();
        SetTraitState();
    }

    public void SetTraitState() => SetTraitState(
        !_isActive ? IsCanActive() ? TraitState.CANACTIVE : TraitState.INACTIVE
        : IsOnAward() ? TraitState.ON : IsCanUpgradable() ? TraitState.UPGRADABLE : TraitState.NONE);

    /// <summary>One that has just been switched on lights up.</summary>
    public void SetTraitState(TraitState state)
    {
        _switchTraitState.SetCase(state.ToString().ToLowerInvariant());
        if (state == TraitState.ACTIVE && Node.Get<ClipPlayer>() is var clips && clips != null) clips.Play(ActivationClip);
    }

    public string? GetTraitState() => _switchTraitState.Case;
    public bool IsOnAward() => _metaTrait.IsTeamAward() && TraitUtils.GetTraitIndex(_teamPlayer.playerCategory, _metaTrait.traitCode) == _teamPlayer.traitActiveIdx;
    public bool IsCanActive() => HasItems(_metaTrait);
    public bool IsCanUpgradable() => _isActive && _metaTrait.IsUpgradable() && HasItems(_metaTrait);

    internal static bool HasItems(MetaTrait trait) => trait.traitItems.TrueForAll(Has);
    internal static bool Has(OwnItem needed) => (GameContext.Instance.GetOwnTraitItem(needed.itemAttrCode)?.cnt ?? 0) >= needed.cnt;
}
