namespace Game;

/// <summary>The final: first nobody, then two clubs and the vote for the winner, at last how it ended.</summary>
public sealed class TournamentFinalLayer : TournamentBracketLayer
{
    const ulong msUntilVotes = 60_000;

    [Node] KivSwitch m_switchType = null!;
    [Node] Label lbHint = null!;
    [Node] KivSpriteChanger m_sprChangerTmType = null!;
    [Node] TournamentFinalReady m_tmFinalReady = null!;
    [Node] TournamentFinalEnd m_tmFinalEnd = null!;

    protected override void Show()
    {
        var (away, home) = (Info.GetSlot(Info.startRoundNo, 1), Info.GetSlot(Info.startRoundNo, 2));
        bool isOver = Info.startRoundNo < Info.endRoundNo;
        m_switchType.SetCase(isOver ? "end" : away is null && home is null ? "empty" : "ready");
        lbHint.Id = Info.isUnwatched ? "Cup_WatchFirst" : "Contest_NoFinalistsHint";
        m_sprChangerTmType.SetSprite(Info.tm.Cup);
        if (isOver) m_tmFinalEnd.SetInfo(Info, away, home);
        else if (away is not null || home is not null) m_tmFinalReady.SetInfo(Info, away, home);
        long now = GameData.Instance.ServerTime;
        // others go on voting
        if (away is not null && home is not null && Info.tm.GetRoundNo(now) < Info.startRoundNo) AskAfter((ulong)now + msUntilVotes, () =>
        {
            if (Info.tm.GetStatus(GameData.Instance.ServerTime) < TmStatus.TM_STATUS_REWARD) KivNetAPI.GetTournamentRound(this, Final, SetInfo);
        });
    }

    void OnClickAwayPoll() => Vote(1);
    void OnClickHomePoll() => Vote(2);

    void Vote(int slotNo) => KivNetAPI.VoteTournamentWinner(this, slotNo, UILobby.Instance.ChangeTournamentView);

    void OnClickFinal() => KivNetAPI.GetTournamentFinal(this, UILobby.Instance.ShowTournamentGame);
}

/// <summary>Nobody has reached the final yet.</summary>
public sealed class TournamentFinalEmpty : Component;

/// <summary>Both finalists, with their votes; a touch leads to their clubs.</summary>
public abstract class TournamentFinalists : Component
{
    [Node] protected Label m_lbAwayPoll = null!, m_lbHomePoll = null!;
    [Node] Label m_lbAwayTeamName = null!, m_lbHomeTeamName = null!;
    [Node] KivLogoChanger m_logoChangerAway = null!, m_logoChangerHome = null!;
    [Node] Sprite m_sprVoteShare = null!;
    TmSlot? away, home;

    public virtual void SetInfo(TmRoundInfo info, TmSlot? away, TmSlot? home)
    {
        (this.away, this.home) = (away, home);
        int total = info.GetTotalPollCnt();
        Show(away, total, m_lbAwayTeamName, m_lbAwayPoll, m_logoChangerAway);
        Show(home, total, m_lbHomeTeamName, m_lbHomePoll, m_logoChangerHome);
        m_sprVoteShare.Fill = total == 0 ? .5f : (away?.pollCnt ?? 0) / (float)total;
    }

    static void Show(TmSlot? slot, int total, Label name, Label votes, KivLogoChanger logo)
    {
        name.Text = slot?.teamName ?? "";
        int count = slot?.pollCnt ?? 0;
        votes.Fill(KivUtils.ConvertComma(count), slot is null ? "0" : FormattableString.Invariant($"{(total == 0 ? 0 : count * 100f / total):F1}"));
        logo.Node.Active = slot is not null;
        if (slot is not null) logo.SetInfo(slot.badgeCode);
    }

    void OnClickAwayTeam() => Visit(away);
    void OnClickHomeTeam() => Visit(home);

    void Visit(TmSlot? slot) => TournamentBracketLayer.Visit(this, slot?.teamId ?? 0);
}

/// <summary>Before the final: who will win?</summary>
public sealed class TournamentFinalReady : TournamentFinalists
{
    [Node] KivButton m_btnAwayPoll = null!, m_btnHomePoll = null!;
    [Node] Label lbPollReward = null!;

    public override void SetInfo(TmRoundInfo info, TmSlot? away, TmSlot? home)
    {
        base.SetInfo(info, away, home);
        bool isGiven = away is { isVoted: true } || home is { isVoted: true };
        lbPollReward.Fill(info.pollReward);
        lbPollReward.Node.Active = info.isPollEnabled && info.pollReward != "";
        Show(m_btnAwayPoll, info, away, isGiven);
        Show(m_btnHomePoll, info, home, isGiven);
    }

    static void Show(KivButton vote, TmRoundInfo info, TmSlot? slot, bool isGiven)
    {
        vote.SetEnable(info.isPollEnabled && slot is not null, slot is null ? "Cup_NoFinalist" : isGiven ? "Cup_Voted" : "Cup_CheerOver");
        vote.Node.GetBelow<Label>()!.Id = slot is { isVoted: true } ? "Contest_YourVote" : "Contest_Vote";
    }
}

/// <summary>After the final: the runs, the champion's wreath, and the game to watch. A finalist who hasn't watched it is told nothing yet.</summary>
public sealed class TournamentFinalEnd : TournamentFinalists
{
    const float WithoutWreath = 1.44f;          // as large as before the final

    [Node] Node m_goAway = null!, m_goHome = null!, m_goAwayEmpty = null!, m_goHomeEmpty = null!, m_goBtnReplay = null!, m_goEnd = null!, m_goVersus = null!, m_goConfetti = null!, btnAwayTeam = null!, btnHomeTeam = null!;
    [Node] KivSpriteChanger m_sprChangerAwayTens = null!, m_sprChangerAwayUnits = null!, m_sprChangerHomeTens = null!, m_sprChangerHomeUnits = null!, m_sprChangerAwayResult = null!, m_sprChangerHomeResult = null!;

    public override void SetInfo(TmRoundInfo info, TmSlot? away, TmSlot? home)
    {
        base.SetInfo(info, away, home);
        Show(away, m_lbAwayPoll, m_goAway, m_goAwayEmpty, m_sprChangerAwayTens, m_sprChangerAwayUnits, m_sprChangerAwayResult);
        Show(home, m_lbHomePoll, m_goHome, m_goHomeEmpty, m_sprChangerHomeTens, m_sprChangerHomeUnits, m_sprChangerHomeResult);
        m_goBtnReplay.Active = away is not null && home is not null;
        bool isTold = !m_goBtnReplay.Active || IsTold(away!);
        (m_goEnd.Active, m_goConfetti.Active, m_goVersus.Active) = (isTold, isTold, !isTold);
        btnAwayTeam.LocalScale = btnHomeTeam.LocalScale = new(isTold ? 1 : WithoutWreath);
    }

    static bool IsTold(TmSlot slot) => slot.status is "WIN" or "LOSE";

    static void Show(TmSlot? slot, Label votes, Node there, Node empty, KivSpriteChanger tens, KivSpriteChanger units, KivSpriteChanger result)
    {
        if (slot is { isVoted: true }) votes.Text += $" · {Texts.Of("Contest_YourVote")}";
        (there.Active, empty.Active) = (slot is not null, slot is null);
        int runs = slot?.score ?? 0;
        tens.SetSprite($"{runs / 10 % 10}");
        units.SetSprite($"{runs % 10}");
        if (slot is not null) result.SetSprite(!IsTold(slot) ? null : slot.status == "WIN" ? "win" : "lose");
    }
}
