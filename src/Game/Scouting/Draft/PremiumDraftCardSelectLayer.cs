namespace Game;

/// <summary>The dealt cards on the table: they fly in, are turned by hand or all at once, and some of them are recruited.</summary>
public sealed partial class PremiumDraftCardSelectLayer : CommonLayer
{
    [Node] Node _goCardSlot = null!, _goLeftBottomButton = null!, _goButtons = null!, _goRemainTimers = null!, _goSkipButton = null!, _goButtonHelp = null!, titleBar = null!;
    [Node("grid")] KivUIGrid _grid = null!;
    [Node("goButtonShowFirstPickPlayer")] KivButton _goButtonShowFirstPickPlayer = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] DealsLeft _dealsLeft = null!;
    [Node("screenTitle")] Label m_title = null!;
    readonly List<PremiumDraftCardSlot> _listCardSlot = [];
    PremiumDraftCardSelect deal = null!;
    bool isLeaving;
    const int Recruits = 3;

    int Free => PremiumDraftManager.GetRemainFreeRefreshCount(deal.draft, deal.teamDraft);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Now.latest = this;
        deal = new(data);
        GameContext.Instance.PremiumDraftInfo = deal;
        m_title.Id = deal.draft.title;
        (_draftId, _packCode) = (deal.teamDraft.draftId, deal.teamDraft.packCode);
        bool isOpen = _bDraftPackOpened || deal.players.Count == 0 || !UILobby.Exists;
        foreach (var player in deal.players)
        {
            _listCardSlot.Add(Rows.Add<PremiumDraftCardSlot>(_goCardSlot));
            _listCardSlot[^1].SetInfo(player, deal.firstPickTeamPlayer?.playerId == player.playerId, isOpen, this);
        }
        _grid.Reposition();
        _dealsLeft.SetInfo(Free, deal.itemInfo.refreshItemCnt);
        _remainTimer.SetInfo(deal.draft.endDate);
        AskAfter(deal.draft.endDate, OnRewarded);
        MakeWayBack();
        if (isOpen) FinishCardOpen();
        else BeginDeal();
    }

    protected internal override bool IsBusy => status != STATUS.CARD_ALL_OPEN || isLeaving;

    /// <summary>There may be more tickets, or, where an answer was lost, other cards.</summary>
    internal override void OnRewarded() => WhenFree(() => KivNetAPI.GetPremiumDraftPrevResult(this, _draftId, _packCode, UILobby.Instance.ProcessPremiumDraftCardSelectLayer, OnGone));

    // Before its time only recruiting ends a deal, and the rookie draft with it: its answer was lost.
    bool OnGone(string errorCode, JsonNode? errorParams)
    {
        bool isOver = KivUtils.IsEndRemainTime(deal.draft.endDate);
        if (isOver || errorCode is not ("UNOPENED_DRAFT_PACK" or "NOT_EXIST_DRAFT" or "INVALID_DRAFT_ID")) return UILobby.Instance.ProcessErrorPremiumDraft(errorCode, errorParams);
        TellOver();
        return true;
    }

    static void MakeWayBack()
    {
        if (!_bBackButtonLayerForceEdit) return;
        _bBackButtonLayerForceEdit = false;
        var back = LayerBackHelper.Instance;
        if (back.IsContains(LAYER_TYPE.NEWS)) return;
        var offers = back.Find<ScoutMainMenuLayerChangeHelper>();
        back.Clear();
        back.Add(LAYER_TYPE.MAIN);
        var menu = LayerChangeHelper.Create<ScoutMainLayerChangeHelper>();
        menu.Init("ScoutMainLayer", true, null);
        back.Add(LAYER_TYPE.LAYER_CHANGE_HELPER_USE, menu);
        back.Add(LAYER_TYPE.LAYER_CHANGE_HELPER_USE, offers);
        back.Add(LAYER_TYPE.PREMIUMDRAFT_PACK_SELECT_LAYER);
        back.Add(LAYER_TYPE.PREMIUMDRAFT_CARD_SELECT_LAYER);
    }

    // Everything lies open, and the player decides.
    void FinishCardOpen()
    {
        status = STATUS.CARD_ALL_OPEN;
        UseFlatCamera();
        ShowButtons(true);
        _bDraftPackOpened = true;
        ShowFirstPickButtons();
    }

    void ShowButtons(bool isShown)
    {
        _goLeftBottomButton.Active = _goButtons.Active = _goRemainTimers.Active = titleBar.Active = isShown;
        _goSkipButton.Active = false;
        var bar = StatusBar.Instance;
        if (bar == null || bar.Node.Active == isShown) return;
        bar.Node.Active = isShown;
        if (!isShown) return;
        bar.ResetPosition((int)StatusBar.SlideTween.GO_DOWN);
        bar.slideDown();
    }

    void ShowFirstPickButtons()
    {
        bool isOffered = GameContext.Instance.availablePremiumFirstPickPlayer;
        (_goButtonHelp.Active, _goButtonShowFirstPickPlayer.Node.Active) = (isOffered, isOffered);
        _goButtonShowFirstPickPlayer.SetEnable(deal.firstPickTeamPlayer is not null, "Draft_NoFirst");
    }

    /// <summary>Puts the seal on the player's card.</summary>
    internal void OnShowFirstPickPlayer(Player player)
    {
        foreach (var slot in _listCardSlot) if (slot.Player.playerId == player.playerId) slot.OnShowFirstPickPlayer(true);
        ShowFirstPickButtons();
    }

    // ---- buttons

    void OnClickRefresh() => PremiumDraftManager.AskForDeal("Draft_DealAgain", Free, deal.itemInfo.refreshItemCnt, true, deal.firstPickTeamPlayer is not null, () =>
    {
        _bDraftPackOpened = false;
        KivNetAPI.Watch(isRefused => _bDraftPackOpened = isRefused, () =>
            KivNetAPI.GetPremiumDraftRefresh(this, _draftId, _packCode, UILobby.Instance.ProcessPremiumDraftCardSelectLayer, UILobby.Instance.ProcessErrorPremiumDraft));
    });

    void OnClickBuy()
    {
        if (!ScoutShow.HasRoom(Recruits)) return;
        var question = Texts.Of(PremiumDraftManager.PriceText(deal.firstPickTeamPlayer is not null), KivUtils.ConvertComma(deal.draft.price));
        if (GameContext.Instance.GetRoster() is { } roster)
        {
            var uses = deal.GetUses(roster);
            int count = uses.Count(u => u == TeamRoster.CardUse.TEAM);
            question += "\n\n" + (count > 0 ? Texts.Of("Draft_Useful", count) : Texts.Of(uses.Exists(u => u is TeamRoster.CardUse.PERHAPS or TeamRoster.CardUse.FILLS_IN) ? "Draft_Perhaps" : "Draft_NotUseful"));
        }
        CommonYesNoPopup.create(question, Recruit, null, true, false, "Draft_Recruit");
    }

    void Recruit()
    {
        if (isLeaving) return;
        isLeaving = true;
        KivNetAPI.Watch(() => isLeaving = false, () =>
        {
            KivNetAPI.GetPremiumDraftBuy(this, _draftId, _packCode, data =>
            {
                ScoutShow.Account(data);
                var gets = JsonUtils.GetList(data, "draftPlayerGets", g => new PlayerGet(JsonUtils.GetNode(g, "playerGet")));
                isLeaving = gets.Count > 0;
                if (isLeaving) ScoutShow.Present(gets, TellOver, oneByOne: true, pack: _premiumDraft?.listDraftPack.Find(p => p.packCode == _packCode)?.clientImgPath);
            }, UILobby.Instance.ProcessErrorPremiumDraft);
        });
    }

    // Who is recruited leaves the table, so it goes on in the department.
    static void TellOver() => CommonOKPopup.create(Texts.Of("Draft_Over"),
        () => UILobby.Instance.OpenOnOtherWay(UILobby.BackToMainOnly, () => LayerChangeHelper.Create<ScoutMainLayerChangeHelper>().ChangeLayer(null)), false);

    void OnClickHelp() => HelpPopup.create("CL_HelpDraftTap_001", false);

    void OnClickShowFirstPickPlayer()
    {
        if (deal.firstPickTeamPlayer is { } player) PremiumDraftFirstPickConfirmPopup.create(player);
    }

    protected override void GoBack()
    {
        if (status == STATUS.CARD_ALL_OPEN) base.GoBack(); else OnClickSkip();
    }
}
