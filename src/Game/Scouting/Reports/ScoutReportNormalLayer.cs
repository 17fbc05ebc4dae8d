namespace Game;

/// <summary>The scouting report: new names every few hours, or for a ticket.</summary>
public sealed class ScoutReportNormalLayer : ScoutReportLayer
{
    static readonly string[] cases = ["none", "free", "special", "70over", "75over"], names = ["", "Report_Ticket", "Report_TicketSpecial", "Report_Ticket70", "Report_Ticket75"];

    [Node] KivSwitch m_switchTicket = null!;
    [Node] List<Label> m_lbTicketCnt = [];
    [Node] KivButton m_btnOption = null!, m_btnTicketNormal = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    NormalScoutingReport report = null!;
    NormalSrOption option = new();

    protected override CommonScoutingReport Read(JsonNode? data) => new NormalScoutingReport(data);

    protected override void ShowReport(JsonNode? data, bool isSpecial = false)
    {
        report = new(data);
        ShowTicket();
        if ((long)report.nextRefreshTime > GameData.Instance.ServerTime) m_remainTimer.SetInfo(report.nextRefreshTime, () => WhenFree(Fetch));
        else ShowExpired();
        if (PushManager.Instance is var push && push != null) push.registerScoutReportPush(report.nextRefreshTime);
        NoticeBell.Instance.Forget(PushManager.LOCAL_PUSH_SR_ID);
        base.ShowReport(data, isSpecial);
    }

    void ShowTicket()
    {
        int ticket = option.TicketFor(report);
        m_switchTicket.SetCase(cases[ticket]);
        foreach (var label in m_lbTicketCnt) label.Text = $"× {report.tickets[ticket]}";
        m_btnOption.SetEnable(ticket > 0, "Report_TicketsFrom");
        m_btnTicketNormal.SetEnable(ticket > 0, "Report_TicketsFrom");
    }

    protected override void ShowExpired()
    {
        m_remainTimer.IsRunning = false;
        m_remainTimer.LabelRemainTime.Text = "00 : 00";
    }

    protected override void Fetch() => KivNetAPI.GetNormalScoutingReport(this, data => ShowReport(data));
    protected override void Extend(KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ExtendNormalScoutingReport(this, success, error);
    protected override void Sign(int slotNo, bool isAll, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) =>
        KivNetAPI.ContractNormalScoutingReport(this, success, error, slotNo, isAll ? "auto" : "");

    // ---- another report

    void OnClickTicketNormal()
    {
        int ticket = option.TicketFor(report);
        if (IsBusy || ticket == 0) return;
        SoundPlayer.Instance.Play(ticket > 1 ? SoundPlayer.SOUND_TACTIC : SoundPlayer.SOUND_PURCHASE);
        if (ticket > 1) VibrationPlayer.Instance.PlayVibration(0);
        AskToReplace(() => Refresh(ticket), $"{Texts.Of(names[ticket])} × 1\n{Texts.Of("Report_WaitsAnew")}\n");
    }

    void Refresh(int ticket) => KivNetAPI.RefreshNormalScoutingReport(this, data => ShowRefreshed(data, isSpecial: ticket > 1), ProcessError, option);

    void OnClickOption()
    {
        if (!IsBusy) NormalSrOptionPopup.create(report, option, chosen =>
        {
            option.ticketNo = chosen;
            option.save();
            ShowTicket();
        });
    }

    void OnRecentSrPlayerBtnClick() => KivNetAPI.GetRecentSrPlayer(this, ScoutRecentPopup.create);
}
