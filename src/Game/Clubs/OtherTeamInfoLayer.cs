namespace Game;

/// <summary>Another club's page. Every place that names a club leads here by UILobby.VisitClub.</summary>
public sealed class OtherTeamInfoLayer : CommonLayer
{
    public enum TYPE_FROM_LAYER { NONE, LEAGUE }

    [Node] Node m_goBtnAddFriend = null!, m_goBtnSchedule_ios = null!, m_goBtnSchedule_aos = null!;
    [Node] PlayerCardLarge m_playerCardFielder = null!, m_playerCardPitcher = null!;
    JsonNode m_jsonDataTeamInfo = null!;
    TeamDetailInfo m_teamDetailInfo = null!;

    public override void SetInfo(JsonNode data) => SetInfo(data, TYPE_FROM_LAYER.NONE);

    public void SetInfo(JsonNode data, TYPE_FROM_LAYER fromLayer)
    {
        if (data is null) return;                       // who opens the screen hands over the club later
        (m_jsonDataTeamInfo, m_teamDetailInfo) = (data, new(data));
        Node.Get<ClubProfile>()!.SetInfo(m_teamDetailInfo, m_teamDetailInfo.team.badgeCode);
        foreach (var (card, player) in new[] { (m_playerCardFielder, m_teamDetailInfo.coreFielder), (m_playerCardPitcher, m_teamDetailInfo.corePitcher) })
        {
            card.Node.Active = player is not null;
            if (player is not null) card.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE));
        }
        foreach (var schedule in new[] { m_goBtnSchedule_ios, m_goBtnSchedule_aos }) schedule.Active = fromLayer == TYPE_FROM_LAYER.LEAGUE;
        m_goBtnAddFriend.Active = m_teamDetailInfo.friendReqAvailable;
    }

    void OnClickFielderCard() => ShowCard(m_teamDetailInfo.coreFielder);
    void OnClickPitcherCard() => ShowCard(m_teamDetailInfo.corePitcher);

    static void ShowCard(TeamPlayer? player)
    {
        if (player is not null) BigPlayerCardPopup.create(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, true), null, null, true, false);
    }

    void OnClickAddFriend()
    {
        if (GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_GUEST) LinkController.OfferAccount();
        else FriendListSlot.SendRequest(this, m_teamDetailInfo.team.teamId, _ => m_goBtnAddFriend.Active = false);
    }

    void OnClickSchedule()
    {
        StackContext2.Instance.PushParam(LAYER_TYPE.LEAGUE_SCHEDULE_OTHER, m_teamDetailInfo.team.teamId);
        KivNetAPI.GetLeagueSchedule(this, m_teamDetailInfo.team.teamId, UILobby.Instance.processOtherTeamInfoSchedule);
    }

    void OnClickRoster() => UILobby.Instance.MoveOtherRoster(m_jsonDataTeamInfo);

    /// <summary>Sounds even when there is no way back.</summary>
    public override void OnClickBack()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BACK);
        if (IsAvailableBack() && _androidHardwareBackKeyEnable) UILobby.Instance.gotoBack();
    }
}
