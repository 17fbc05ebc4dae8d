namespace Game;

/// <summary>The poster of the next tournament, where clubs enter.</summary>
public sealed class TournamentApplyLayer : CommonLayer
{
    const string VisitKey = "visitTeam", RulesKey = "CL_HelpTournamentTap_001";

    [Node] TournamentNotify m_tmNotify = null!;
    [Node] Label m_lbHd = null!, m_lbCondition = null!, m_lbAp = null!, m_lbTicket = null!, m_lbCount = null!;
    [Node("lbChangerState")] KivLabelChangerParser m_ChangerParserState = null!;
    [Node] KivSpriteChanger m_sprChangerTmType = null!;

    public override void SetInfo(JsonNode data)
    {
        var info = new TmApplyInfo(JsonUtils.GetNode(data, "info"));
        m_tmNotify.SetStateChangerParser(m_ChangerParserState);
        m_tmNotify.IsBracketFirst = info.isUnwatched;
        m_tmNotify.SetInfo(info.tm, info.isApply, true);
        m_lbCondition.Text = info.condName;
        (m_lbAp.Text, m_lbTicket.Text) = (KivUtils.ConvertComma(info.applyAp), info.applyTicketCnt.ToString());
        m_lbHd.Fill(info.tm.year, info.tm.no);
        int places = info.tm.GetMaxTeamCnt();
        m_lbCount.Fill(info.currTeamCnt, places);
        m_tmNotify.RoundBegun = () => m_lbCount.Fill(places, places);           // the draw leaves none free
        m_sprChangerTmType.SetSprite(info.tm.Cup);
        if (info.isApplyTime) FollowOthers(() => KivNetAPI.GetTournamentApply(this, SetInfo));         // clubs go on entering
        if (GetPreBool(VisitKey, true)) ShowChampions();
    }

    // ---- entering

    void OnClickApply()
    {
        // open, or not yet: the server says which. Otherwise the club is in, or the tournament goes on.
        if (m_ChangerParserState.LabelIdx is 0 or 1 or 2 or 8)
            CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.tournamentApplyConfirm_001, m_lbAp.Text, m_lbTicket.Text), () => KivNetAPI.ApplyTournament(this, ProcessApply, processError), null, true, false, "Contest_TmEnter");
        else KivNetAPI.GetTournament(this, UILobby.Instance.processTournament, processError);
    }

    void ProcessApply(JsonNode data) => TakeAnswer(data, delay => PopupTournamentApply.create(delay));

    /// <summary>Some answers ask the client to try again after a while.</summary>
    internal static void TakeAnswer(JsonNode data, Action<int> wait)
    {
        var status = JsonUtils.GetString(data, "applyStatus");
        if (status == "WAIT") wait(JsonUtils.GetInt(data, "checkDelay"));
        if (status != "SUCCESS" || JsonUtils.GetNode(data, "team") is null) return;
        GameContext.Instance.TakeTeam(data);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Popup_tournamentApplyfeedback_001, () =>
        {
            CompleteAchvPopup.Announce(CompleteAchv.Of(data), null);
            // The answer's bracket is from before the draw.
            if (GameData.Instance.ServerTime < new TmRoundInfo(JsonUtils.GetNode(data, "info")).tm.baseDate) UILobby.Instance.ChangeTournamentView(data);
            else KivNetAPI.GetTournament(UILobby.Instance, UILobby.Instance.ChangeTournamentView);
        }, false);
    }

    void Renew(Action then) => KivNetAPI.GetTournamentApply(this, data =>
    {
        UILobby.Instance.processTournament(data);
        then();
    }, UILobby.Instance.processMainError);

    bool processError(string code, JsonNode? errorParams)
    {
        switch (code)
        {
            // These two say themselves what is missing, and where to get it.
            case "NOT_ENOUGH_AP":
                Renew(() => NotEnoughApPopup.create(null, false, errorParams));
                return true;
            case "NOT_ENOUGH_TICKET" when StatusBar.Instance != null:
                Renew(() => StatusBar.Instance.CreateEnergyPopup(EnergyPopup.POPUP_TYPE.TICKET, errorParams, true));
                return true;
            case "CANNOT_TOURNAMENT_APPLY":
                CommonOKPopup.create($"{Texts.Of("E_" + code)}\n[FFD978]{m_lbCondition.Text}[-]", () => Renew(() => { }), false);
                return true;
            case "EXCEED_TOURNAMENT_TEAM_LIMIT" or "NOT_TOURNAMENT_APPLY_TIME" or "NOT_ENOUGH_TICKET" or "INVALID_ROSTER_POSITION":
                KivUtils.CreateDefaultErrorPopup(code, () => Renew(() => { }));
                return true;
            case "NOT_EXIST_TOURNAMENT":
                KivUtils.CreateDefaultErrorPopup(code, UILobby.Instance.ReturnToMain);
                return true;
            default: return false;
        }
    }

    // ---- champions, calendar, rules

    void OnClickChamp() => ShowChampions();

    void ShowChampions() => KivNetAPI.GetTournamentWinners(this, data => PopupTournamentChamp.create(data, false));

    /// <summary>The list of champions is open again when the player comes back from that club.</summary>
    internal static void Visit(int team) => KivNetAPI.GetTeamInfo(UILobby.Instance, team, data =>
    {
        StackContext2.Instance.PushParam(LAYER_TYPE.TOURNAMENT_APPLY, new ParamsForLayer { DicBool = { [VisitKey] = true } });
        StackContext2.Instance.PushParam(LAYER_TYPE.OTHER_TEAMINFO, team);
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.MAIN;
        Popup.Instance.HideAll();
        UILobby.Instance.processOtherTeamInfo(data);
    });

    void OnClickDate() => KivNetAPI.GetTournamentSchedule(this, data => PopupTournamentCalendar.create(data, false));

    void OnClickRule() => HelpPopup.create(RulesKey, false);
}
