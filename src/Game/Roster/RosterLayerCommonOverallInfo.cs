/*
 * Shows the overall of the page in view. SetInfo writes title and number, and asks the overridden
 * GetOverall for the latter, so that each kind of screen chooses its own stat type.
 */
namespace Game;

/// <summary>The overall of a line-up's fielders or pitchers.</summary>
public class RosterLayerCommonOverallInfo : Component
{
    [Node] KivLabelChangerParser _labelChangerParserTitle = null!;
    [Node] Label _lbOverall = null!;

    public virtual void SetInfo(TeamRoster roster, PlayerCategory playerCategory, string playerCardMode)
    {
        // The title's texts are ordered: 0 for fielders, 1 for pitchers.
        _labelChangerParserTitle.SetLabel(playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? 0 : 1);
        _lbOverall.Text = KivUtils.ConvertComma(GetOverall(roster, playerCategory, playerCardMode));
    }

    /// <summary>
    /// Gives 0 unless a subclass overrides it.
    /// </summary>
    public virtual int GetOverall(TeamRoster roster, PlayerCategory playerCategory, string playerCardMode) => 0;
}

/// <summary>That of the own club.</summary>
public sealed class RosterLayerOverallInfoMyTeam : RosterLayerCommonOverallInfo
{
    /// <summary>
    /// The arena decides first: the card mode matters only outside it, where Deck takes the deck
    /// stats and other modes the normal ones.
    /// </summary>
    public override int GetOverall(TeamRoster roster, PlayerCategory playerCategory, string playerCardMode) => roster.GetOverall(playerCategory,
        GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA ? StatType.STAT_TYPE_ARENA : playerCardMode == CardMode.Deck ? StatType.STAT_TYPE_DECK : StatType.STAT_TYPE_NORMAL);
}

/// <summary>That of another club: without its condition, which is its own affair.</summary>
public sealed class RosterLayerOverallInfoOtherTeam : RosterLayerCommonOverallInfo
{
    /// <summary>
    /// A tournament can show the own club on this screen too, and it then gets its normal stats.
    /// </summary>
    public override int GetOverall(TeamRoster roster, PlayerCategory playerCategory, string playerCardMode) => roster.GetOverall(playerCategory,
        GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.TOURNAMENT && GameContext.Instance.IsMyTeam(roster.teamId) ? StatType.STAT_TYPE_NORMAL : StatType.STAT_TYPE_DECK);
}

/// <summary>That of a clan match.</summary>
public sealed class RosterLayerOverallInfoCVC : RosterLayerCommonOverallInfo
{
    /// <summary>
    /// Neither match type nor card mode changes this one.
    /// </summary>
    public override int GetOverall(TeamRoster roster, PlayerCategory playerCategory, string playerCardMode) => roster.GetOverall(playerCategory, StatType.STAT_TYPE_DECK);
}
