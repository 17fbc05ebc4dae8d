namespace Game;

/// <summary>One of the two players who stand for the club.</summary>
public abstract class TeamInfoCorePlayerCard(PlayerCategory category) : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    TeamDetailInfo info = null!;

    TeamPlayer? Player => category == PlayerCategory.PLAYER_CATEGORY_PITCHER ? info.corePitcher : info.coreFielder;

    public void SetInfo(TeamDetailInfo club)
    {
        info = club;
        m_playerCard.Node.Active = Player is not null;
        if (Player is { } player) m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, 0, true, false));
    }

    void OnClickCard()
    {
        if (Player is { } player) BigPlayerCardPopup.create(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, true), null, null, true, false);
    }

    void OnClickCardChanged()
    {
        if (!GuideMissionManager.Instance.IsEndMissions())
        {
            KivUtils.CreateCommonOkPopup(LOCALIZINGID.AlertCorePlayerChange_002);
            return;
        }
        CorePlayerListPopup.create(category, GameContext.Instance.GetRoster(), OnSelectCorePlayer, false);
    }

    void OnSelectCorePlayer(TeamPlayer coreFielder, TeamPlayer corePitcher)
    {
        (info.coreFielder, info.corePitcher) = (coreFielder, corePitcher);
        SetInfo(info);
    }
}

public sealed class TeamInfoCorePlayerCardFielder() : TeamInfoCorePlayerCard(PlayerCategory.PLAYER_CATEGORY_FIELDER);
public sealed class TeamInfoCorePlayerCardPitcher() : TeamInfoCorePlayerCard(PlayerCategory.PLAYER_CATEGORY_PITCHER);
