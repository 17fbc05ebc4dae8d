namespace Game;

/// <summary>The best of a league and their prizes; then the club's own.</summary>
public sealed class FriendLeagueResultLayer : CommonLayer
{
    [Node] FriendLeagueHead m_head = null!;
    [Node] List<FriendLeagueResultSlot> m_listFriendLeagueResultSlot = [];
    [Node] Node m_goMyRank = null!;
    [Node] Label m_lbMyRank = null!;
    [Node] KivLogoChanger m_logoMyTeam = null!;
    FriendLeagueFinishResult m_pResult = new(null);
    Takings? prize;                             // until it is shown; whoever goes on without a look at it has it all the same

    public override void SetInfo(JsonNode data)
    {
        m_pResult = new(data);
        if (m_pResult.myPrize > 0 || m_pResult.completeAchvs.Count > 0) prize = Takings.Keep(Node, m_pResult.team, null);
        m_head.SetInfo(m_pResult.league);
        for (int i = 0; i < m_listFriendLeagueResultSlot.Count; i++)
            m_listFriendLeagueResultSlot[i].SetInfo(m_pResult.topRankers.ElementAtOrDefault(i), m_pResult.prizes.ElementAtOrDefault(i), m_pResult.existPrize());
        m_goMyRank.Active = m_pResult.myRank > m_pResult.topRankers.Count;
        m_lbMyRank.Fill(m_pResult.myRank);
        m_logoMyTeam.SetInfo(m_pResult.team?.badgeCode);
        SoundPlayer.Instance.Play(m_pResult.topRankers is [{ IsOwn: true }, ..] ? SoundPlayer.SOUND_VICTORY : SoundPlayer.SOUND_APPLAUSE);
        CompleteAchvPopup.Announce(m_pResult.completeAchvs, null);
    }

    void OnClickOk()
    {
        FriendLeagueFinishPopup.create(m_pResult.myPrize, () =>
        {
            if (prize != null) prize.MakeCurrent();
            FriendLeagueWay.Ask(this);
        });
    }

    protected override void GoBack() => OnClickOk();
}

/// <summary>One of the best.</summary>
public sealed class FriendLeagueResultSlot : Component
{
    [Node] KivLogoChanger m_logoTeam = null!;
    [Node] Label m_lbTeamName = null!, m_lbAp = null!;
    [Node] KivSwitch m_switchPrizeType = null!;
    [Node] Node m_goMyTeam = null!;

    public void SetInfo(FriendLeagueTeam? team, int prize, bool existPrize)
    {
        Node.Active = team is not null;
        if (team is null) return;
        m_logoTeam.SetInfo(team.badgeCode);
        m_lbTeamName.HasMarks = false;
        (m_lbTeamName.Text, m_lbAp.Text) = (team.teamName, KivUtils.ConvertComma(prize));
        m_switchPrizeType.SetCase(existPrize ? "prize" : "none");
        m_goMyTeam.Active = team.IsOwn;
    }
}

/// <summary>What the club has won.</summary>
public sealed class FriendLeagueFinishPopup : UIPopup
{
    [Node] KivExtNumberLabel m_lb = null!;
    [Node] KivSwitch m_switch = null!;
    Action closed = () => { };

    public static void create(int myPrize, Action closed)
    {
        var popup = Open<FriendLeagueFinishPopup>("friendLeagueFinishPopup", isAccumulate: false);
        popup.closed = closed;
        popup.Show(myPrize);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => Show(JsonUtils.GetInt(data, "myPrize"));

    void Show(int prize)
    {
        m_lb.CountUp(prize);
        if (prize > 0) SoundPlayer.Instance.Play(SoundPlayer.SOUND_REWARD);
        m_switch.SetCase(prize > 0 ? "true" : "false");
    }

    void OnClickOk()
    {
        Hide();
        closed();
    }

    public override void onBackBtnClick() => OnClickOk();
    public override void onCloseClick() => OnClickOk();
}
