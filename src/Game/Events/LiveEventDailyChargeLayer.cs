namespace Game;

/// <summary>One game a day for energy or tickets.</summary>
public sealed class LiveEventDailyChargeLayer : CommonLayer
{
    [Node] LiveEventMatchTeamSlot goOpponent = null!;
    [Node] KivSwitch switchHeader = null!;
    [Node] Label lbReward = null!, lbUntil = null!;
    [Node] TextureWidget textureReward = null!;
    [Node] ConsumptionResources goCost = null!;
    [Node] KivRemainTimer remainTimer = null!;
    [Node] KivButton btnStart = null!;
    [Node] Node goWon = null!, goMatch = null!, goUntil = null!, btnNext = null!;
    SpecialChallengeLobby lobby = null!;

    SpecialChallengeMatchTeam? Match => lobby.listMatchTeam.FirstOrDefault();

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        StatusBar.Return();
        GameContext.Instance.PreventAuthRefresh(this);
        lobby = new(data);
        switchHeader.SetCase(LiveEventManager.Instance.CurrentType == LiveEventType.SC_DC_TICKET ? "TICKET" : "ENERGY");
        remainTimer.SetInfo(lobby.dailyRefreshDate, ShowDay);
        goMatch.Active = Match is not null;
        ShowDay();
        if (Match is null) return;
        goOpponent.SetInfo(Match.matchTeamInfo);
        goCost.SetInfo(Match.listConsume);
        if (Match.ItemsOf(SpecialChallengeMatchTeam.RewardType.FIRST_CLEAR).FirstOrDefault() is { } prize)
        {
            KivUtils.SetTexture(prize.imgPath, textureReward);
            lbReward.Text = prize.name;
        }
        if (lobby.IsReward && Match.matchClear) LiveEventManager.Instance.RequestGetRewardSpcialChallenge(lobby.specialChallengeId, UILobby.Instance.ReturnToMain);
    }

    // After its end the day gives way to the next one.
    void ShowDay()
    {
        btnNext.Active = KivUtils.IsEndRemainTime(lobby.dailyRefreshDate);
        goUntil.Active = !btnNext.Active;
        goWon.Active = !btnNext.Active && Match is { matchClear: true };
        lbUntil.Id = goWon.Active ? "Charge_NextIn" : "Charge_Until";
        btnStart.Node.Active = !btnNext.Active && Match is { matchClear: false };
    }

    public override void OnClickBack()
    {
        LiveEventManager.Instance.returnsToList = IsAvailableBack();
        base.OnClickBack();
    }

    protected override void OnDestroy()
    {
        GameContext.Instance.setPreventAuthRefresh(false);
        base.OnDestroy();
    }

    void OnClickRefresh() => LiveEventManager.Instance.Open(lobby.specialChallengeId);

    void OnClickStart() => LiveEventManager.Instance.RequestPlaySpecialChallenge(lobby.specialChallengeId, Match!);
}
