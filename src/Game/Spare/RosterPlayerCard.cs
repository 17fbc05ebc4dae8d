/*
 * Shows one player of a line-up and answers clicks on the card. The derived classes call Show with
 * a mode that depends on whose team it is; Show remembers the player for the click methods, which
 * do nothing while there is none. _isMyTeam, set by the derived classes, helps to decide in which
 * mode the big card opens.
 */
namespace Game;

/// <summary>A player's place in a clan's line-up.</summary>
public abstract class RosterPlayerCard : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    protected TeamPlayer? player;
    protected bool _isMyTeam;

    protected abstract PlayerCategory Category { get; }

    /// <summary>
    /// The player is stored while the argument is built, so the card and later clicks mean the same
    /// one.
    /// </summary>
    protected void Show(TeamPlayer shown, string mode, string fixedPos) => m_playerCard.SetInfo(new(player = shown, mode, fixedPos));

    void OnClickCard()
    {
        if (player is null || TutorialManager.IsRunning) return;
        RosterLayerPlayersSlot.OpenProfile(player, Category);
    }

    protected virtual void OnClickCardAndCreatePopup()
    {
        if (player is null) return;
        // The 'or' belongs to the pattern, so both match types also need the own team. An own card
        // in LADDER gets MODE_ALL; an own card in a match type not named here gets MODE_DECK.
        bool isOwnMode = _isMyTeam && GameData.Instance.CurrentMatchType is GameData.MATCH_TYPE.LADDER or GameData.MATCH_TYPE.TOURNAMENT;
        PopupRecieveBigCard.create(new(player, isOwnMode ? PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL : PlayerCardBig.BIG_PLAYER_CARD_MODE_DECK, -136, true, true), null, null, true, false);
    }
}

/// <summary>A fielder's place.</summary>
public sealed class RosterPlayerCardFielder : RosterPlayerCard
{
    protected override PlayerCategory Category => PlayerCategory.PLAYER_CATEGORY_FIELDER;

    public void SetInfo(TeamPlayer player, string fixedPos)
    {
        Show(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, fixedPos);
        _isMyTeam = true;
    }

    public void SetOtherInfo(TeamPlayer player, string fixedPos) => Show(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_DECK, fixedPos);
}

/// <summary>A pitcher's place; the one who starts next has a mark.</summary>
public sealed class RosterPlayerCardPitcher : RosterPlayerCard
{
    [Node(Optional = true)] KivSwitch? m_switchReserve;

    protected override PlayerCategory Category => PlayerCategory.PLAYER_CATEGORY_PITCHER;

    public void SetInfo(TeamPlayer player, string fixedPos, bool isReserve) => Show(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, fixedPos, isReserve);
    public void SetOtherInfo(TeamPlayer player, string fixedPos, bool isReserve) => Show(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_DECK, fixedPos, false);

    protected override void OnClickCardAndCreatePopup()
    {
        // Ownership is found from the team's id at the click, before the base method reads it.
        _isMyTeam = player is not null && GameContext.Instance.IsMyTeam(player.teamId);
        base.OnClickCardAndCreatePopup();
    }

    void Show(TeamPlayer player, string mode, string fixedPos, bool isReserve)
    {
        Show(player, mode, fixedPos);
        // A template may leave the switch out; then there is no mark to set.
        if (m_switchReserve != null) m_switchReserve.SetCase(isReserve ? "1" : "0");
    }
}
