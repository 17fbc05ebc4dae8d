namespace Game;

/// <summary>Lets a new player choose the club of the big league to build on.</summary>
public sealed class FoundTeamSelectLayer : CommonLayer
{
    const float WidestNarrow = .75f;            // height by width; wider screens have lamps at their sides
    const float SecondsToTurn = .4f;            // until the beams have the colour of the next club

    [Node] KivCoverPageScroll m_pageScroll = null!;
    [Node] Node m_goTeamInfo = null!, m_goRealTeamLogo = null!, m_goLightRight = null!, m_goLightLeft = null!;
    [Node] List<Sprite> m_sprBeam = [];
    [Node] Label teamNameLabel = null!;
    [Node] KivLabelParser _createdYearLabelParser = null!, _victoryCntLabelParser = null!;
    [Node] ClipPlayer m_animTeamInfo = null!;
    List<RealTeam> m_realTeams = [];
    string m_startTeamCode = "", welcome = "";
    int welcomeIdx;
    bool isDragging, isAvailableQuitPopup;

    IEnumerable<RealTeamLogo> Pages => m_pageScroll.GetChildList().Select(p => p.Get<RealTeamLogo>()!);

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    public override void SetInfo(JsonNode? data)
    {
        if (data is not null) GameData.Instance.CurrentFoundData = data;
    }

    protected override void OnStart()
    {
        base.OnStart();
        var teams = RealTeam.getList(JsonUtils.GetNode(GameData.Instance.CurrentFoundData, "realTeams"));
        SetInfo(teams, teams.Count == 0 ? "" : teams[Stage.Current.Random.Next(teams.Count)].teamCode);
    }

    protected override void OnDestroy()
    {
        Popup.Instance.HideSelect(welcome);
        base.OnDestroy();
    }

    public void SetInfo(List<RealTeam> realTeams, string startTeamCode)
    {
        KivUtils.SetCurrLayer(this);
        (m_realTeams, m_startTeamCode) = (realTeams, startTeamCode);
        createTeams();
        m_pageScroll.Init();
        m_pageScroll.SetOnStopFun(OnCenter);
        m_pageScroll.SetOnDragFun(OnDragFun);
        m_goLightLeft.Active = m_goLightRight.Active = Stage.Height / Stage.Current.Width < WidestNarrow;
        m_anim.Play("fade_in_FoundTeamSelect");
    }

    void createTeams()
    {
        m_goTeamInfo.Active = false;
        foreach (var team in m_realTeams)
        {
            var logo = Rows.Add<RealTeamLogo>(m_goRealTeamLogo, m_pageScroll.Node);
            logo.SetInfo(team);
            if (team.teamCode != m_startTeamCode) continue;
            logo.setIsSelected(true);
            SetIsSelected(true, team);
        }
        m_pageScroll.m_iDefaultCur = Math.Max(0, m_realTeams.FindIndex(t => t.teamCode == m_startTeamCode));
        m_pageScroll.m_bLoop = true;
    }

    // ---- choosing

    public void OnDragFun(Node page, int index)
    {
        if (isDragging) return;
        isDragging = true;
        foreach (var logo in Pages) logo.setIsSelected(false);
        SetIsSelected(false, null);
    }

    public void OnCenter(Node page, int index)
    {
        isDragging = false;
        var code = page.Get<RealTeamLogo>()!.getTeamCode();
        foreach (var logo in Pages)
        {
            logo.setIsSelected(logo.getTeamCode() == code);
            if (logo.IsSelected()) SetIsSelected(true, logo.GetSelectedRealTeam());
        }
    }

    void SetIsSelected(bool selected, RealTeam? team)
    {
        if (team is null || !selected)
        {
            m_goTeamInfo.Active = selected;
            return;
        }
        foreach (var beam in m_sprBeam) Tween.Begin<ColourTween>(beam.Node, SecondsToTurn).To = team.Light;
        teamNameLabel.Text = team.teamName;
        _createdYearLabelParser.SetString(team.year.ToString());
        _victoryCntLabelParser.SetString(team.champCnt.ToString());
        OffManager.Instance.AddFun(_ =>
        {
            if (m_goTeamInfo == null || isDragging) return;
            m_goTeamInfo.Active = true;
            m_animTeamInfo.Play();
        });
    }

    void OnClickLeftArrow() => m_pageScroll.Turn(1);
    void OnClickRightArrow() => m_pageScroll.Turn(-1);

    void onSelectBtnClick()
    {
        var logo = m_realTeams.Count == 0 ? null : m_pageScroll.NowTrans().Get<RealTeamLogo>();
        if (logo == null || !logo.IsSelected()) return;
        GameContext.Instance.setSelectedTeamCode(logo.getTeamCode());
        KivNetAPI.GetCorePlayers(this, logo.getTeamCode(), processCorePlayers);
    }

    void processCorePlayers(JsonNode data)
    {
        GameConstant.Init(data["constants"]);
        GameData.Instance.CurrentFoundData = data;
        m_anim.Play("fade_out_FoundTeamSelect");
    }

    [FromClip] public void OnFadeOutFinished() => UILobby.Instance.SetLayerType(LAYER_TYPE.COREPLAYER_SELECT_FIELDER, null, true);

    // ---- the welcome

    [FromClip] public void OnFadeInFinished()
    {
        welcomeIdx = 1;
        Welcome("popup_welcome_1");
    }

    void Welcome(string popup) => UIAlertPopup.create(welcome = popup, onPopupClose, false);

    void onPopupClose()
    {
        Popup.Instance.HideAll();
        if (welcomeIdx >= 3) isAvailableQuitPopup = true;
        else Welcome(welcomeIdx == 1 ? "popup_welcome_1_1" : "popup_welcome_2");
        welcomeIdx++;
    }

    public override void OnClickBack()
    {
        if (isAvailableQuitPopup) onBackBtnClick();
    }

    public void onBackBtnClick() => QuitConfirm.create(false);
}
