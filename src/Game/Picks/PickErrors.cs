namespace Game;

/// <summary>What follows when a pick is taken or refused, and the way back to the first page.</summary>
static class PickErrors
{
    /// <summary>The first page, with nothing but the main screen behind it.</summary>
    public static void GoToDailyPickMain() => UILobby.Instance.OpenOnOtherWay(BackToPicks, () => KivNetAPI.GetDailyPickLobby(null, UILobby.Instance.ProcessDailyPick));

    internal static void BackToPicks()
    {
        LayerBackHelper.Instance.Clear();
        LayerBackHelper.Instance.Add(LAYER_TYPE.MAIN);
        LayerBackHelper.Instance.Add(LAYER_TYPE.DAILY_PICK_MAIN);
    }

    /// <summary>Four players are chosen from the start, so the screens of a choice that is given up are no way back.</summary>
    public static void BeginAnew()
    {
        var way = LayerBackHelper.Instance;
        if (!way.IsContains(LAYER_TYPE.DAILY_PICK_P_RECORD_CHOICE) && !way.IsContains(LAYER_TYPE.DAILY_PICK_P_PLAYER_CHOICE)) return;
        way.SetGoingBack(false);
        BackToPicks();
    }

    /// <summary>Some evenings thank for taking part.</summary>
    public static void TellReward(JsonNode data, LOCALIZINGID text)
    {
        if (JsonUtils.GetNode(data, "reward") is not null) KivUtils.CreateCommonOkPopup(text);
    }

    /// <summary>Too late: the games are asked for again, as they are now.</summary>
    public static bool Handle(string code, Action askAgain)
    {
        switch (code)
        {
            case "NOT_EXIST_BETTING" or "INVALID_BET" or "DUPLICATE_BETTING" or "INVALID_LIVE_GAME_STATUS": KivUtils.CreateDefaultErrorPopup(code, GoToDailyPickMain); return true;
            case "BETTING_TIMEOUT":
                BackToPicks();
                KivUtils.CreateDefaultErrorPopup(code, () => askAgain());
                return true;
            case "LIVE_GAME_CANCELED": KivUtils.CreateCommonOkPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_008, () => askAgain()); return true;
            case "LIVE_BET_CLOSED": KivUtils.CreateDefaultErrorPopup(code, UILobby.Instance.ReturnToMain); return true;
            default: return false;
        }
    }
}
