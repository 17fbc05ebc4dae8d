using static Game.LAYER_TYPE;

namespace Game;

// Ways to friends and their leagues.
public sealed partial class UILobby
{
    public void processFriend(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.FRIEND_VISIT));
        if (JsonUtils.GetNode(data, "gameResult") is null) SetLayerType(FRIEND_MAIN, data); else GoOnWithGame(data, GameData.MATCH_TYPE.FRIEND);
    }

    public void processFriendLeague(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "gameResult") is null) ChangeFriendLeagueView(data); else GoOnWithGame(data, GameData.MATCH_TYPE.FRIEND_LEAGUE);
    }

    /// <summary>Shows where the club stands: the leagues, its waiting room or its league. An answer about friends leads to them.</summary>
    public void ChangeFriendLeagueView(JsonNode? data)
    {
        GuideMissionManager.Instance.BannerShow();
        if (IsMissing(data)) return;
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.FRIEND_LEAGUE;
        FriendLeagueVisit.Forget();
        if (data is not JsonObject o || !o.ContainsKey("dataType"))
        {
            SetLayerType(FRIEND_MAIN, data);
            return;
        }
        switch (JsonUtils.GetString(data, "dataType"))
        {
            case "LIST": SetLayerType(FRIEND_LEAGUE_LIST, data); break;
            case "WAIT": SetLayerType(FRIEND_LEAGUE_WAIT, data["info"]); break;
            case "MAIN": SetLayerType(FRIEND_LEAGUE_MAIN, data); break;
        }
    }

    public void processFriendLeagueCreateInfo(JsonNode data) => SetLayerType(FRIEND_LEAGUE_CREATE, data);
    public void processFriendLeagueSchedule(JsonNode data) => SetLayerType(FRIEND_LEAGUE_SCHEDULE, data);
    public void processFriendLeagueFinish(JsonNode data) => SetLayerType(FRIEND_LEAGUE_RESULT, data);

    // A league's screens follow each other, so only one of them is on the way back.
    static void ForgetFriendLeague()
    {
        for (var type = FRIEND_LEAGUE_LIST; type <= FRIEND_LEAGUE_RESULT; type++) LayerBackHelper.Instance.RemoveAllAnyCase(type);
    }

    // ---- refusals

    /// <summary>Tells why friends can't be asked, accepted or played.</summary>
    public bool ProcessFriendError(string errorCode, JsonNode? errorParams) => errorCode switch
    {
        "DUPLICATE_FRIEND_REQUEST" => Say("Pop_Friend_Invite_004"),
        "ALREADY_FRIEND" => Say("Pop_Friend_Invite_001"),
        "NOT_EXIST_FRIEND_REQUEST" => Say("Pop_Friend_Invite_007"),
        "EXCEED_FRIEND_LIMIT" => Say(JsonUtils.GetBool(errorParams, "myLimit") ? "Pop_Friend_Invite_005" : "Pop_Friend_Invite_007"),
        "CANNOT_SEND_FRIEND_REQUEST" => Say("Pop_Friend_Invite_008"),
        "EXCEED_FRIEND_REQUEST_LIMIT" => Say("Friend_MostRequests", GameConstant.maxFriendRequest),
        "EXCEED_FRIENDLY_LIMIT" or "FRIEND_CANNOT_PLAY" or "NOT_EXIST_FRIEND" => Say("E_" + errorCode),
        _ => false,
    };

    /// <summary>Tells why a friend league can't be founded, entered, left or played in.</summary>
    public bool ProcessFriendLeagueError(string errorCode, JsonNode? errorParams) => errorCode switch
    {
        "UNSUITABLE_HIGH_OVERALL" => Say("FriendLeague_TooStrong", KivUtils.ConvertComma(JsonUtils.GetInt(errorParams, "highOverall"))),
        "UNSUITABLE_OVERALL" => Say("FriendLeague_TooStrong", KivUtils.ConvertComma(JsonUtils.GetInt(errorParams, "overall"))),
        "CANNOT_LEAVE_FRIEND_LEAGUE" when JsonUtils.GetBool(errorParams, "creator") => Say("FriendLeague_CreatorStays"),
        "CANNOT_LEAVE_FRIEND_LEAGUE" or "CANNOT_JOIN_FRIEND_LEAGUE" or "ALREADY_FRIEND_LEAGUE_STARTED" or "INVALID_FRIEND_LEAGUE_PASSWORD" or "INVALID_FRIEND_LEAGUE_TITLE_LENGTH"
            or "INVALID_FRIEND_LEAGUE_OPTION" or "NOT_EXIST_FRIEND_LEAGUE" or "INVALID_FRIEND_LEAGUE_STATUS" or "EXCEED_FRIEND_LEAGUE_GAME_LIMIT" or "CANNOT_ACQUIRE_LOCK" or "FORBIDDEN_WORD" => Say("E_" + errorCode),
        _ => false,
    };

    static bool Say(string label, object? value = null)
    {
        CommonOKPopup.create(value is null ? Texts.Of(label) : Texts.Of(label, value), null, false);
        return true;
    }
}
