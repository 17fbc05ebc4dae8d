namespace Game;

/// <summary>One entry of the news: who speaks, what he says, and what can be answered.</summary>
public sealed class FeedNode : Component
{
    const int FullOverall = 100;

    [Node] Label m_lbOverall = null!, m_lbOverallOver100 = null!;
    [Node("rlMsg")] KivRichLabelWrap m_rlMsg = null!;
    [Node] KivSwitch m_switchPhotoType = null!, m_switchOverallType = null!;
    [Node] KivSpriteChanger m_changerPhotoNormal = null!, m_changerOverall = null!, m_sprBg = null!;
    [Node("switchPhotoType")] PersonPhoto m_photo = null!;
    [Node] Node m_goContent = null!, m_sprEmptyUp = null!, m_sprEmptyDown = null!;
    int m_replyNo;

    public TeamFeed m_feed { get; private set; } = null!;

    public void Create(TeamFeed feed)
    {
        m_feed = feed;
        m_rlMsg.Show(CommonFeed.Text(feed.msg));
        m_sprBg.SetDefaultSprite(feed.gameResult, "");
        ShowSpeaker();
        if (feed.data is null || TemplateOf(feed.data) is not { } template) return;
        var pool = SceneObjectPool.Instance;
        var parked = pool != null ? pool.getObject(template) : null;
        var view = parked != null ? parked.Copy(m_goContent) : Templates.Current.Create(template, m_goContent);
        (view.LocalScale, view.Active) = (Vector3.One, true);
        var content = view.GetBelow<CommonFeed>()!;
        content.SetInfo(feed, this);
        m_sprEmptyUp.SetSize(1, content.EMPTY_HEIGHT_UP);
        m_sprEmptyDown.SetSize(1, content.EMPTY_HEIGHT_DOWN);
    }

    static string? TemplateOf(FeedData data) => data.type switch
    {
        "COMPARE" => "Go_feed_compare",
        "SELECT" => ((SelectFeedData)data).replyCnt == 2 ? "Go_feed_button_select2" : "Go_feed_button_select3",
        "BUTTON" or "TEAM_STRATEGY" or "TM_AROUSAL" or "TM_OTHER_SP_ASK" => "Go_feed_button",
        "LINK" => "Go_feed_button_link",
        "KEY_PLAYER" => "Go_feed_keyPlayer",
        "MISSION" => "Go_feed_mission",
        "FA" => "Go_feed_FA",
        "YEAR_FA" => "Go_feed_year_FA",
        "TM_COMPARE" => "Go_feed_tournament_compare",
        "TM_EQUIPMENT" => "Go_feed_tournament_equipment",
        "TM_SP" => "Go_feed_tournament_sp",
        "TM_OTHER_SP" => "Go_feed_tournament_otherSP",
        _ => null,
    };

    // A player who has left the club speaks as the club.
    void ShowSpeaker()
    {
        if (m_feed.creator != TeamFeed.TEAM_FEED_CREATOR_PLAYER || m_feed.player is not { } player)
        {
            m_switchPhotoType.SetCase("normal");
            m_changerPhotoNormal.SetDefaultSprite(m_feed.creator, TeamFeed.TEAM_FEED_CREATOR_ANALYST);
            return;
        }
        m_switchPhotoType.SetCase("player");
        m_photo.SetInfo(player.imgPath);
        int overall = player.GetOverall(StatType.STAT_TYPE_NORMAL);
        m_switchOverallType.SetCase(overall < FullOverall ? "default" : "100more");
        m_lbOverall.Text = m_lbOverallOver100.Text = (overall % FullOverall).ToString("00");
        m_changerOverall.SetSprite(Player.GetCost(overall).ToString());
    }

    // ---- answering

    public void OnClickBtn(int replyNo)
    {
        m_replyNo = replyNo;
        if (m_feed.IsTournament) KivNetAPI.ReplyTournamentFeed(this, processFeedNode, ProcessError, m_feed.roundNo, m_feed.feedNo, replyNo);
        else KivNetAPI.ReplyFeed(this, processFeedNode, ProcessError, m_feed.feedNo, replyNo);
    }

    void processFeedNode(JsonNode data)
    {
        var news = Node.GetAbove<NewsLayer>()!;
        var result = JsonUtils.GetNode(data, "result");
        if (result is not null && m_feed.feedDataType != "FA" && JsonUtils.GetString(result, "type") == "REWARD")
        {
            // the club changes when the reward has been seen
            CommonRecvRewardPopup.create("DEFAULT", data, null, reward: JsonUtils.GetNode(result, "reward"));
        }
        else
        {
            Take(data);
            if (m_feed.feedDataType == "FA" && result is not null)
                PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, new PlayerGet(result), null, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, null, false, PlayerGetPopup_Appear.NoPack);
            else if (m_feed.feedDataType == "TEAM_COLOR") KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Tactic_001);
        }
        news.Refresh(data);
    }

    static void Take(JsonNode? data)
    {
        GameContext.Instance.TakeTeam(data);
        GameContext.Instance.TakeRoster(data);
    }

    bool ProcessError(string code, JsonNode? errorParams)
    {
        if (code is not ("ALREADY_REPLY" or "CANNOT_RECV_REWARD"))
            return YearSelectPopup.Answers(code, years => KivNetAPI.ReplyFeed(this, processFeedNode, ProcessError, m_feed.feedNo, m_replyNo, "yearOption" + string.Concat(years.Years.Select(y => $",{y}"))));
        Take(errorParams);
        var news = Node.GetAbove<NewsLayer>()!;
        KivUtils.CreateCommonOkPopup(code == "ALREADY_REPLY" ? LOCALIZINGID.Pop_Alert_Feed_001 : LOCALIZINGID.Pop_Reward_Common_002, () =>
        {
            if (errorParams is not null) news.Refresh(errorParams);
            else UILobby.Instance.ReturnToMain();
            Popup.Instance.HideAll();
        }, false);
        return true;
    }
}
