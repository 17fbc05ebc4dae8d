/*
 * Shows another club's line-up from the server's answer, with its records and a header for the
 * club. SetInfo finds the roster, builds the club's details and passes the roster to the base
 * layer. Refresh then fills the header from the details kept here and places the menu.
 */
namespace Game;

/// <summary>Another club's line-up.</summary>
public sealed class OtherTeamRosterLayer : CommonRosterLayer
{
    [Node] RosterLayerTeamInfo _rosterLayerTeamInfo = null!;
    [Node] KivSwitch _switchAllStarInfo = null!;
    [Node] Node _goRecordSlot = null!;
    [Node] Table _tableRecord = null!;
    /// <summary>
    /// Null when no club is to be shown; Refresh then hides the header and shifts the menu by its
    /// height plus 14.
    /// </summary>
    TeamDetailInfo? _teamDetailInfo;

    /// <summary>Opponents of classic games come this way.</summary>
    public override void SetInfo(JsonNode? data)
    {
        if (data is not null) SetInfo(data, PlayerCategory.PLAYER_CATEGORY_FIELDER);
    }

    public void SetInfo(JsonNode data, PlayerCategory playerCategory)
    {
        var lineup = FindRoster(data);
        var roster = TeamRoster.Of(lineup);
        _teamDetailInfo = GenerateTeamDetailInfo(data);
        _switchAllStarInfo.SetCase("synergy");
        RosterLayerRecordSlot.ShowAll(_goRecordSlot, _tableRecord, roster);
        // Set before the base SetInfo, because RosterLayerPlayers reads it while it decides whom
        // to mark as next starter.
        _rosterLayerPlayers.IsOver = JsonUtils.GetBool(lineup, "isOver");
        SetInfo(roster, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, TakeCategory(playerCategory), RosterLayerPlayersSlot.CLICK_STATE.BIGCARD);
    }

    public override void Refresh()
    {
        base.Refresh();
        _rosterLayerTeamInfo.SetInfo(_teamDetailInfo);
        // Without a club above it the menu moves up.
        _rosterLayerMenu.Node.Shift = new(0, _teamDetailInfo is null ? _rosterLayerTeamInfo.Node.Height + 14 : 0, 0);
    }

    /// <summary>
    /// Looks for the line-up in the data itself, then inside "info". Data with none of these keys
    /// is taken as the line-up; an "info" without one gives null.
    /// </summary>
    static JsonNode? FindRoster(JsonNode data)
    {
        var info = JsonUtils.GetNode(data, "info");
        return JsonUtils.GetNode(data, "teamRoster") ?? JsonUtils.GetNode(data, "roster") ?? (info is null ? data : JsonUtils.GetNode(info, "teamRoster") ?? JsonUtils.GetNode(info, "roster"));
    }

    /// <summary>
    /// A friend league shows no club. Otherwise "info" is preferred, and the data itself serves
    /// only when it has a "team".
    /// </summary>
    static TeamDetailInfo? GenerateTeamDetailInfo(JsonNode data) => GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.FRIEND_LEAGUE ? null
        : JsonUtils.GetNode(data, "info") is { } info ? new(info) : JsonUtils.GetNode(data, "team") is null ? null : new(data);

    void OnClickAllStarRecordEffect() => AllstarRecordEffectInfoPopup.create(_roster, null, false);
}

/// <summary>Whose line-up it is.</summary>
public sealed class RosterLayerTeamInfo : Component
{
    [Node] Label _lbTeamName = null!, _lbTeamOverall = null!;
    [Node] KivLogoChanger _logoChangerTeamLogo = null!;
    [Node] KivSpriteChanger _spriteChangerOverall = null!;

    public void SetInfo(TeamDetailInfo? info)
    {
        Node.Active = info is not null;
        if (info is null) return;
        // An overall of 0 counts as not given and is worked out from the roster.
        int overall = info.overall == 0 ? info.teamRoster.GetOverall() : info.overall;
        _lbTeamName.Text = info.team.teamName ?? "";
        _lbTeamOverall.Text = KivUtils.ConvertComma(overall);
        _logoChangerTeamLogo.SetInfo(info.team.badgeCode);
        _spriteChangerOverall.SetSprite(TeamRoster.GetOverallGrade(overall));
    }
}
