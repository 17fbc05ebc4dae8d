namespace Game;

/// <summary>The champion, how far the own club came, and what that brings.</summary>
public sealed class TournamentResultLayer : CommonLayer
{
    const int Champion = 0, RunnerUp = 1, Eliminated = 2, RecordSize = 46;

    [Node] TournamentNotify m_tmNotify = null!;
    [Node] Node m_goChamp = null!, m_goBtnReward = null!;
    [Node] KivLogoChanger m_logoChangerChamp = null!, m_logoChangerMyTeam = null!;
    [Node] Label m_lbChampTeamName = null!, m_lbChampInfo = null!, m_lbMyTeamName = null!, m_lbRecord = null!, m_lbRecordText = null!;
    [Node] KivButton btnExpect = null!;
    [Node] BoxCollider btnChampTeam = null!;
    [Node] KivSwitch m_switchMyTeam = null!;
    [Node] KivLabelChangerParser m_lbChangerRecord = null!;
    [Node] KivSpriteChanger m_sprChangerTmType = null!;
    TmResultInfo m_tmResultInfo = null!;

    public override void SetInfo(JsonNode data)
    {
        var info = m_tmResultInfo = new(JsonUtils.GetNode(data, "info"));
        m_tmNotify.SetInfo(info.tm, false, false);
        // The next one opens by itself.
        if (info.tm.GetStatus(GameData.Instance.ServerTime) == TmStatus.TM_STATUS_REWARD)
            AskAfter((ulong)info.tm.totalEndDate, () => KivNetAPI.GetTournament(this, next =>
            {
                UILobby.Instance.ChangeTournamentView(next);
                if (info.isRewardReceivable || info.isPollRewardReceivable) ToastPopupManager.Instance.create(Texts.Of("Packs_RewardInPost"));
            }));
        m_goBtnReward.Active = info.isRewardReceivable;
        m_goChamp.Active = info.isWinnerExist;
        if (info.isWinnerExist)
        {
            m_logoChangerChamp.SetInfo(info.winnerBadgeCode);
            m_lbChampTeamName.Text = info.winnerTeamName;
            m_lbChampInfo.Fill(info.tm.year, info.tm.no);
            btnExpect.SetEnable(info.isPollRewardReceivable, "Contest_NoVoteReward");
            btnChampTeam.Enabled = !GameContext.Instance.IsMyTeam(info.winnerTeamId);           // the own club has no page of another
        }
        m_switchMyTeam.SetCase(info.isApplied ? "enter" : "none");
        if (!info.isApplied) return;
        m_logoChangerMyTeam.SetInfo(info.myBadgeCode);
        m_lbMyTeamName.Text = info.myTeamName;
        int missed = info.tm.maxRoundNo + 1 - info.myLastRoundNo;
        m_lbChangerRecord.SetLabel(missed switch { 0 => Champion, 1 => RunnerUp, _ => Eliminated });
        if (missed <= RunnerUp) (m_lbRecordText.Style, m_lbRecordText.Size) = ("contest_record", RecordSize);        // it stands alone
        m_sprChangerTmType.SetSprite(missed == Champion ? info.tm.Cup : null);
        if (missed == Champion && info.isRewardReceivable) SoundPlayer.Instance.Play(SoundPlayer.SOUND_VICTORY);
        m_lbRecord.Node.Active = missed > RunnerUp;
        m_lbRecord.Fill(info.tm.GetMaxSlotNo(info.myLastRoundNo));
    }

    void OnClickGetReward() => KivNetAPI.ReceiveTournamentReward(this, processReward, processError);

    void OnClickVoteReward() => KivNetAPI.ReceiveTournamentPollReward(this, processReward, processError);

    void processReward(JsonNode data) => CommonRecvRewardPopup.create("TOURNAMENT", data, () => CompleteAchvPopup.Announce(CompleteAchv.Of(data), () => KivNetAPI.Repeat(this, Proceed)));

    void Proceed() => KivNetAPI.GetTournament(this, UILobby.Instance.processTournament, processError);

    internal override void OnRefused() => KivNetAPI.Repeat(this, Proceed);

    bool processError(string code, JsonNode? errorParams)
    {
        if (code == "CANNOT_ACQUIRE_LOCK") UIAlertPopup.create("cannotRecvRewardPopup", null, false);
        else if (code == "NOT_EXIST_TOURNAMENT") UILobby.Instance.ReturnToMain();
        // What was left when the next tournament opened has come by post.
        else if (code == "CANNOT_RECV_REWARD" && m_tmResultInfo.tm.GetStatus(GameData.Instance.ServerTime) == TmStatus.TM_STATUS_FINISHED) CommonOKPopup.create(Texts.Of("Packs_RewardInPost"), OnRefused, false);
        else return YearSelectPopup.Answers(code, years => KivNetAPI.ReceiveTournamentReward(this, processReward, processError, years));
        return true;
    }

    void OnClickChampTeam() => TournamentBracketLayer.Visit(this, m_tmResultInfo.winnerTeamId);
}
