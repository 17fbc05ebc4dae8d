/*
 * Fills the places of the fielder or pitcher page from a roster. SetInfo stores the card mode, the
 * click state and the action for empty places, then calls Refresh, which looks up each place's
 * player by the name of its node. Later calls of Refresh alone reuse those stored values, so
 * SetInfo has to come first.
 */
namespace Game;

/// <summary>Both pages of a line-up: the field with who starts next, and the pitching staff.</summary>
public sealed class RosterLayerPlayers : Component
{
    const string PLAYER_CATEGORY_FIELDER = "FIELDER", PLAYER_CATEGORY_PITCHER = "PITCHER";

    [Node] KivSwitch _switch = null!;
    /// <summary>The places, named by their keys: "LF", "SP_3".</summary>
    [Node] List<RosterLayerPlayersSlot> _listFielderPos = [], _listPitcherPos = [];
    [Node] Node nextStart = null!;
    TeamRoster _roster = null!;
    string _playerCardMode = "";
    RosterLayerPlayersSlot.CLICK_STATE _clickState;
    Action? onClickNullPlayer;

    /// <summary>No game is left for anybody to start.</summary>
    public bool IsOver { get; set; }

    public void SetInfo(TeamRoster roster, string playerCardMode, PlayerCategory playerCategory, RosterLayerPlayersSlot.CLICK_STATE clickState, Action? onClickNullPlayer)
    {
        (_playerCardMode, _clickState, this.onClickNullPlayer) = (playerCardMode, clickState, onClickNullPlayer);
        Refresh(roster, playerCategory);
    }

    /// <summary>
    /// Only the places of the chosen page are filled; the other page keeps its old cards until its
    /// category is refreshed.
    /// </summary>
    public void Refresh(TeamRoster roster, PlayerCategory playerCategory)
    {
        _roster = roster;
        bool isPitcher = playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        _switch.SetCase(isPitcher ? PLAYER_CATEGORY_PITCHER : PLAYER_CATEGORY_FIELDER);
        foreach (var place in isPitcher ? _listPitcherPos : _listFielderPos)
        {
            var key = place.Node.Name;
            var player = isPitcher ? GetStartingPitcher(key) : GetStartingFielder(key);
            place.SetInfo(player, _playerCardMode, GetFixedPos(key, player), isPitcher ? GetPitcherHeaderType(key, player) : RosterLayerPlayersSlot.PITCHER_HEADER_TYPE.NONE, _clickState, key, onClickNullPlayer, IsNext(player));
        }
        // Asks about the starting pitcher himself, so this shows whether the turn is known, a game
        // is left and there is a starter.
        nextStart.Active = IsNext(_roster.GetStartingPitcher());
    }

    /// <summary>
    /// The pitcher on the field page comes from the rotation, the others from startings by
    /// position. An unknown key gives null.
    /// </summary>
    public TeamPlayer? GetStartingFielder(string key) =>
        key == "SP" ? _roster.GetStartingPitcher() : _roster.startings.Find(s => s.posStr == key) is { } place ? _roster.GetPlayer(place.playerId) : null;

    /// <summary>Empty places are left out, so that later pitchers move up.</summary>
    public TeamPlayer? GetStartingPitcher(string key)
    {
        // "SP_3" gives index 2, while "CP" has no number and gives 0.
        int index = key.Split('_') is [_, var no] ? int.Parse(no) - 1 : 0;
        var list = key.Contains("SP") ? _roster.GetStartingPitchers() : key.Contains("RP") ? _roster.GetReliefPitchers() : _roster.GetClosingPitchers();
        // A place beyond the end of the list gets null and is shown as empty.
        return list.ElementAtOrDefault(index);
    }

    /// <summary>
    /// Starters and relievers show their own position, a closer "CP", and fielders the place they
    /// hold in this roster.
    /// </summary>
    public string GetFixedPos(string key, TeamPlayer? player) =>
        player is null ? "" : key.Contains("SP") || key.Contains("RP") ? player.GetPosStr() : key.Contains("CP") ? "CP" : _roster.GetPlace(player.playerId);

    public RosterLayerPlayersSlot.PITCHER_HEADER_TYPE GetPitcherHeaderType(string key, TeamPlayer? player)
    {
        // In the own club's tournament line-up each SP place is marked, even an empty one;
        // elsewhere just the next starter is.
        bool isMarked = key.Contains("SP") && (IsNext(player) || GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.TOURNAMENT && GameContext.Instance.IsMyTeam(_roster.teamId));
        return isMarked ? RosterLayerPlayersSlot.PITCHER_HEADER_TYPE.SCHEDULE : RosterLayerPlayersSlot.PITCHER_HEADER_TYPE.DEFAULT;
    }

    // The club's own line-up knows whose turn it is in the league only, and other clubs' don't know it in a tournament.
    bool IsNext(TeamPlayer? player)
    {
        var mode = GameData.Instance.CurrentMatchType;
        bool isKnown = _roster == GameContext.Instance.GetRoster() ? mode is GameData.MATCH_TYPE.MAIN or GameData.MATCH_TYPE.LEAGUE
            : mode != GameData.MATCH_TYPE.TOURNAMENT || GameContext.Instance.IsMyTeam(_roster.teamId);
        // Once IsOver is set nobody is next, whatever the rotation says.
        return isKnown && !IsOver && player is not null && player == _roster.GetStartingPitcher();
    }
}
