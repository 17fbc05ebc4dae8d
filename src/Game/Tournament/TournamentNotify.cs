using static Game.TmStatus;

namespace Game;

/// <summary>What goes on in the tournament, and for how long. When that is over the screen follows by itself.</summary>
public sealed class TournamentNotify : Component
{
    const int Wait = 0, Apply = 1, Playing = 2, FinalOver = 3, SemiFinalOver = 4, RoundOver = 5, Over = 6, Hour = 3600;

    [Node] KivLabelChangerParser m_lbChangerMent = null!;
    [Node] Label m_lbRemainTime = null!;
    KivLabelChangerParser? m_ChangerParserState;
    Tournament m_tm = new();
    TmStatus m_status;
    int m_roundNo, shownSeconds = -1;
    bool isApply, isLobby;

    /// <summary>The screen offers a vote that ends with the break.</summary>
    public bool IsVoteOpen;
    /// <summary>The entrance leads to the bracket, also when the final is near or over.</summary>
    public bool IsBracketFirst;
    /// <summary>A round has begun without news from the server.</summary>
    public Action RoundBegun = static () => { };

    /// <summary>What the player looks at, unless it is what the server shows first.</summary>
    public string? ShownRound;

    /// <summary>The text of the entrance's button; it follows what goes on.</summary>
    public void SetStateChangerParser(KivLabelChangerParser state) => m_ChangerParserState = state;

    public void SetInfo(Tournament tm, bool isApply, bool isLobby)
    {
        (m_tm, this.isApply, this.isLobby) = (tm, isApply, isLobby);
        Refresh();
        if (Enabled) SetRemainTime();
    }

    void Refresh()
    {
        long now = GameData.Instance.ServerTime;
        (m_status, m_roundNo) = (m_tm.GetStatus(now), m_tm.GetRoundNo(now));
        int left = m_tm.maxRoundNo - m_roundNo;
        var (message, state) = m_status switch
        {
            TM_STATUS_FIRST_APPLY_WAIT => (Wait, 0),
            TM_STATUS_SECOND_APPLY_WAIT => (Wait, isApply ? 6 : 0),
            TM_STATUS_FIRST_APPLY or TM_STATUS_SECOND_APPLY => (Apply, isApply ? 6 : 1),
            TM_STATUS_PLAYING => (Playing, 3),
            TM_STATUS_ROUND_END when left == 0 => (FinalOver, IsBracketFirst ? 3 : 9),
            TM_STATUS_ROUND_END when left == 1 => (SemiFinalOver, IsBracketFirst ? 3 : 4),
            TM_STATUS_ROUND_END => (RoundOver, 3),
            _ => (Over, isApply ? 7 : 5),
        };
        if (message == RoundOver) m_lbChangerMent.SetLabel(message, m_tm.GetMaxSlotNo(m_roundNo + 1).ToString());
        else m_lbChangerMent.SetLabel(message);
        if (m_ChangerParserState != null) m_ChangerParserState.SetLabel(state);
        m_lbRemainTime.Node.Active = message != Over;
        Enabled = message != Over || isLobby && m_status == TM_STATUS_REWARD;           // the entrance waits for the next tournament
    }

    long EndTime => m_status switch
    {
        TM_STATUS_FIRST_APPLY_WAIT => m_tm.totalStartDate,
        TM_STATUS_FIRST_APPLY => m_tm.totalStartDate + m_tm.firstApplyPeriod * 1000L,
        TM_STATUS_SECOND_APPLY_WAIT => m_tm.baseDate - m_tm.secondApplyTime * 1000L,
        TM_STATUS_SECOND_APPLY => m_tm.baseDate,
        TM_STATUS_REWARD => m_tm.totalEndDate,
        TM_STATUS_PLAYING => m_tm.baseDate + ((m_roundNo - 1L) * m_tm.roundPeriod + m_tm.playingPeriod) * 1000,
        _ => m_tm.baseDate + (long)m_roundNo * m_tm.roundPeriod * 1000,
    };

    protected override void OnUpdate() => SetRemainTime();

    void SetRemainTime()
    {
        int left = (int)Math.Max(0, (EndTime - GameData.Instance.ServerTime + 999) / 1000);
        if (left != shownSeconds) m_lbRemainTime.Text = left < Hour ? $"{left / 60}:{left % 60:00}" : $"{left / Hour}:{left / 60 % 60:00}:{left % 60:00}";
        if ((shownSeconds = left) > 0) return;
        Enabled = false;
        // The next round's games begin without news from the server; everything else has changed there, also the bracket with the draw or while the machine slept.
        long now = GameData.Instance.ServerTime;
        bool isNext = isLobby || m_status == TM_STATUS_ROUND_END && m_tm.GetRoundNo(now) == m_roundNo + 1;
        if (m_tm.GetStatus(now) == TM_STATUS_PLAYING && isNext && !IsVoteOpen)
        {
            Refresh();
            RoundBegun();
        }
        else Node.GetAbove<CommonLayer>()!.WhenFree(Fetch);
    }

    void Fetch()
    {
        var status = m_tm.GetStatus(GameData.Instance.ServerTime);
        if (isLobby) KivNetAPI.GetTournamentApply(this, UILobby.Instance.ChangeTournamentView);
        else if (ShownRound is { } round && status < TM_STATUS_REWARD) KivNetAPI.GetTournamentRound(this, round, UILobby.Instance.ChangeTournamentView);
        else KivNetAPI.GetTournament(this, next =>
        {
            UILobby.Instance.ChangeTournamentView(next);
            if (status == TM_STATUS_FINISHED && m_tm.applied) ToastPopupManager.Instance.create(Texts.Of("Packs_RewardInPost"));         // the next one has opened meanwhile
        });
    }
}
