namespace Game;

/// <summary>The number pad for a bid.</summary>
public sealed class PostingCalculatorPopup : NumberPadPopup
{
    const int MAX_BID_AP = 99_999_999;

    [Node] Label m_lbAp = null!, m_lbName = null!, m_lbTopBid = null!;
    [Node] KivSwitch m_switchTopBid = null!;
    [Node] KivButton m_btnOk = null!;
    PsPlayer m_psPlayer = null!;
    PsBoard board = new(null);
    Action m_callback = () => { };
    string Lot => $"{m_psPlayer.player.name} ({CardTexts.Kind(m_psPlayer.player)})";
    int m_ap, topBid;
    bool isSending;

    public static PostingCalculatorPopup create(PsPlayer psPlayer, PsBoard board, Action callback)
    {
        var popup = Open<PostingCalculatorPopup>("postingCalculatorPopup", false);
        (popup.m_psPlayer, popup.board, popup.m_callback) = (psPlayer, board, callback);
        popup.m_lbName.Text = popup.Lot;
        popup.ShowTopBid(psPlayer);
        popup.Show(0);
        return popup;
    }

    /// <summary>The hall has heard how the bids stand, or that the hammer has fallen.</summary>
    internal void Follow(PsBoard board)
    {
        if (isSending) return;
        if (board.status == PsBoard.BIDDING && board.psPlayers.Find(p => p.psId == m_psPlayer.psId && p.slotNo == m_psPlayer.slotNo) is { } lot)
        {
            this.board = board;
            ShowTopBid(lot);
            Show(m_ap);
        }
        else Tell("Pop_Posting_Alert_001", false);
    }

    void ShowTopBid(PsPlayer lot)
    {
        topBid = lot.topWinnerBidAp;                // less would lose, and there is only one bid
        m_switchTopBid.SetCase(topBid > 0 ? "true" : "false");
        m_lbTopBid.Text = KivUtils.ConvertComma(lot.topWinnerBidAp);
    }

    void Show(long ap)
    {
        m_ap = (int)Math.Clamp(ap, 0, MAX_BID_AP);
        m_lbAp.Text = KivUtils.ConvertComma(m_ap);
        m_btnOk.SetEnable(m_ap > topBid, topBid > 0 ? "Auction_BidMore" : "Auction_BidFirst");
    }

    protected override void Enter(string key) => Show(key switch { "back" => m_ap / 10, "00" => m_ap * 100L, _ => m_ap * 10L + (key[0] - '0') });

    // Those whom the club may win before him need a place, too.
    bool HasPlace => m_psPlayer.isOwned || GameContext.Instance.GetRoster() is var roster && roster.players.Count + board.psPlayers.Count(p => p.isLeading && !p.isOwned) < roster.rosterLimit;

    void OnClickOk()
    {
        var text = Texts.Of("Pop_Alert_FA_003", Lot, KivUtils.ConvertComma(m_ap));
        if (!HasPlace) text += "\n" + Texts.Of("Auction_NoPlace");
        CommonYesNoPopup.create(text, Bid, null, true, true, "Auction_Bid");
    }

    void Bid()
    {
        if (GameContext.getAp() < m_ap)
        {
            Tell("Pop_Posting_Alert_003", true);
            return;
        }
        if (isSending) return;
        isSending = true;
        KivNetAPI.Watch(() => isSending = false, () =>
        {
            KivNetAPI.BidPosting(this, m_psPlayer.psId, m_psPlayer.psCat, m_psPlayer.slotNo, m_ap, data =>
            {
                GameContext.Instance.TakeTeam(data);
                CommonOKPopup.create(Texts.Of("Pop_Alert_FA_002", Lot, KivUtils.ConvertComma(JsonUtils.GetInt(data, "ap"))), () => m_callback(), false);
            }, ProcessError);
        });
    }

    bool ProcessError(string code, JsonNode? values)
    {
        switch (code)
        {
            case "DUPLICATE_BID": Tell("Pop_Alert_FA_001", false); return true;
            case "INVALID_PS_STATUS": Tell("Pop_Posting_Alert_001", false); return true;
            case "EXCEED_UPGRADE_LIMIT": Tell("Pop_Posting_Alert_002", false); return true;
            case "NOT_ENOUGH_AP": Tell("Pop_Posting_Alert_003", true); return true;
            case "OUTBID":
                m_callback();
                Tell("Auction_BidMore", true);
                return true;
            default: return false;
        }
    }

    void Tell(string id, bool isStaying)
    {
        var callback = m_callback;
        CommonOKPopup.create(Texts.Of(id), isStaying ? null : () => callback(), isStaying);
    }
}
