namespace Game;

/// <summary>What the screens of the clans' league share: the line-up to hand in, and the ways on.</summary>
public abstract class ClanMatchCommonLayer : CommonLayer
{
    const string SUBMIT_STATUS_UNSUBMITTED = "UNSUBMITTED", SUBMIT_STATUS_INVALID = "INVALID";

    [Node(Optional = true)] protected ClanChatController? m_chatController;
    [Node] Node goGrown = null!;
    ulong end;
    bool isOver = true, isUnsubmitted;

    protected bool submittable { get; private set; }

    public override void SetInfo(JsonNode data)
    {
        StatusBar.Return();                                     // an attack may have ended before its game
        ShowGrown(data);
        if (JsonUtils.GetNode(data, "submitInfo") is not { } info) return;
        submittable = JsonUtils.GetBool(info, "submittable");
        if (!submittable) return;
        var status = JsonUtils.GetString(info, "submitStatus");
        isUnsubmitted = status == SUBMIT_STATUS_UNSUBMITTED;
        if (isUnsubmitted) KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_NOT_EXIST_CVC_ROSTER, null, false);
        else if (status == SUBMIT_STATUS_INVALID) KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_INVALID_CVC_POSITION, null, false);
    }

    /// <summary>Whether today's team has become much stronger than the one that defends.</summary>
    protected void ShowGrown(JsonNode? data) => goGrown.Active = JsonUtils.GetBool(JsonUtils.GetNode(data, "submitInfo"), "grown");

    // ---- the league's clock

    /// <summary>Counts to the end of the phase; then the next one opens.</summary>
    protected void Begin(CvCHeaderInfo header) => (end, isOver) = (KivUtils.TimeToAsk(header.endDate), false);

    protected abstract void ShowTime(ulong end);

    protected override void OnUpdate()
    {
        if (isOver) return;
        ShowTime(end);
        if (!KivUtils.IsEndRemainTime(end)) return;
        isOver = true;
        WhenFree(Renew);
    }

    /// <summary>Nobody is interrupted while he talks.</summary>
    protected internal override bool IsBusy => m_chatController != null && m_chatController.CurrentClanChatMenuState == ClanChatController.ClanChatMenuState.Open;

    /// <summary>The phase is over.</summary>
    protected virtual void Renew() => OpenAnew();

    /// <summary>Whatever the league is at now opens in its place.</summary>
    protected void OpenAnew() => UILobby.Instance.OpenOnOtherWay(() => LayerBackHelper.Instance.RemoveAllAnyCase(GetCurrLayerType()),
        () => KivNetAPI.GetCvC(this, UILobby.Instance.processCvC, UILobby.Instance.ProcessClanError));

    internal override void OnRefused() => WhenFree(OpenAnew);          // what he has typed to the clan stays

    public override void OnClickBack()
    {
        if (m_chatController == null || !m_chatController.Close()) base.OnClickBack();
    }

    // ---- buttons

    void OnClickApplyRoster()
    {
        // The first one defends at once.
        ClanCommonConfirm.create("clanApplyRosterConfirm", "", () => KivNetAPI.ApplyCvCRoster(this, ProcessApplyRoster, UILobby.Instance.ProcessClanError), isUnsubmitted ? "Clan_SubmitFirstAsk" : null);
    }

    void ProcessApplyRoster(JsonNode data)
    {
        isUnsubmitted = goGrown.Active = false;
        CommonOKPopup.create(Texts.Of("CL_clanApplyRosterConfirm_new_002"), null, false);
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CVC_ROSTER_SUBMIT));
    }

    void OnClickViewRoster()
    {
        if (submittable) KivNetAPI.GetCvCRoster(this, Leaving(UILobby.Instance.MoveOtherRoster), UILobby.Instance.ProcessClanError);
        else CommonOKPopup.create(Texts.Of("CL_Common_ClanPopup_045"), null, false);
    }

    void OnClickResultSummary() => Leave(UILobby.Instance.GotoCVCResultSummaryLayer);

    void OnClickRanking() => KivNetAPI.GetCvCLeaderboard(this, Leaving(UILobby.Instance.processCvCLeaderboard), UILobby.Instance.ProcessClanError);

    void OnClickCVCHelp() => HelpPopup.create("CL_HelpClan_004", false);
}
