namespace Game;

/// <summary>A player's records, and what it takes to make one count.</summary>
public sealed class PlayerProfileNormalTrait : Component
{
    const string Awards = "award";
    const float CardLight = .9f;

    [Node] KivFastGrid m_grid = null!;
    [Node] SelectedTraitInfo m_selectedTraitInfo = null!;
    [Node] KivSwitch m_switchIsActiveTrait = null!;
    [Node(Optional = true)] KivRadio? m_subTabRadio;
    [Node(Optional = true)] Node? m_goNoRecords;
    PlayerProfileLayer layer = null!;
    MetaTrait? selected;
    bool isOnAwards;
    int shownId;

    TeamPlayer Card => layer.CurrentPlayer;
    bool ShowsAwards => m_subTabRadio != null && m_subTabRadio.PressedButtonKey == Awards;

    protected override void OnDisable() => shownId = 0;     // each visit begins anew

    /// <summary>Begins with the record he was at further on, else with the first of his records, or of his awards if he has nothing else.</summary>
    public void SetInfo(PlayerProfileLayer layer)
    {
        this.layer = layer;
        if (shownId == Card.playerId)
        {
            Fill();
            return;
        }
        shownId = Card.playerId;
        var kept = layer.View.Work as MetaTrait;
        if (m_subTabRadio != null) m_subTabRadio.SetToggle(kept?.IsAward() ?? !Card.GetRecordList().Exists(t => !t.IsAward()) ? 1 : 0);
        ShowTab(kept);
    }

    void ShowTab(MetaTrait? chosen = null)
    {
        (isOnAwards, selected) = (ShowsAwards, chosen);
        Fill();
        m_grid.scrollView!.ResetPosition();
    }

    /// <summary>Shows his records as they are now, and keeps the chosen one.</summary>
    public void Fill()
    {
        m_switchIsActiveTrait.SetCase("False");
        var records = Card.GetRecordList().Where(t => t.IsAward() == isOnAwards).OrderByDescending(t => t.IsAllStar()).ToList();
        m_grid.SetItems(records.Select(t => new TraitListItem(t, Card, Card.IsActive(t))));
        if (m_goNoRecords != null) m_goNoRecords.Active = records.Count == 0;
        foreach (var cell in m_grid.CellListData!) cell.Node.Get<KivToggleButton>()!.onPress += OnPressTraitSlot;
        Select(records.Find(t => t.traitCode == selected?.traitCode) ?? records.FirstOrDefault());
    }

    void OnPressTraitSlot(KivToggleButton toggle) => Select(toggle.Node.Get<TraitSlot>()!.Trait);

    void Select(MetaTrait? trait)
    {
        selected = trait;
        layer.View = layer.View with { Work = trait };
        foreach (var cell in m_grid.CellListData!) if (cell.Node.Active) cell.Node.Get<KivToggleButton>()!.SetState(((TraitSlot)cell).Trait == trait);
        m_selectedTraitInfo.Node.Active = trait is not null;
        if (trait is not null) m_selectedTraitInfo.SetInfo(trait, Card, Card.IsActive(trait), SelectedTraitInfo.UseType.PLAYER_PROFILE_LAYER);
    }

    void OnClickNormalRecordButton() => OnClickAwardRecordButton();
    void OnClickAwardRecordButton()
    {
        if (isOnAwards != ShowsAwards) ShowTab();
    }

    // ---- making it count

    void OnClickApplyTrait() => Ask(selected!, SelectedTraitInfo.UseType.APPLY_POPUP);

    void OnClickAllStarRecordAdvance()
    {
        var table = MetaInfoManager.Instance.GetMetaInfoTrait()!.dictTrait;
        if (table.GetValueOrDefault($"{selected!.traitCode}_{selected.lv}_{selected.upgradeLv + 1}") is { } next) Ask(next, SelectedTraitInfo.UseType.ALLSTAR_ADVANCE_POPUP);
    }

    void Ask(MetaTrait trait, SelectedTraitInfo.UseType use)
    {
        ApplyTraitConfirm.create(trait, Card, false, use, () => KivNetAPI.ApplyTrait(this, Card.playerId, trait.traitCode, data => OnApplied(data, trait), OnRefused), null, true, false);
    }

    bool OnRefused(string code, JsonNode? errorParams)
    {
        if (code != "NOT_EXIST_TEAM_ITEM") return layer.OnRefused(code, errorParams);
        CommonOKPopup.create(Texts.Of("notEnoughRecordItemPopup_001"), null, false);
        return true;
    }

    void OnApplied(JsonNode data, MetaTrait trait)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.TRAIT_EQUIP));
        GameContext.Instance.UpdateTraitItem(JsonUtils.GetNode(data, "traitItems"));
        Card.SwitchOn(trait);                   // the roster's answer may be lost
        bool countsAtOnce = trait.IsAward() && (!Card.IsAwardActive() || trait.IsTeamAward() && !Card.GetRecordList().Exists(IsForTeam));
        if (countsAtOnce) Wear(trait);
        var picture = MetaInfoItem.Loaded?.GetItemImgPath(trait.itemAttrCode, trait.upgradeLv) ?? "";
        TraitActivePopup.create(trait.lv, picture, () => ShowCounting(trait, countsAtOnce).Forget(), false, trait.upgradeLv > 0);
    }

    // The first award of a player counts at once, and so does one for the team in place of one that does nothing for it.
    async Task ShowCounting(MetaTrait trait, bool countsAtOnce)
    {
        using (EmptyPopup.create())
        {
            Fill();
            if (m_grid.CellListData!.FirstOrDefault(c => c.Node.Active && ((TraitSlot)c).Trait == selected) is TraitSlot slot)
            {
                slot.SetTraitState(TraitSlot.TraitState.ACTIVE);
                await Until(() => !slot.Node.Get<ClipPlayer>()!.IsPlaying);
            }
            m_switchIsActiveTrait.SetCase("True");
            await Seconds(CardLight);
        }
        if (countsAtOnce) SwitchOn(trait); else Refresh();
    }

    void OnClickAwardChangeApplyTrait() => SwitchOn(selected!);

    // The list stays as it stands.
    void ShowChange()
    {
        layer.SetInfo(Card, false);
        Fill();
    }

    int PlaceOf(MetaTrait trait) => TraitUtils.GetTraitIndex(Card.playerCategory, trait.traitCode);
    bool IsForTeam(MetaTrait trait) => trait.IsTeamAward() && PlaceOf(trait) == Card.traitActiveIdx;
    void Wear(MetaTrait award) => Card.traitActiveIdx = PlaceOf(award);

    void SwitchOn(MetaTrait award) => KivNetAPI.ActiveAwardTrait(this, Card.playerId, award.traitCode, _ =>
    {
        Wear(award);
        Fill();
        Refresh();
    }, (code, errorParams) =>
    {
        Refresh();                              // it may have been made to count just before
        return OnRefused(code, errorParams);
    });

    void Refresh() => KivNetAPI.Repeat(this, () => KivNetAPI.GetRoster(this, data =>
    {
        GameContext.Instance.SetRoster(new(data), true);
        if (GameContext.Instance.GetRoster().GetPlayer(Card.playerId) is { } player) layer.Keep(player);
        ShowChange();
    }));
}
