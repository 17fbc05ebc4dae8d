namespace Game;

/// <summary>What all ways to new players end with: the money, the roster, and the show of the cards.</summary>
static class ScoutShow
{
    /// <summary>Points and cash of an answer that has no whole club.</summary>
    public static void Account(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "account") is { } account) GameContext.Instance.updateTeamByAccount(new(account), false);
    }

    /// <summary>Whether so many players have a place. Else it is told, before anything else is asked.</summary>
    public static bool HasRoom(int cards)
    {
        var roster = GameContext.Instance.GetRoster();
        if (roster.players.Count + cards <= roster.rosterLimit) return true;
        CommonOKPopup.create(KivUtils.NoRoomText, null, true);
        return false;
    }

    /// <summary>
    /// Shows new cards, one large or several dealt unless they come one by one, while the roster is fetched. Live, classic and franchise
    /// players have a show of their own, as has whoever comes out of a pack that was closed; who was signed by name, be he a monster, has none.
    /// </summary>
    public static void Present(List<PlayerGet> gets, PlayerGetPopup.Selector? end, bool oneByOne = false, string? pack = null,
        PlayerGetUpdateMode updateMode = PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST)
    {
        Popup.Instance.HideAll();
        FetchRoster();
        if (gets.Count == 0) end?.Invoke();
        else if (gets.Count > 1 && !oneByOne) CardPackGetPopup.Create(gets, null, "", null, pack).popupCloseCallback = () => end?.Invoke();
        else PlayerGetPopup.create(!string.IsNullOrEmpty(pack) && !oneByOne || gets.Exists(HasOwnShow) ? PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL : PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, gets, end, updateMode, null, false, pack);
    }

    /// <summary>Players who were signed by name. Who is new just joins; a show tells what the others did for a card of the club.</summary>
    public static void PresentSigned(List<PlayerGet> gets, PlayerGetPopup.Selector? end) => Present(gets.FindAll(g => g.type != PlayerGet.PLAYER_GET_TYPE_NEW), end, pack: PlayerGetPopup_Appear.NoPack);

    static bool HasOwnShow(PlayerGet got) => got.player!.playerType is PlayerType.PREVIEW or PlayerType.CLASSIC or PlayerType.FRANCHISE;

    /// <summary>The roster as the server has it now. When it was lost, the player can ask again.</summary>
    public static void FetchRoster() => KivNetAPI.Repeat(UILobby.Instance, () => KivNetAPI.GetRoster(null, data => GameContext.Instance.SetRoster(new(data), true)));
}
