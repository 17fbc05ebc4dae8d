/*
 * Keeps the line-up and category it is given. A click first notes the club in TeamDeckChangeData,
 * then opens the screen for changing players with both.
 */
namespace Game;

/// <summary>Leads on to changing players.</summary>
public sealed class RosterLayerChangeInfo : Component
{
    TeamRoster _roster = null!;
    PlayerCategory _playerCategory;

    public void SetInfo(TeamRoster roster, PlayerCategory playerCategory) => (_roster, _playerCategory) = (roster, playerCategory);

    void OnClick()
    {
        TeamDeckChangeData.Keep(_roster.teamId, false);
        LayerChangeHelper.Create<LeaguePlayerChangeLayerChangeHelper>().ChangeLayer(new() { ["TeamRoster"] = _roster, ["PlayerCategory"] = _playerCategory });
    }
}
