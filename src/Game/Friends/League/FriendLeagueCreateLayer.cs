namespace Game;

/// <summary>Founds a league: its kind and stake, its title, perhaps a password, and who may play.</summary>
public sealed class FriendLeagueCreateLayer : CommonLayer
{
    sealed record Draft(string Category, int Type, string Title, string Password, string Deck, int OverallType);

    const int ShortestTitle = 2;
    const string Begun = "begun";

    [Node] KivRadio m_radioBtn = null!, m_radioCost = null!;
    [Node] KivSwitch m_switchExplanation = null!, m_switchPrize = null!;
    [Node] List<Label> m_listLabelType = [], m_listLabelCost = [], m_listLabelPrize = [];
    [Node] Label m_lbLeagueName = null!, m_lbPassward = null!, m_lbOverall = null!, m_lbAp = null!;
    [Node] KivSwitch m_switchTeamSelectd = null!;
    [Node] KivLogoChanger m_logoTeamSelect = null!;
    [Node] TextureWidget m_texRewardItem = null!;
    FriendLeagueCreateInfo m_pInfo = new(null);
    FriendLeagueType type = new(null);
    string category = FriendLeague.BASIC, deck = "";
    int overallType = 1;

    int Price => m_pInfo.createAp + type.sponsorAp + type.joinAp;
    List<FriendLeagueType> TypesOf(string category) => m_pInfo.types.GetValueOrDefault(category, []);

    public override void SetInfo(JsonNode data)
    {
        m_pInfo = new(data);
        if (m_pInfo.rewardImgPath != "") KivUtils.SetTexture(m_pInfo.rewardImgPath, m_texRewardItem);
        var begun = GetPreObj(Begun, true) as Draft;
        if (begun is not null) (category, m_lbLeagueName.Text, m_lbPassward.Text, deck, overallType) = (begun.Category, begun.Title, begun.Password, begun.Deck, begun.OverallType);
        // Not every server has leagues of each kind.
        foreach (var button in m_radioBtn.toggleButtons) m_radioBtn.SetToggleEnableBtn(button.Key, TypesOf(button.Key).Count > 0);
        if (TypesOf(category).Count == 0 && m_radioBtn.toggleButtons.Find(b => !b.Disabled) is var first && first != null) category = first.Key;
        ShowCategory();
        if (begun is not null && TypesOf(category).Count > begun.Type) ShowType(begun.Type);
        SetUpdateJob();
    }

    public override bool CommonUpdateJob()
    {
        int no = Math.Max(0, TypesOf(category).IndexOf(type));
        SetObjForParam(Begun, new Draft(category, no, m_lbLeagueName.Text, m_lbPassward.Text, deck, overallType));
        return base.CommonUpdateJob();
    }

    void OnPressCategory()
    {
        if (m_radioBtn.PressedButtonKey == category) return;
        category = m_radioBtn.PressedButtonKey;
        if (!m_pInfo.overallOptions.GetValueOrDefault(category, []).Contains(overallType)) overallType = 1;
        ShowCategory();
    }

    void OnPressCost() => ShowType(int.Parse(m_radioCost.PressedButtonKey));

    void ShowCategory()
    {
        var types = TypesOf(category);
        m_radioBtn.SetToggle(category);
        m_switchExplanation.SetCase(category);
        for (int i = 0; i < m_listLabelType.Count; i++)
        {
            bool isThere = i < types.Count;
            m_radioCost.toggleButtons[i / 2].Node.Active = i / 2 < types.Count;
            m_listLabelType[i].Text = i / 2 < types.Count ? types[i / 2].name : "";
            m_listLabelCost[i].Text = i / 2 < types.Count ? KivUtils.ConvertComma(types[i / 2].sponsorAp + types[i / 2].joinAp) : "";
        }
        if (types.Count > 0) ShowType(types.Count - 1);           // the dearest comes first
    }

    void ShowType(int no)
    {
        type = TypesOf(category)[no];
        m_radioCost.SetToggle(no);
        m_switchPrize.SetCase(type.existPrize() ? "PRIZE" : "BASIC");
        foreach (var (label, prize) in m_listLabelPrize.Zip(type.prizes)) label.Text = KivUtils.ConvertComma(prize);
        ShowConditions();
    }

    void ShowConditions()
    {
        m_switchTeamSelectd.SetCase(deck == "" ? "none" : "select");
        m_logoTeamSelect.SetInfo(deck);
        m_lbOverall.Text = FriendLeague.LimitOf(deck, m_pInfo.getOverallTypeName(overallType));
        m_lbAp.Text = KivUtils.ConvertComma(m_pInfo.createAp);
    }

    void OnClickOption()
    {
        FriendLeagueOptionPopup.create(m_pInfo, category, deck, overallType, (newDeck, newOverallType) =>
        {
            (deck, overallType) = (newDeck, newOverallType);
            ShowConditions();
        });
    }

    // ---- founding

    void OnChangeTitle() => m_lbLeagueName.Text = ClanCreateLayer.OneLine(m_lbLeagueName.Text);

    void OnClickOpenLeague()
    {
        if (m_lbLeagueName.Text.Trim().Length < ShortestTitle) UILobby.Instance.ProcessFriendLeagueError("INVALID_FRIEND_LEAGUE_TITLE_LENGTH", null);
        else if (type.typeCode != "") ClanCommonConfirm.create("friendLeagueOpenConfirm_v2", KivUtils.ConvertComma(Price), () => KivNetAPI.CreateFriendLeague(this, type.typeCode, m_lbLeagueName.Text, m_lbPassward.Text, deck, overallType, data =>
        {
            GameContext.Instance.TakeTeam(data);
            UILobby.Instance.ChangeFriendLeagueView(data);
        }, UILobby.Instance.ProcessFriendLeagueError));
    }

    public override void OnClickBack() => FriendLeagueWay.Back(this);
}

/// <summary>From a league's side screens the way back leads to where the club stands.</summary>
static class FriendLeagueWay
{
    public static void Back(CommonLayer screen)
    {
        if (!screen.IsAvailableBack()) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BACK);
        Ask(screen);
    }

    public static void Ask(CommonLayer screen) => KivNetAPI.GetFriendLeague(screen, UILobby.Instance.processFriendLeague);

    /// <summary>The same screen goes on with what is new; another one opens in its place.</summary>
    public static void Follow(CommonLayer screen, string dataType, Action<JsonNode> show) => KivNetAPI.GetFriendLeague(screen, data =>
    {
        if (JsonUtils.GetString(data, "dataType") == dataType) show(data); else UILobby.Instance.processFriendLeague(data);
    });

    /// <summary>Others may have been quicker: then the screen shows how it is now.</summary>
    public static bool OnRefused(CommonLayer screen, string errorCode, JsonNode? errorParams)
    {
        bool isTold = UILobby.Instance.ProcessFriendLeagueError(errorCode, errorParams);
        if (errorCode is "CANNOT_JOIN_FRIEND_LEAGUE" or "ALREADY_FRIEND_LEAGUE_STARTED" or "CANNOT_LEAVE_FRIEND_LEAGUE" or "NOT_EXIST_FRIEND_LEAGUE") screen.WhenFree(() => Ask(screen));
        return isTold;
    }
}
