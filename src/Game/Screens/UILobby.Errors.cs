using static Game.LAYER_TYPE;

namespace Game;

// What happens when the server refuses to open a feature: a popup says why, then the player comes to a screen that fits the server's state.
// True: handled; else the request's own popups tell of it.
public sealed partial class UILobby
{
    // ---- league

    public bool leagueControllerProcessError(string errorCode, JsonNode? errorParams) => changeLeagueView(errorCode, errorParams, false);

    public bool processLeagueMainError(string errorCode, JsonNode? errorParams)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        return changeLeagueView(errorCode, errorParams, false);
    }

    public bool changeLeagueView(string errorCode, JsonNode? errorParams, bool bFromScheduleLayer)
    {
        switch (errorCode)
        {
            case "ALREADY_CREATING_LEAGUE":                     // the popup waits and asks again
                if (bFromScheduleLayer) BackToMainOnly();
                UpdateTeam(errorParams, false);
                PopupLeagueCreate.create(JsonUtils.GetInt(errorParams, "checkDelay"), false);
                return true;
            case "ALREADY_PLAYING_LEAGUE":
                SetLayerType(GAME_LOADING, errorParams);
                return true;
            case "CANNOT_LEAGUE_AUTO_PLAY":
                KivNetAPI.StopAutoPlay();
                LegacyLog.LogWarning("error Code : " + errorCode);
                ServerErrorPopup.create(false, null, null, false, false);
                return true;
            case "INVALID_SESSION":
                KivNetAPI.StopAutoPlay();
                KivNetAPI.TellSessionEnd();
                return true;
            default: return false;
        }
    }

    public static void BackToMainOnly()
    {
        LayerBackHelper.Instance.Clear();
        LayerBackHelper.Instance.Add(MAIN);
    }

    // ---- ladder and tournament

    public bool processLadderError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "CANNOT_LADDER_JOIN") return false;
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Ladder_Join_001, null, false);
        return true;
    }

    public bool processMainError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode == "CHEERLEADER_CLOSED")
        {
            UIAlertPopup.create("cheerFinishedPopup", onErrorPopupClose, false);
            return true;
        }
        return Tell(errorCode, onErrorPopupClose, "NOT_EXIST_TOURNAMENT");
    }

    /// <summary>Closes the top popup and leads to the main screen.</summary>
    public void onErrorPopupClose()
    {
        Popup.Instance.Hide(null);
        GoToMain();
    }

    // ---- growth and scouting: the club's screen fits whatever has changed

    public bool ProcessErrorFaNegotiation(string errorCode, JsonNode? errorParams) =>
        Tell(errorCode, OnFinishedFaNegotiationErrorPopup, "CANNOT_FA", "CANNOT_FA_ATTEMPT", "NOT_AVAILABLE_FA_PLAYER", "CANNOT_FA_GIVE_UP");
    public void OnFinishedFaNegotiationErrorPopup() => OpenTeamInfo();

    public void OnMsgFaNegotiation(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) OpenWith<FANegotiationMainLayerChangeHelper>();
    }

    public bool ProcessErrorRecordExchangeNegotiation(string errorCode, JsonNode? errorParams) =>
        Tell(errorCode, OnFinishedRecordExchangeNegotiationErrorPopup, "CANNOT");
    public void OnFinishedRecordExchangeNegotiationErrorPopup() => OpenTeamInfo();

    public bool ProcessErrorPlayerAdvance(string errorCode, JsonNode? errorParams)
    {
        LegacyLog.LogWarning("[playerAdvance] ProcessErrorPlayerAdvance : " + errorCode);
        return Tell(errorCode, OnFinishedPlayerAdvanceErrorPopup, "CANNOT_PLAYERADVANCE", "CANNOT_PLAYERADVANCE_ATTEMPT", "NOT_AVAILABLE_PLAYERADVANCE_PLAYER");
    }

    public bool ProcessErrorPlayerMaxLvUp(string errorCode, JsonNode? errorParams)
    {
        LegacyLog.LogWarning("[PlayerMaxLvUp] ProcessErrorPlayerMaxLvUp : " + errorCode);
        return Tell(errorCode, OnFinishedPlayerAdvanceErrorPopup, "CANNOT_PLAYERMAXLVUP", "CANNOT_PLAYERMAXLVUP_ATTEMPT", "NOT_AVAILABLE_PLAYERMAXLVUP_PLAYER");
    }

    public void OnFinishedPlayerAdvanceErrorPopup() => OpenTeamInfo();

    void OpenTeamInfo() => KivNetAPI.GetTeamInfo(this, processTeamInfo);

    public bool ProcessErrorPreview(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is not ("ILLEGAL_ARGUMENT" or "NOT_ENOUGH_PLAYER_POOL" or "PREVIEW_SCOUT_CLOSED")) return false;
        KivUtils.CreateDefaultErrorPopup(errorCode, OnFinishedPreviewErrorPopup);
        return true;
    }

    public void OnFinishedPreviewErrorPopup() => ReturnToMain();

    public bool ProcessErrorClassic(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "INVALID_PLAYER_PACK_DATE" or "EXCEED_PLAYER_PACK_LIMIT" or "INVALID_PARAMS" or "NOT_EXIST_ACCOUNT" or "ACCOUNT_TRANSACTION":
                KivUtils.CreateDefaultErrorPopup(errorCode, OnFinishedClassicErrorPopup);
                return true;
            case "EXCEED_ROSTER_LIMIT":
                CommonOKPopup.create(KivUtils.NoRoomText, null, false);
                return true;
            default: return false;
        }
    }

    public void OnFinishedClassicErrorPopup()
    {
        Popup.Instance.HideAll();
        gotoScoutClassic();
    }

    public bool ProcessErrorPremiumDraft(string errorCode, JsonNode? errorParams) => Tell(errorCode, OnFinishedPremiumDraftErrorPopup,
        "UNOPENED_DRAFT_PACK", "ALREADY_OPEN_DRAFT_PACK", "EXCEED_DRAFT_REFRESH_MAX_COUNT", "EXCEED_DRAFT_BUY_MAX_COUNT", "NOT_EXIST_DRAFT",
        "NOT_EXIST_DRAFT_PACK", "EXCEED_DRAFT_FREE_REFRESH_MAX_COUNT", "UNOPENED_DRAFT", "INVALID_DRAFT_ID", "ALREADY_EXIST_TARGET_PLAYER");

    /// <summary>The draft may be over, and a way back to it would end here again.</summary>
    public void OnFinishedPremiumDraftErrorPopup() => OpenOnOtherWay(() =>
    {
        Popup.Instance.HideAll();           // a player's card may lie below
        LayerBackHelper.Instance.RemoveAllAnyCase(PREMIUMDRAFT_PACK_SELECT_LAYER);
        LayerBackHelper.Instance.RemoveAllAnyCase(PREMIUMDRAFT_CARD_SELECT_LAYER);
    }, () => OpenWith<ScoutMainLayerChangeHelper>());

    // ---- daily picks

    public bool ProcessErrorDailyPick(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "LIVE_BET_CLOSED") return Tell(errorCode, null, "LIVE_UNAVAILABLE");
        KivUtils.CreateDefaultErrorPopup(errorCode, ReturnToMain);
        return true;
    }

    // ---- the way back

    /// <summary>A series that is gone needs no words: the player stays where he is.</summary>
    public bool processErrorBack(string errorCode, JsonNode? errorParams) =>
        errorCode == "NOT_AVAILABLE_CLASSIC" && LayerBackHelper.Instance.GetFromLayer() == CLASSIC_SERIES_SELECT;

    // Says what one of these codes means.
    static bool Tell(string errorCode, CommonOKPopup.Callback? then, params ReadOnlySpan<string> handled)
    {
        if (!handled.Contains(errorCode)) return false;
        KivUtils.CreateDefaultErrorCommonOkPopup(errorCode, then);
        return true;
    }
}
