/*
 * Shows one place of a line-up: the player's card, a header for pitchers and a message when nobody
 * holds it. RosterLayerPlayers calls SetInfo with values it has already worked out, and
 * OnClickSlot later acts on what was kept from that call.
 */
namespace Game;

/// <summary>A place of a line-up with the card of who holds it.</summary>
public sealed class RosterLayerPlayersSlot : Component
{
    public enum CLICK_STATE { PROFILE, BIGCARD }
    public enum PITCHER_HEADER_TYPE { NONE, DEFAULT, SCHEDULE }
    /// <summary>
    /// The order is the order of the header texts, and the names must match the node keys: "SP_3"
    /// parses to 2, "RP_1" to 5.
    /// </summary>
    public enum PITCHER_SLOT_POS { SP_1, SP_2, SP_3, SP_4, SP_5, RP_1, RP_2, RP_3, RP_4, CP }

    const string CASE_EMPTY_TRUE = "TRUE", CASE_EMPTY_FALSE = "FALSE";
    const int NextStart = 5;                // its text follows those of the five starters

    [Node(Optional = true)] KivSwitch? _switchPitcherHeader;
    [Node(Optional = true)] KivLabelChangerParser? _labelChangerParserPos;
    [Node(Optional = true)] KivLabelChangerParser? _labelChangerParserSchedule;
    [Node] KivSwitch _switchEmptyMessage = null!;
    [Node] PlayerCardLarge _playerCardLarge = null!;
    TeamPlayer? _player;
    string _playerCardMode = "";
    PlayerCategory _playerCategory;
    CLICK_STATE _clickState;
    Action? onClickNullSlot;

    public void SetInfo(TeamPlayer? player, string playerCardMode, string fixedPos, PITCHER_HEADER_TYPE pitcherHeaderType, CLICK_STATE clickState, string key, Action? onClickNullSlot, bool isNext)
    {
        (this.onClickNullSlot, _player, _playerCardMode, _clickState) = (onClickNullSlot, player, playerCardMode, clickState);
        // The category follows from the header, so the starting pitcher on the field page, who
        // comes with NONE, counts as a fielder here.
        _playerCategory = pitcherHeaderType == PITCHER_HEADER_TYPE.NONE ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER;
        // For an empty place the card isn't touched; the switch at the end tells the two cases
        // apart.
        if (player is not null) _playerCardLarge.SetInfo(new(player, playerCardMode, fixedPos, true));
        if (_switchPitcherHeader != null)
        {
            _switchPitcherHeader.Node.Active = pitcherHeaderType != PITCHER_HEADER_TYPE.NONE;
            // The switch's cases are named like the enum's members, so renaming a member breaks
            // the header.
            _switchPitcherHeader.SetCase(pitcherHeaderType.ToString());
        }
        // The key is parsed for pitcher headers only: a field key such as "LF" is no member and
        // would throw.
        if (_labelChangerParserPos != null && pitcherHeaderType == PITCHER_HEADER_TYPE.DEFAULT) _labelChangerParserPos.SetLabel((int)Enum.Parse<PITCHER_SLOT_POS>(key));
        // in a tournament all starters are marked, but only one is next
        if (_labelChangerParserSchedule != null && pitcherHeaderType == PITCHER_HEADER_TYPE.SCHEDULE) _labelChangerParserSchedule.SetLabel(isNext ? NextStart : (int)Enum.Parse<PITCHER_SLOT_POS>(key));
        _switchEmptyMessage.SetCase(player is null ? CASE_EMPTY_TRUE : CASE_EMPTY_FALSE);
    }

    void OnClickSlot()
    {
        // While the tutorial runs, clicks on places do nothing, empty ones included.
        if (TutorialManager.IsRunning) return;
        if (_player is null) onClickNullSlot?.Invoke();
        else if (_clickState == CLICK_STATE.PROFILE) GameContext.Instance.pushJob(() =>             // after the team is saved
        {
            OpenProfile(_player, _playerCategory);
            return false;
        }, true);
        else PopupRecieveBigCard.create(new(_player, _playerCardMode, -136, true, true), null, null, true, false);
    }

    /// <summary>Going back from another screen opens the profile again from what is kept here.</summary>
    internal static void OpenProfile(TeamPlayer player, PlayerCategory category)
    {
        // The category is kept for the roster screen and the player for the profile, both before
        // the profile opens.
        StackContext2.Instance.PushParam(LAYER_TYPE.ROSTER, category);
        StackContext2.Instance.PushParam(LAYER_TYPE.PLAYER_PROFILE, player);
        UILobby.Instance.OpenProfile(player, category);
    }
}
