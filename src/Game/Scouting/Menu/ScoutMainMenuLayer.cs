namespace Game;

/// <summary>The offers of the scouting department: those that are open on a wheel, reports, auction and trade beside it.</summary>
public sealed class ScoutMainMenuLayer : ScoutWaysLayer
{
    [Node("coverPageScroll")] KivCoverPageScroll _coeverPageScroll = null!;
    [Node] Node _goSubPanelTotal = null!, _goSteps = null!;
    [Node] ScoutMainNormalScoutSlot _slotNormal = null!;
    [Node] ScoutSlotSpecial _slotSpecial = null!;
    [Node] ScoutMainFASlot _slotPosting = null!;
    [Node] TradePlayerCount _slotTrade = null!;
    readonly List<ScoutSlotTotal> banners = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var info = new ScoutMainInfoBackup(data);
        scoutMainInfo = info;
        _slotNormal.SetInfo(info, info.normalRefreshRatio);
        _slotSpecial.SetInfo(info);
        _slotPosting.SetInfo(info);
        _slotTrade.SetInfo(info.playerCnt, info.maxPlayerCnt);
        var open = info.slotInfos.FindAll(i => i.isOpen);
        for (int i = 0; i < open.Count; i++) open[i].myCur = i;
        // Asked again, and back from an offer, the wheel stands where the player has turned it.
        int left = GetPreTabType(true);
        int front = banners.Count == open.Count ? _coeverPageScroll.NowCur() : left >= 0 && left < open.Count ? left : Math.Max(0, open.FindIndex(o => o.isFree));
        Rows.Fill(banners, _goSubPanelTotal, _coeverPageScroll.Node, open, (banner, offer) => banner.SetInfo(offer, this));
        _goSteps.Active = open.Count > 1;
        _coeverPageScroll.Init();
        _coeverPageScroll.SetCenter(front);
        SetTabTypeForParam(_coeverPageScroll.NowCur);
        SetUpdateJob();
    }

    /// <summary>The offer in front opens; another one comes a step nearer.</summary>
    internal void OnClickOffer(ScoutSlotInfo offer)
    {
        int front = _coeverPageScroll.NowCur();
        if (offer.myCur == front)
            switch (offer.type)
            {
                case ScoutSlotInfo.Draft: OnClickDraft(); break;
                case ScoutSlotInfo.Classic: OnClickClassic(); break;
                default: OnClickLive(); break;
            }
        else
        {
            Stage.Current.Touch.Renew();            // a double click doesn't turn past it
            _coeverPageScroll.Turn(_coeverPageScroll.GetChildList()[offer.myCur].Position.X < _coeverPageScroll.NowTrans().Position.X ? 1 : -1);
        }
    }
}
