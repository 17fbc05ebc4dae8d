namespace Game;

/// <summary>The bracket of the post season, with the games of its three series.</summary>
public sealed class PostSeasonLayer : CommonLayer
{
    [Node] KivSpriteChanger m_sprChangerLeagueGrade = null!, m_sprChangerLeagueGradeShadow = null!;
    [Node] KivSwitch m_switchChangerLeagueGradeName = null!, m_switchLine = null!;
    [Node] List<PostSeasonTeamSlot> m_listTeamSlot = [];
    [Node] PostSeasonTeamSlot m_teamSlotChamp = null!;
    [Node] PostSeasonGameResult m_resultSP = null!, m_resultPO = null!, m_resultCS = null!;
    [Node] Node m_goBtnConfirm = null!;
    LeagueTeamList m_pTeamList = new(null);
    PostSeasonGameList m_pGameList = new(null);

    public override void SetInfo(JsonNode data)
    {
        HasTurned();                            // the next series lies under the same button
        var league = new League(data["league"]);
        m_pTeamList = new(data["teams"]);
        m_pGameList = new(data["games"]);

        m_sprChangerLeagueGrade.SetSprite(league.grade.ToString());
        m_sprChangerLeagueGradeShadow.SetSprite(league.grade.ToString());
        m_switchChangerLeagueGradeName.SetCase(league.grade);
        var bracket = new PostSeasonBracket(m_pGameList);
        for (int k = 0; k < m_listTeamSlot.Count; k++)
        {
            m_listTeamSlot[k].SetInfo(m_pTeamList.teams.ElementAtOrDefault(k));
            m_listTeamSlot[k].SetDrop(bracket.IsOut(k));
        }
        m_teamSlotChamp.SetInfo(bracket.Champion is { } champion ? m_pTeamList.find(champion) : null);
        m_switchLine.SetCase(bracket.LineCode);
        ShowSeries(m_resultSP, "SP");
        ShowSeries(m_resultPO, "PO");
        ShowSeries(m_resultCS, "CS");
    }

    void ShowSeries(PostSeasonGameResult result, string series)
    {
        var games = m_pGameList.Of(series);
        result.SetInfo(games);
        if (games is [var first, ..]) result.SetClubs(m_pTeamList.find(first.awayTeamId), m_pTeamList.find(first.homeTeamId)); else result.SetClubs(null, null);
    }

    /// <summary>Who only looks can't go on.</summary>
    public void SetConfirmButtonShown(bool isActive) => m_goBtnConfirm.Active = isActive;

    void OnClickConfirm() => KivNetAPI.ProceedLeague(this, UILobby.Instance.LeagueControllerProcessLeague, OnError);

    bool OnError(string code, JsonNode? errorParams) => UILobby.Instance.changeLeagueView(code, errorParams, false);

    protected override void GoBack()
    {
        if (LayerBackHelper.Instance.GetFromLayer() == LAYER_TYPE.POSTSEASON_SCHEDULE) base.GoBack(); else StatusBar.Instance.OnLogoClick(false);
    }
}
