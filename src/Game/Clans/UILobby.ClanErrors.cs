namespace Game;

// What happens when the server refuses something to a clan.
public sealed partial class UILobby
{
    public bool ProcessClanError(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "NOT_EXIST_CLAN_TEAM" when JsonUtils.GetBool(errorParams, "isMyTeam"):
                BackToMainOnly();
                KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_NOT_JOIN_CLAN, RefreshClanLobby, false);
                return true;
            case "NOT_EXIST_CLAN_TEAM": KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_NOT_EXIST_CLAN_TEAM, null, false); return true;
            case "EXCEED_MAX_CP": UIAlertPopup.create("maximumCpOverPopup", null, false); return true;
            case "INVALID_CLAN_CHAT_MSG_LENGTH": UIAlertPopup.create("clanChatMsgLengthPopup", null, false); return true;
            case "NOT_CLAN_MASTER":
                DefaultErrorPopup.create(Texts.Find("E_" + errorCode) ?? "", false, null, OnNotClanMasterErrorPopupCallback, true, errorCode);
                return true;
            case "ALREADY_CLAN_JOINED":                         // an application was accepted meanwhile
            case "CLAN_SEASON_FINISHED":
                CommonOKPopup.create(Texts.Find("E_" + errorCode) ?? Texts.Of(LOCALIZINGID.Pop_Alert_Common_004), RefreshClanLobby, false);
                return true;
            case "NOT_EXIST_CW_TEAM_ROSTER":                    // the lobby comes whatever is shown by then
                CommonOKPopup.create(Texts.Find("E_" + errorCode) ?? "", null, false);
                KivNetAPI.GetClanLobby(null, processClanLobby, ProcessClanError);
                return true;
        }
        var code = (ClanCommonErrorPopup.ERROR_CODE)Array.IndexOf(Enum.GetNames<ClanCommonErrorPopup.ERROR_CODE>(), errorCode);
        if (code is <= ClanCommonErrorPopup.ERROR_CODE.NONE or ClanCommonErrorPopup.ERROR_CODE.NOT_JOIN_CLAN) return false;
        ClanCommonErrorPopup.create(code);
        return true;
    }

    /// <summary>In the middle of a game, which has no other way back.</summary>
    public bool ProcessClanGameError(string errorCode, JsonNode? errorParams)
    {
        if (!ProcessClanError(errorCode, errorParams)) return false;
        LeaveGame();
        return true;
    }

    public void OnNotClanMasterErrorPopupCallback() => RefreshClan();
}
