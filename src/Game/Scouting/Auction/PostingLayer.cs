namespace Game;

/// <summary>The auction hall: the players of the day, the bids, and what became of yesterday's.</summary>
public sealed class PostingLayer : CommonLayer
{
    const int LooksEvery = 30;                  // seconds

    [Node] Node m_goPostingPlayerSlot = null!, m_goPostingPlayerEmpty = null!, m_goClosed = null!;
    [Node] KivLabelChangerParser m_labelChangerHd = null!;
    [Node] KivSwitch m_switchTime = null!;
    [Node] Label m_lbTimeBidding = null!, m_lbTimePrev = null!;
    PsBoard m_pPsBoard = new(null);
    readonly List<PostingPlayerSlot> slots = [];
    PostingCalculatorPopup? pad;
    ulong end;
    int shownSeconds = -1, looksLeft;
    bool isFetching;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Show(data);
    }

    void Show(JsonNode data)
    {
        m_pPsBoard = new(data);
        (end, isFetching, shownSeconds) = (KivUtils.TimeToAsk(m_pPsBoard.endTime), false, -1);
        bool isBidding = m_pPsBoard.status == PsBoard.BIDDING, hasTime = isBidding || m_pPsBoard.status == PsBoard.FINISHED;
        m_goClosed.Active = m_pPsBoard.status == PsBoard.CLOSED;
        m_labelChangerHd.Node.Active = hasTime;
        m_switchTime.SetCase(hasTime ? m_pPsBoard.status : null);
        m_labelChangerHd.SetLabel(isBidding ? 0 : 1);
        // The same players keep their slots, so that a bid changes only what it changes.
        var players = m_pPsBoard.psPlayers;
        if (slots.Count != players.Count) Build(players.Count);
        for (int i = 0; i < players.Count; i++) slots[i].SetInfo(players[i], m_pPsBoard.status, this);
        if (pad != null) pad.Follow(m_pPsBoard);
    }

    void Build(int count)
    {
        foreach (var old in m_goPostingPlayerSlot.Parent!.Children.Where(c => c.Active)) old.Destroy();
        slots.Clear();
        for (int i = 0; i < count; i++) slots.Add(Rows.Add<PostingPlayerSlot>(m_goPostingPlayerSlot));
        if (count % 2 == 1) Rows.Add(m_goPostingPlayerEmpty);
    }

    protected override void OnUpdate()
    {
        if (m_pPsBoard.status is not (PsBoard.BIDDING or PsBoard.FINISHED) || isFetching) return;
        int left = (int)Math.Max(0, ((long)end - GameData.Instance.ServerTime + 999) / 1000);
        if (left == shownSeconds) return;
        shownSeconds = left;
        m_lbTimeBidding.Text = m_lbTimePrev.Text = $"{left / 3600:00}:{left / 60 % 60:00}:{left % 60:00}";
        bool hasBids = m_pPsBoard.status == PsBoard.BIDDING && left / LooksEvery < looksLeft;       // the others may have bid meanwhile
        looksLeft = left / LooksEvery;
        if (left == 0) Fetch();
        else if (hasBids) Look().Forget(this);
    }

    // How the bids stand meanwhile. The next look comes soon, so nobody is disturbed when the answer is lost.
    async Task Look()
    {
        const string Board = "/postings";
        isFetching = true;
        try
        {
            if (KivNet.Response.Read(Board, await KivNet.Query(Board, null, KivNet.HttpMethod.HttpMethodGet)) is { resultCode: "SUCCESS", data: { } data } && this != null) Show(data);
        }
        catch (RequestFailedException e)
        {
            Stage.Log(e.Message);
        }
        finally
        {
            isFetching = false;
        }
    }

    /// <summary>Asks how the bids stand. One answer at a time is enough.</summary>
    internal void Fetch()
    {
        if (isFetching) return;
        isFetching = true;
        KivNetAPI.Repeat(this, () => KivNetAPI.Watch(() => isFetching = false, () => KivNetAPI.GetPosting(this, Show)));
    }

    internal override void OnRewarded() => Fetch();

    internal void Bid(PsPlayer player) => pad = PostingCalculatorPopup.create(player, m_pPsBoard, Fetch);

    void OnClickBidList() => KivNetAPI.GetPostingHistory(this, PostingHistoryPopup.create);

    void OnClickHelp() => HelpPopup.create("CL_HelpFATap_001", false);
}
