namespace Game;

/// <summary>Who the own club is, with its name, greeting and core players to change.</summary>
public sealed class TeamInfoTeam : Component
{
    [Node] TeamInfoCorePlayerCardFielder m_playerCardFielder = null!;
    [Node] TeamInfoCorePlayerCardPitcher m_playerCardPitcher = null!;
    TeamDetailInfo m_teamDetailInfo = null!;

    ClubProfile Profile => Node.Get<ClubProfile>()!;

    public void SetInfo(TeamDetailInfo info)
    {
        m_teamDetailInfo = info;
        Profile.SetInfo(info, GameContext.Instance.GetTeam().badgeCode);
        m_playerCardFielder.SetInfo(info);
        m_playerCardPitcher.SetInfo(info);
    }

    void OnClickChangeName()
    {
        KivNetAPI.GetTeamNameChangeInfo(this, data => ChangeNamePopup.create(m_teamDetailInfo.team, new(JsonUtils.GetNode(data, "item")), OnNameChanged, false));
    }

    void OnNameChanged(Team team)
    {
        m_teamDetailInfo.team.teamName = team.teamName;
        GameContext.Instance.updateTeam(team, false);
        Profile.SetInfo(m_teamDetailInfo, team.badgeCode);
    }

    void OnClickChangeGreeting()
    {
        if (!m_teamDetailInfo.greetingRestricted) ChangeGreetingPopup.create(ChangeGreetingPopup.GreetingType.GREETING_TYPE_TEAM, m_teamDetailInfo.greeting, OnGreetingChanged, false);
    }

    public void OnGreetingChanged(string greeting)
    {
        m_teamDetailInfo.greeting = greeting;
        Profile.ShowGreeting(m_teamDetailInfo);
    }
}
