namespace Game;

/// <summary>The club's own place: rank, points and their curve, the next reward, and the team that defends them.</summary>
public abstract class LadderMainPlace : Component
{
    [Node] KivLabelParser _lbRecord = null!;
    [Node] Label _lbRank = null!, _lbPoint = null!;
    [Node] Sprite _sprLadderPointGauge = null!;
    [Node] RosterInfoSlot _rosterInfoSlot = null!;
    [Node] KivButton _btnSubmitRoster = null!;
    [Node] KivGraph _graph = null!;
    [Node] KivSwitch _switchClassType = null!;
    [Node] List<KivLabelParser> _listLbClassName = [];
    [Node] Node goWeaker = null!;
    [Node] Label lbToday = null!;
    LadderMainCommonLayer? screen;

    protected LadderMainInfo Info { get; private set; } = new(null);

    public void SetInfo(LadderMainInfo info, LadderMainCommonLayer screen)
    {
        (Info, this.screen) = (info, screen);
        var team = info.team;
        _lbPoint.Text = KivUtils.ConvertComma(team.point);
        _lbRank.Fill(KivUtils.ConvertComma(team.rank));
        _lbRecord.SetString($"{team.winCnt}", $"{team.loseCnt}");
        _sprLadderPointGauge.Fill = info.pointRewardInfo.RatioOfStep(team.point);
        _btnSubmitRoster.SetEnable(info.mode == nameof(LadderMainInfo.MODE_TYPE.READY), "Contest_RewardFirst");
        _rosterInfoSlot.SetInfo(info.deckInfo);
        _graph.FitRows([.. info.logs.SelectMany(l => l.Values).Where(p => p >= 0)]);
        _graph.SetInfo(info.logs);
        goWeaker.Active = info.IsDefenceWeak;
        lbToday.Fill(KivUtils.ConvertComma(info.overall));
        info.group.ShowName(_switchClassType, _listLbClassName);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpLadderTap_001", false);

    void OnClickReward() => LadderRewardInfoPopup_ver2.create(Info.group, Info.version, false);

    void OnClickRewardLayerButton() => CommonLayer.LeaveFrom(this, () => LayerChangeHelper.Create<LadderRewardLayerMainChangeHelper>().ChangeLayer(null));

    // ---- the defence

    void OnClickSubmittedRoster() => CommonLayer.LeaveFrom(this, () => KivNetAPI.GetLadderRoster(this, UILobby.Instance.MoveOtherRoster));

    protected virtual bool CanSubmit => true;

    void OnClickSubmitRoster()
    {
        if (CanSubmit) KivUtils.CreateCommonYesNoPopup(LOCALIZINGID.CL_commonPop_LadderMainLayer_001, OnSubmitConfirm, null, true, false, "Contest_Register");
        else KivUtils.CreateCommonOkPopup(LOCALIZINGID.commonPopup_ladder_001, null, false);
    }

    void OnSubmitConfirm() => KivNetAPI.SetLadderRoster(this, data =>
    {
        LadderMainInfo.Take(data);
        if (screen != null) screen.Fill();
        ToastPopupManager.Instance.create(Texts.Of("CL_clanApplyRosterConfirm_new_002"));
    });
}

/// <summary>The newer layout also tells the rewards along the points.</summary>
public sealed class LadderMainRight : LadderMainPlace
{
    void OnClickPointRewardInfo() => LadderPointRewardPopup.create(Info.group, Info.version, Info.pointRewardInfo, false);
}

/// <summary>The older layout keeps weak teams out of class A.</summary>
public sealed class LadderMainRight_ver2 : LadderMainPlace
{
    protected override bool CanSubmit => !Info.group.IsWarningAClass();
}

/// <summary>The way to the rewards along the points: it shines when one can be taken.</summary>
public sealed class LadderMainRewardLayerButton : Component
{
    [Node] KivSwitch _switchRewardState = null!;

    public void SetInfo(LadderPointRewardInfo info) => _switchRewardState.SetCase(
        info.rewards.Exists(r => !r.isReceived && r.point <= info.maxPoint) ? "reward" : info.rewards is [.., var last] && info.maxPoint >= last.point ? "allClear" : "default");
}
