namespace Game;

// What the player sees of an error code that the screen leaves alone.
public static partial class KivNetAPI
{
    public static void ProcessError(string errorCode, JsonNode? errorParams, OnMsgCallback? msgCallback) => ProcessError(errorCode, errorParams, msgCallback, Now._mContUnknownErrorCnt);

    static void ProcessError(string errorCode, JsonNode? errorParams, OnMsgCallback? msgCallback, int unknownBefore)
    {
        int unknown = Now._mContUnknownErrorCnt;
        Now._mContUnknownErrorCnt = 0;
        switch (errorCode)
        {
            case "NOT_ENOUGH_AP": NotEnoughApPopup.create(null, false, errorParams); break;
            case "NOT_ENOUGH_CASH": NotEnoughCashPopup.create(null, false, errorParams); break;
            case "NOT_ENOUGH_ENERGY": Refill(EnergyPopup.POPUP_TYPE.ENERGY, errorParams); break;
            case "NOT_ENOUGH_TICKET": Refill(EnergyPopup.POPUP_TYPE.TICKET, errorParams); break;
            case "EXCEED_ROSTER_LIMIT": Tell(KivUtils.NoRoomText); break;
            case "EXCEED_UPGRADE_LIMIT": Tell(LOCALIZINGID.Pop_Player_Advance_001); break;
            case "CANNOT_PLAY_BY_ROSTER_LIMIT": Tell(Lines(LOCALIZINGID.Pop_Roster_Common_003, LOCALIZINGID.Pop_Roster_Common_005)); break;
            case "SERVER_MAINTENANCE":
                StopAutoPlay();
                ServerMaintenancePopup.create(new(errorParams), false);
                break;
            case "KICK_OUT": KickOutPopup.create(new(errorParams), false); break;
            case "INVALID_CLIENT_VERSION": UpdateInfoPopup.create(new(errorParams), null, false); break;
            case "NOT_EXIST_TEAM_PLAYER": UIAlertPopup.create("notExistTeamPlayerPopup", null, false); break;
            case "NOT_EXIST_PRODUCT": Tell(LOCALIZINGID.Pop_Shop_Common_005); break;
            case "NOT_EXIST_TEAM_ITEM": Tell(LOCALIZINGID.Pop_Alert_Item_001); break;
            case "ATTENDANCE_REWARD": Tell(LOCALIZINGID.Pop_Reward_Daily_001); break;
            case "ALREADY_RECV_REWARD": Tell(LOCALIZINGID.Pop_Reward_Common_001, RenewScreen); break;
            case "CANNOT_RECV_REWARD": Tell(LOCALIZINGID.Pop_Reward_Common_002, RenewScreen); break;
            case "INVALID_ROSTER":
                StopAutoPlay();
                Tell(LOCALIZINGID.Pop_Roster_Common_001);
                break;
            case "INVALID_GREETING_LENGTH": DefaultErrorPopup.create(Texts.Of(LOCALIZINGID.CL_Common_ClanPopup_010), false, null, null, false, errorCode); break;
            case "NOT_EXIST_CLAN": UIAlertPopup.create("notExistClanPopup", null, false); break;
            case "NOT_EXIST_CLAN_TEAM" when UILobby.Exists && JsonUtils.GetBool(errorParams, "isMyTeam"): UILobby.Instance.ProcessClanError(errorCode, errorParams); break;
            case "USER_AUTH_REQUIRED":
                NexoAuthRequiredConfirm.create(JsonUtils.GetString(errorParams, "path"), JsonUtils.GetInt(errorParams, "userAuthCash"), false);
                break;
            case "INVALID_SESSION":
                StopAutoPlay();
                TellSessionEnd();
                break;
            case "INVALID_REQUEST" when JsonUtils.GetBool(errorParams, "quit"): Tell(LOCALIZINGID.Pop_Alert_Common_005, KivUtils.quit); break;
            case "INVALID_REQUEST":
                Tell(LOCALIZINGID.Pop_Alert_Common_004);
                if (StatusBar.Instance != null) StatusBar.Instance.setEnabled(true);
                break;
            case "NOT_EXIST_DC_MATCH": Tell(LOCALIZINGID.E_NOT_EXIST_DC_MATCH, ReturnToMain); break;
            default:
                if (DefaultErrorPopup.IsExpected(errorCode)) unknown = 0;   // who asks again and again isn't thrown out
                else if (unknown <= unknownBefore) unknown++;               // what was asked together counts once
                Now._mContUnknownErrorCnt = unknown;
                DefaultErrorPopup.create(ErrorText(errorCode, errorParams), unknown > MostFailures, msgCallback, null, true, errorCode);
                break;
        }
    }

    /// <summary>Something went wrong in the game itself: the player stays where he is and may try again.</summary>
    public static void TellFailure(OnMsgCallback? msgCallback = null) => ProcessError("SERVER_ERROR", null, msgCallback);

    /// <summary>Once, although several requests may be refused together.</summary>
    public static void TellSessionEnd()
    {
        var text = Texts.Of(LOCALIZINGID.Pop_Alert_Common_003);
        if (!CommonOKPopup.IsShown(text)) Tell(text, NexoManager.Instance.logout);
    }

    static void Tell(LOCALIZINGID id, CommonOKPopup.Callback? then = null) => Tell(Texts.Of(id), then);
    static void Tell(string text, CommonOKPopup.Callback? then = null) => CommonOKPopup.create(text, then, false);
    static string Lines(LOCALIZINGID first, LOCALIZINGID second) => Texts.Of(first) + "\n" + Texts.Of(second);

    static void Refill(EnergyPopup.POPUP_TYPE type, JsonNode? errorParams)
    {
        if (StatusBar.Instance != null) StatusBar.Instance.CreateEnergyPopup(type, errorParams, true);
    }

    static void ReturnToMain()
    {
        if (StatusBar.Instance != null) StatusBar.Instance.GoToMain();
    }

    // It offers what was taken already: that answer was lost.
    static void RenewScreen()
    {
        if (UILobby.Exists && UILobby.Instance.GetCurrentLayer() is var screen && screen != null) Repeat(screen, screen.OnRefused);
    }

    internal static void StopAutoPlay()
    {
        if (AutoLeagueManager.Instance.IsNowAutoPlaying()) AutoLeagueManager.Instance.AutoLeagueStop(true, false);
    }

    static string ErrorText(string errorCode, JsonNode? errorParams)
    {
        var plain = "Error : " + errorCode;
        switch (errorCode)
        {
            case "NEXO_ERROR":
                var type = JsonUtils.GetString(errorParams, "type");
                return Texts.Of(LOCALIZINGID.Pop_Zund_Common_005) + (PrimitiveUtils.IsNullOrEmpty(type) ? "" : $" ({type})")
                    + $"\nError Code : {JsonUtils.GetInt(errorParams, "errorCode")}\nError Msg : {JsonUtils.GetString(errorParams, "errorMsg")}";
            case "INVALID_SCRIPT":
                var script = JsonUtils.GetText(errorParams, "scriptId");
                return script == "" ? plain : $"{plain}\nScript Id : {script}";
            default:
                return Texts.Find("E_" + errorCode) ?? plain;
        }
    }
}
