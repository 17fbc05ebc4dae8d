namespace Game;

/// <summary>Leads to another screen.</summary>
public sealed class FeedLink : CommonFeed
{
    const string LINK_MAIN = "MAIN", LINK_SKILL_ALBUM = "SKILL_ALBUM", LINK_TOURNAMENT_GAME = "TOURNAMENT_GAME";

    [Node] Label m_lbNormal = null!, m_lbSelect = null!;
    [Node] Node m_goIconTouch = null!;
    LinkFeedData m_linkData = null!;

    protected override void Show(TeamFeed feed)
    {
        m_linkData = (LinkFeedData)feed.data!;
        m_lbNormal.Text = m_lbSelect.Text = Text(m_linkData.linkLabel);
        Point(m_goIconTouch, m_linkData.focus);
    }

    void OnClickLink()
    {
        if (IsTutorial && !m_linkData.enable)
        {
            TutorialManager.Instance.IsClosedWay();             // the coach says what comes first
            return;
        }
        switch (m_linkData.linkLoc)
        {
            case LINK_MAIN: KivNetAPI.FinishTutorial(this, FinishTutorial); break;
            case LINK_SKILL_ALBUM: KivNetAPI.getSkillBooksAll(this, OpenSkill); break;
            case LINK_TOURNAMENT_GAME: KivNetAPI.GetTournamentResult(this, UILobby.Instance.ShowTournamentGame); break;
            default: Node.Get<LinkController>()!.SetInfo(m_linkData.linkLoc, LinkController.CALL_BACK_TYPE.NONE); break;
        }
    }

    // "P|CODE" names a pitchers' skill, "F|CODE" a fielders'.
    void OpenSkill(JsonNode data)
    {
        var parts = m_linkData.linkData.Split('|');
        bool isPitcher = parts[0].Equals("P", StringComparison.OrdinalIgnoreCase);
        UILobby.Instance.OpenSkillBook(data, isPitcher ? SkillBookLayer.SkillCategory.SKILL_CATEGORY_PICTCHER : SkillBookLayer.SkillCategory.SKILL_CATEGORY_FIELDER, parts.Length > 1 ? parts[1] : null);
    }

    static void FinishTutorial(JsonNode data)
    {
        bool isFinished = JsonUtils.GetBool(data, "isFinished");
        GameContext.Instance.setAttendanceNuAvailable(isFinished);
        if (!isFinished) return;
        TutorialManager.Instance.Leave();
        UILobby.Instance.ReturnToMain();
    }
}
