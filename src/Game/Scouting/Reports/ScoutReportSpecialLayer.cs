namespace Game;

/// <summary>The special report: rarer players, and the club says where to look.</summary>
public sealed class ScoutReportSpecialLayer : ScoutReportLayer
{
    [Node] KivToggleButton m_toggleFielder = null!, m_togglePitcher = null!, m_toggleAl = null!, m_toggleNl = null!, m_toggleCost = null!;
    [Node] KivSwitch m_switchFree = null!;
    [Node] Label m_lbFreeTicketCnt = null!, m_lbCash = null!, m_lbBeforeCash = null!, m_lbMileage = null!;
    [Node] Node m_goPrice = null!, m_goSale = null!;
    [Node] Sprite m_mileageBar = null!;
    [Node] KivButton m_btnMileage = null!;
    [Node] KivRemainTimer m_remainTimer = null!;
    SpecialScoutingReport report = null!;
    readonly SpecialSrOption option = SpecialSrOption.Last();

    protected override CommonScoutingReport Read(JsonNode? data) => new SpecialScoutingReport(data);

    protected override void ShowReport(JsonNode? data, bool isSpecial = false)
    {
        report = new(data);
        ShowOption();
        m_switchFree.SetCase(report.freeTicketCnt > 0 ? "free" : "cash");
        m_lbFreeTicketCnt.Fill(report.freeTicketCnt);
        if ((long)report.nextFreeRefillTime > GameData.Instance.ServerTime) m_remainTimer.SetInfo(report.nextFreeRefillTime, () => WhenFree(Fetch));
        var mileage = report.mileageInfo;
        m_lbMileage.Text = $"{KivUtils.ConvertComma(mileage.mileage)} / {KivUtils.ConvertComma(mileage.goalMileage)}";
        m_mileageBar.Fill = mileage.Share;
        m_btnMileage.SetEnable(mileage.CanReceive, "Report_MileageText");
        base.ShowReport(data, isSpecial);
        AskAfter(KivUtils.Tomorrow, Fetch);             // sales last a day
    }

    void ShowOption()
    {
        m_toggleFielder.SetState(option.fielder == 1);
        m_togglePitcher.SetState(option.pitcher == 1);
        m_toggleAl.SetState(option.al == 1);
        m_toggleNl.SetState(option.nl == 1);
        m_toggleCost.SetState(option.cost == 1);
        m_goPrice.Active = report.freeTicketCnt == 0;
        m_goSale.Active = report.isSale;
        m_lbBeforeCash.Text = KivUtils.ConvertComma(report.getRefreshCash(option, false));
        m_lbCash.Text = KivUtils.ConvertComma(report.getRefreshCash(option, true));
    }

    // Of each pair at least one stays on.
    void OnPressFilter(Node toggle)
    {
        var pressed = toggle.Get<KivToggleButton>()!;
        static void Keep(KivToggleButton pressed, KivToggleButton one, KivToggleButton other)
        {
            if (pressed != one && pressed != other || one.IsSelected || other.IsSelected) return;
            pressed.SetState(true);
            ToastPopupManager.Instance.create(Texts.Of("Report_KeepOne"));
        }
        Keep(pressed, m_toggleFielder, m_togglePitcher);
        Keep(pressed, m_toggleAl, m_toggleNl);
        static int Flag(KivToggleButton toggle) => toggle.IsSelected ? 1 : 0;
        (option.fielder, option.pitcher, option.al, option.nl, option.cost) = (Flag(m_toggleFielder), Flag(m_togglePitcher), Flag(m_toggleAl), Flag(m_toggleNl), Flag(m_toggleCost));
        option.save();
        ShowOption();
    }

    void OnClickRefresh()
    {
        if (IsBusy) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TACTIC);
        if (report.freeTicketCnt > 0) AskToReplace(Refresh);
        else if (report.mileageInfo.IsFull) CommonYesNoPopup.create(Texts.Of("Report_MileageFull"), Ask, null, true, false, "Report_Refresh");
        else Ask();

        void Ask()
        {
            var question = CommonYesNoPopup.create(Texts.Of(report.players.Count > 0 ? "Report_PayReplace" : "Report_Pay", KivUtils.ConvertComma(report.getRefreshCash(option, true))), Refresh, null, true, false, "Report_Refresh");
            if (report.isSale) question.CloseAtMidnight();
        }
    }

    void Refresh() => KivNetAPI.RefreshSpecialScoutingReport(this, data =>
    {
        GameContext.Instance.TakeTeam(data);
        ShowRefreshed(data, isSpecial: true);
    }, ProcessError, option);

    void OnClickMileage()
    {
        if (report.mileageInfo.CanReceive) KivNetAPI.RecvSpecialScoutMileageReward(this, data =>
        {
            ShowReport(JsonUtils.GetNode(data, "report"));
            if (JsonUtils.GetNode(data, "reward") is not null) CommonRecvRewardPopup.create("DEFAULT", data, null);
        });
    }

    void OnClickRewardInfo() => ScoutMileageRewardInfoPopup.create(report.mileageInfo, "Report_MileageTitle", "Report_MileageText");

    // These players cost several times as much: whoever signs all of a normal report hasn't chosen that here.
    protected override string AllKey => "special_" + base.AllKey;
    protected override void Fetch() => KivNetAPI.GetSpecialScoutingReport(this, data => ShowReport(data));
    protected override void Extend(KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ExtendSpecialScoutingReport(this, success, error);
    protected override void Sign(int slotNo, bool isAll, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ContractSpecialScoutingReport(this, success, error, slotNo);
}
