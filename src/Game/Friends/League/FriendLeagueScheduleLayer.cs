namespace Game;

/// <summary>The club's games in its league: those at home, which it plays itself, and those away.</summary>
public sealed class FriendLeagueScheduleLayer : CommonLayer
{
    [Node] Label m_lbCnt = null!;
    [Node] Node m_goFriendLeagueScheduleSlot = null!, m_goHomeGames = null!, m_goAwayGames = null!;
    readonly List<FriendLeagueScheduleSlot> home = [], away = [];

    public override void SetInfo(JsonNode data)
    {
        var schedule = new FriendLeagueSchedule(data);
        m_lbCnt.Fill(Math.Min(schedule.currGameCnt + 1, schedule.totalGameCnt), schedule.totalGameCnt);
        Rows.Fill(home, m_goFriendLeagueScheduleSlot, m_goHomeGames, schedule.atkGames.Index(), (slot, game) => slot.SetInfo(game.Item, game.Index + 1, true, schedule));
        Rows.Fill(away, m_goFriendLeagueScheduleSlot, m_goAwayGames, schedule.defGames.Index(), (slot, game) => slot.SetInfo(game.Item, game.Index + 1, false, schedule));
        if (schedule.currGameCnt < schedule.totalGameCnt) FollowOthers(() => KivNetAPI.GetFriendLeagueSchedule(this, SetInfo));
    }

    public override void OnClickBack() => FriendLeagueWay.Back(this);
}

/// <summary>A game, with its score once it has been played.</summary>
public sealed class FriendLeagueScheduleSlot : Component
{
    const int Lost = 0, Won = 1;

    [Node] Label m_lbRound = null!, m_lbTeamName = null!, m_lbScoreMine = null!, m_lbScoreOther = null!;
    [Node] KivLogoChanger m_logoTeam = null!;
    [Node] KivSpriteChanger m_changerResult = null!;
    [Node] KivSwitch m_switchState = null!;
    [Node] Node m_goCurrent = null!;

    public void SetInfo(FriendLeagueGame game, int no, bool isHome, FriendLeagueSchedule schedule)
    {
        var other = schedule.findTeam(isHome ? game.awayTeamId : game.homeTeamId);
        m_lbRound.Text = $"{no}";
        m_lbTeamName.HasMarks = false;
        m_lbTeamName.Text = other?.teamName ?? "";
        m_logoTeam.SetInfo(other?.badgeCode);
        m_goCurrent.Active = isHome && !game.IsFinished && no == schedule.nextGameNo;
        m_switchState.SetCase(game.IsFinished ? "finished" : "ready");
        if (!game.IsFinished) return;
        var (own, others) = isHome ? (game.homeScore, game.awayScore) : (game.awayScore, game.homeScore);
        (m_lbScoreMine.Text, m_lbScoreOther.Text) = ($"{own}", $"{others}");
        m_lbScoreMine.Node.Get<KivColorChanger>()!.SetColor(own > others ? Won : Lost);
        m_lbScoreOther.Node.Get<KivColorChanger>()!.SetColor(others > own ? Won : Lost);
        m_changerResult.SetSprite(own > others ? "win" : own < others ? "lose" : "draw");
    }
}
