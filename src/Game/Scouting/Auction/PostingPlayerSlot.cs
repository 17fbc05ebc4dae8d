namespace Game;

/// <summary>A lot: the card in its light, and the board with the bids.</summary>
public sealed class PostingPlayerSlot : Component
{
    [Node("refBigPlayerCard")] KivRefPrefab m_cardPlace = null!;
    [Node] Node m_goOwned = null!, m_goWish = null!, m_btnBidding = null!, m_btnRecruit = null!, m_btnReturn = null!;
    [Node] KivSwitch m_switchStatus = null!, m_switchTopBid = null!, m_switchMyStatusBidding = null!, m_switchLead = null!, m_switchExistWinner = null!, m_switchMyStatusFinished = null!;
    [Node] Label m_lbTopBid = null!, m_lbBidCnt = null!, m_lbMyBid = null!, m_lbMyBidFinished = null!, m_lbWinnerName = null!, m_lbWinnerBid = null!;
    [Node] KivLogoChanger m_sprWinnerBadge = null!;
    PlayerCardBig m_card = null!;
    PsPlayer m_psPlayer = null!;
    PostingLayer layer = null!;
    bool isSending;

    protected override void OnCreate() => m_cardPlace.OnCreate += card => m_card = card.Get<PlayerCardBig>()!;

    public void SetInfo(PsPlayer lot, string status, PostingLayer layer)
    {
        if (m_psPlayer is null || m_psPlayer.player.playerId != lot.player.playerId) m_card.SetInfo(new(lot.player, CardMode.All, 0, false, false));
        (m_psPlayer, this.layer) = (lot, layer);
        (m_goOwned.Active, m_goWish.Active) = (lot.isOwned, lot.isWish);
        m_switchStatus.SetCase(status switch { PsBoard.BIDDING => PsBoard.BIDDING, PsBoard.CLOSED => null, _ => PsBoard.FINISHED });
        if (status == PsBoard.BIDDING) ShowBids(lot);
        else if (status == PsBoard.CLOSED) SetButton(null, false, "");
        else ShowResult(lot);
    }

    void ShowBids(PsPlayer lot)
    {
        m_switchTopBid.SetCase(lot.topWinnerBidAp > 0 ? "true" : "false");
        m_lbTopBid.Text = KivUtils.ConvertComma(lot.topWinnerBidAp);
        m_lbBidCnt.Fill(lot.bidCnt);
        m_switchMyStatusBidding.SetCase(lot.myStatus == PsBoard.BIDDING ? PsBoard.BIDDING : PsBoard.NONE);
        m_lbMyBid.Text = KivUtils.ConvertComma(lot.myBidAp);
        m_switchLead.SetCase(lot.isLeading ? "true" : lot.myBidAp == lot.topWinnerBidAp ? "same" : "false");
        SetButton(m_btnBidding, lot.myStatus == PsBoard.NONE, "Auction_Once");
    }

    void ShowResult(PsPlayer lot)
    {
        m_switchExistWinner.SetCase(lot.existWinner ? "true" : "false");
        m_sprWinnerBadge.SetInfo(lot.winnerBadgeCode);
        (m_lbWinnerName.Text, m_lbWinnerBid.Text) = (lot.winnerTeamName, KivUtils.ConvertComma(lot.winnerBidAp));
        m_lbMyBidFinished.Text = KivUtils.ConvertComma(lot.myBidAp);
        bool isOpen = lot.myStatus == PsBoard.BIDDING;
        m_switchMyStatusFinished.SetCase(lot.myStatus == PsBoard.NONE ? PsBoard.NONE : isOpen && !lot.isSuccess && lot.myBidAp == lot.winnerBidAp ? "SUBORDINATED" : PsBoard.BIDDING);
        m_btnRecruit.GetBelow<Label>()!.Id = isOpen ? "Auction_Recruit" : "Auction_Recruited";
        m_btnReturn.GetBelow<Label>()!.Id = isOpen ? "Auction_Return" : "Auction_Returned";
        SetButton(lot.myStatus == PsBoard.NONE ? m_btnBidding : lot.isSuccess || lot.myStatus == PsBoard.SUCCESS ? m_btnRecruit : m_btnReturn, isOpen, "Pop_Posting_Alert_001");
    }

    void SetButton(Node? shown, bool isEnabled, string whyNot)
    {
        foreach (var button in new[] { m_btnBidding, m_btnRecruit, m_btnReturn }) button.Active = button == shown;
        if (shown != null) shown.Get<KivButton>()!.SetEnable(isEnabled, whyNot);
    }

    void OnClickSlot() => BigPlayerCardPopup.create(new(m_psPlayer.player, CardMode.All, 0, true, true), null, null, false, false);

    void OnClickBid() => layer.Bid(m_psPlayer);

    void OnClickRecruit() => Proceed();
    void OnClickReturn() => Proceed();

    void Proceed()
    {
        if (isSending) return;
        isSending = true;
        KivNetAPI.Watch(() => isSending = false, () => KivNetAPI.ProceedPosting(this, ProcessProceed, ProcessError, m_psPlayer.psId, m_psPlayer.psCat, m_psPlayer.slotNo));
    }

    void ProcessProceed(JsonNode data)
    {
        isSending = false;
        GameContext.Instance.TakeTeam(data);
        GameContext.Instance.TakeRoster(data);
        layer.Fetch();
        var result = JsonUtils.GetNode(data, "result");
        if (JsonUtils.GetNode(result, "playerGet") is { } got)
        {
            NativeManager.Instance.IncrementAchievements(Achievements.Players);
            ScoutShow.PresentSigned([new(got)], End);
        }
        else if (JsonUtils.GetString(result, "status") == PsBoard.FAILED) CommonOKPopup.create(Texts.Of("Pop_Posting_Alert_004"), End, false);

        void End() => CompleteAchvPopup.Announce(CompleteAchv.Of(data), null);
    }

    bool ProcessError(string code, JsonNode? values)
    {
        if (code == "EXCEED_ROSTER_LIMIT")
        {
            CommonOKPopup.create(KivUtils.NoRoomText + "\n" + Texts.Of("Auction_Waits"), null, false);
            return true;
        }
        var id = code switch
        {
            "DUPLICATE_BID" => "Pop_Alert_FA_001", "INVALID_PS_STATUS" => "Pop_Posting_Alert_001", "EXCEED_UPGRADE_LIMIT" => "Pop_Posting_Alert_002", "NOT_ENOUGH_AP" => "Pop_Posting_Alert_003", _ => null,
        };
        if (id is null) return false;
        CommonOKPopup.create(Texts.Of(id), null, false);
        layer.Fetch();
        return true;
    }
}
