namespace Game;

/// <summary>The packs of the draft on a wheel.</summary>
public sealed class PremiumDraftPackSelectLayer : CommonLayer
{
    [Node] KivCoverPageScroll _coverPageScroll = null!;
    [Node] Node _goPremiumDraftPackSelectSlot = null!;
    [Node] KivSwitch _switchPremiumDraft = null!;
    [Node] DealsLeft _dealsLeft = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] Label _lbPrice = null!;
    [Node("screenTitle")] Label m_title = null!;
    [Node] PremiumDraftPackSelectSlotNavi _navi = null!;
    readonly List<PremiumDraftPackSelectSlot> slots = [];
    PremiumDraft _premiumDraft = null!;
    int current;

    DraftPack Pack => _premiumDraft.listDraftPack[current];
    int Free => PremiumDraftManager.GetRemainFreeRefreshCount(_premiumDraft.draft, _premiumDraft.teamDraft);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        _premiumDraft = new(data);
        m_title.Id = _premiumDraft.draft.title;
        _remainTimer.SetInfo(_premiumDraft.draft.endDate);
        AskAfter(_premiumDraft.draft.endDate, OnRewarded);
        var packs = _premiumDraft.listDraftPack;
        Rows.Fill(slots, _goPremiumDraftPackSelectSlot, _coverPageScroll.Node, packs, (slot, pack) => slot.SetInfo(pack, IsOpen(pack)));
        _dealsLeft.SetInfo(Free, _premiumDraft.itemInfo.refreshItemCnt);
        ShowPrice(hasFirstPick: false);
        _navi.SetInfo(packs.Count, packs.FindIndex(IsOpen));
        _switchPremiumDraft.SetCase(null);
        if (packs.Count == 0) return;
        _coverPageScroll.Init();
        _coverPageScroll.SetOnStopFun(OnCenter);
        int kept = GetPreTabType(false);
        _coverPageScroll.SetCenter(kept >= 0 && kept < packs.Count ? kept : Math.Max(0, packs.FindIndex(IsOpen)));
    }

    internal override void OnRewarded() => WhenFree(() => KivNetAPI.GetPremiumDraftLobby(this, SetInfo, UILobby.Instance.ProcessErrorPremiumDraft));

    bool IsOpen(DraftPack pack) => PremiumDraftManager.IsDraftPackOpened(_premiumDraft.teamDraft, pack.packCode);

    void OnCenter(Node slot, int index)
    {
        current = index;
        _switchPremiumDraft.SetCase(IsOpen(Pack) ? "PREVRESULT" : "OPEN");
        ShowPrice(IsOpen(Pack) && _premiumDraft.teamDraft!.hasFirstPick);
        _navi.SetCursor(index);
        SetTabTypeForParam(() => current);
        CommonUpdateJob();
    }

    void ShowPrice(bool hasFirstPick)
    {
        _lbPrice.Id = PremiumDraftManager.PriceText(hasFirstPick);
        _lbPrice.Fill(KivUtils.ConvertComma(_premiumDraft.draft.price));
    }

    void OnClickDraftPackOpen() => PremiumDraftManager.AskForDeal("Draft_Open", Free, _premiumDraft.itemInfo.refreshItemCnt, _premiumDraft.teamDraft is not null, _premiumDraft.teamDraft is { hasFirstPick: true }, () =>
    {
        Leave(isOpened: false);
        KivNetAPI.GetPremiumDraftOpen(this, Pack.draftId, Pack.packCode, UILobby.Instance.ProcessPremiumDraftCardSelectLayer, UILobby.Instance.ProcessErrorPremiumDraft);
    });

    void OnClickDraftPackPreviousResult()
    {
        Leave(isOpened: true);
        KivNetAPI.GetPremiumDraftPrevResult(this, Pack.draftId, Pack.packCode, UILobby.Instance.ProcessPremiumDraftCardSelectLayer, UILobby.Instance.ProcessErrorPremiumDraft);
    }

    void Leave(bool isOpened) => (PremiumDraftCardSelectLayer._premiumDraft, PremiumDraftCardSelectLayer._bDraftPackOpened) = (_premiumDraft, isOpened);

    void OnClickHelp() => HelpPopup.create("CL_HelpDraftTap_001", false);
}
