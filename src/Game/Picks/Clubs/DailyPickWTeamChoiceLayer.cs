namespace Game;

/// <summary>The team pick: who wins one game of the evening.</summary>
public sealed class DailyPickWTeamChoiceLayer : DailyPickCommonTeamChoiceLayer
{
    [Node] DailyPickComboInfo comboInfo = null!;
    [Node] DailyPickUserChoiceInfo userChoiceInfo = null!;
    [Node] KivSwitch switchBtn = null!;
    [Node] KivButton btnPredict = null!;
    [Node] Node btnSeveral = null!;
    [Node("Go_gameCancel")] Node goGameCancel = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        SetInfo(new DailyPickWTeamSelectInfo(data));
    }

    void SetInfo(DailyPickWTeamSelectInfo info)
    {
        Show(info);
        comboInfo.SetInfo(info.pointInfo, info.events.ClubRatio > 0);
        switchBtn.SetCase(info.existResult ? "RESULT" : info.IsContainsBettingTeam ? "PREDICTED" : "PREDICT");
        btnSeveral.Active = IsAnyOpen;
    }

    protected override void OnGameBegun()
    {
        base.OnGameBegun();
        btnSeveral.Active = IsAnyOpen;
    }

    protected override void ShowGame()
    {
        base.ShowGame();
        userChoiceInfo.SetInfo(Game.awayBet, Game.homeBet);
        btnPredict.SetEnable(IsOpen, Game.IsCanceled ? "Pick_Cancelled" : "E_BETTING_TIMEOUT");
        goGameCancel.Active = Game.IsCanceled;
    }

    // ---- picking

    void OnClickPredict()
    {
        if (teamSelect.Current is not { } team) return;
        var question = MainRightTopBannerSlot.IsPostSeason() ? Texts.Of(LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_005, team.teamName)
            : Texts.Of(LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_001, KivUtils.ConvertComma(info.PointsOf(1)), team.teamName);
        CommonYesNoPopup.create(question, () => KivNetAPI.DailyPickMPPredict(this, Game.no, team.teamCode, data =>
        {
            DailyPickGameSelect.RememberedTeam = team.teamCode;
            PickErrors.TellReward(data, LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_002);
            SetInfo(info.After(data, new() { [Game.no] = team.teamCode }));
        }, OnRefused), null, true, false, "Pick_ThisWinner");
    }

    void OnClickSeveral()
    {
        HandOver();
        LayerChangeHelper.Create<DailyPickWTeamChoiceLayerChangeHelper>().ChangeLayer(null);
    }

    // ---- the result

    void OnClickResult() => KivNetAPI.GetDailyPickMPResult(this, Tell, OnRefused);

    void Tell(JsonNode data)
    {
        if (info.schedules.Find(s => s.IsBetted) is not { } picked) Leave();
        else if (picked.status is "CANCELED" or "SUSPENDED")
            KivUtils.CreateCommonOkPopup(picked.IsCanceled ? LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_003 : LOCALIZINGID.DailyPickWTeamChoiceLayer_popup_004, Leave);
        else DailyPickWResultPopup.create(info.pointInfo, picked, JsonUtils.GetInt(data, "lp"), JsonUtils.GetInt(data, "won"), Leave);
    }

    // What was paid is told, also when the answer was lost.
    internal override void OnRefused()
    {
        if (!info.existResult) base.OnRefused();
        else WhenFree(() => KivNetAPI.GetDailyPickLobby(this, data =>
        {
            if (!new DailyPickLobbyInfo(data).wtpStatus.IsResult) Tell(data);
        }));
    }

    static void Leave() => UILobby.Instance.gotoBack();
}
