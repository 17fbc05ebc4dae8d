namespace Game;

/// <summary>One of the club's cards, with four pages of what it is and what the club can do with it. It also opens within the list of players.</summary>
public sealed class PlayerProfileLayer : CommonLayer
{
    const string GamePlanTip = "unitTutorialOperationalPolicy";

    public enum PANEL_TYPE { INFO, TRAINING, POTENTIAL, RECORD }

    [Node] public KivRadio m_radioTab = null!;
    [Node] KivRefPrefab m_refPlayerCardBig = null!;
    [Node] CardShow m_show = null!;
    [Node] Node m_goSeasonBuff = null!, m_btnPrevious = null!, m_btnNext = null!;
    [Node] Label m_lbSeasonBuff = null!;
    [Node] PlayerProfileInfo m_playerProfileInfo = null!;
    [Node] PlayerProfileTraining m_playerProfileTraining = null!;
    [Node] PlayerProfilePotential m_playerProfilePotential = null!;
    [Node] PlayerProfileTrait m_playerProfileTrait = null!;
    PlayerCardBig m_card = null!;
    ProfileView? begun;                                     // what it opens with when it starts
    PANEL_TYPE shownPage;
    PANEL_TYPE? missedPage;                                 // what the player leafs through, while he is at a card without it
    bool hasTraitItems, leadsToPoints;

    public PlayerCategory PlayerCategory;
    /// <summary>The list that it opens in, if any.</summary>
    public PlayerListLayer? PlayerListLayer { get; private set; }
    /// <summary>How the player looks at the card now.</summary>
    internal ProfileView View
    {
        get;
        set
        {
            field = value;
            value.Keep();
        }
    } = new();
    /// <summary>The page last asked for.</summary>
    PANEL_TYPE m_panelType => View.Page;

    public TeamPlayer CurrentPlayer { get; private set; } = null!;
    internal PotentialItems? PotentialItems { get; private set; }

    /// <summary>What cards show here: in an arena match, as they were before it.</summary>
    internal string Mode => GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA ? PlayerCardBig.BIG_PLAYER_CARD_MODE_BEFORE_ARENA : PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL;

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerListLayer = Node.GetAbove<PlayerListLayer>();
        m_refPlayerCardBig.OnCreate += card =>
        {
            m_card = card.Get<PlayerCardBig>()!;
            m_card.SetClickCallback(KeepSide);
        };
    }

    protected override void OnEnable() => hasTraitItems = false;

    protected override void OnStart()
    {
        SetCommonInfo();
        if (begun is { Page: not PANEL_TYPE.INFO })
        {
            View = begun;
            SetPanelType(begun.Page);
        }
        if (begun is { IsBack: true })
        {
            m_card.ShowBack();
            KeepSide();
        }
        ExplainGamePlan();
    }

    // Once for each club, when a link has led here for it.
    void ExplainGamePlan()
    {
        var stack = StackContext2.Instance;
        if (stack.FindParams(LAYER_TYPE.NONE) is not { } asked || !asked.HasBoolValue(GamePlanTip)) return;
        stack.Forget(asked);
        var seen = $"{GameContext.Instance.GetRoster().teamId}_{GamePlanTip}";
        if (!asked.GetBoolValue(GamePlanTip) || KivUserDefault.Instance.GetBoolForKey(seen)) return;
        UnitTutorialPopup.create("UnitTutorialPopup004_operationalpolicy", m_playerProfileInfo.GamePlanButton, null, [m_playerProfileInfo.GamePlanButton], () =>
        {
            KivUserDefault.Instance.SetBoolForKey(seen, true);
            Popup.Instance.Hide();
        }, true);
    }

    /// <summary>For previews; in the game the player comes right after.</summary>
    public override void SetInfo(JsonNode? data)
    {
        if (data is null) return;
        var player = GameContext.Instance.GetRoster().players[JsonUtils.GetInt(data, "player")];
        if (JsonUtils.GetNode(data, "potential") is { } set) player._potentialStats = [new(set)];
        SetInfo(player, true);
        KeepPotentialItems(data);
        hasTraitItems = true;
        SetPanelType((PANEL_TYPE)JsonUtils.GetInt(data, "tab"));
    }

    public void SetInfo(TeamPlayer player, bool drawsInfo)
    {
        CurrentPlayer = player;
        SeenCards.Instance.Add([player]);
        ShowCard(player);
        m_show.SetInfo(player);
        m_goSeasonBuff.Active = player.seasonBufStat > 0;
        m_lbSeasonBuff.Fill(player.seasonBufStat);
        m_radioTab.SetToggleEnableBtn($"{(int)PANEL_TYPE.POTENTIAL}", Has(PANEL_TYPE.POTENTIAL));
        m_radioTab.SetToggleEnableBtn($"{(int)PANEL_TYPE.RECORD}", Has(PANEL_TYPE.RECORD));
        Node.GetBelow<PlayerProfileSales>()!.SetInfo(player);
        FollowRest();
        if (!drawsInfo) return;
        missedPage = null;
        SetPanelType(PANEL_TYPE.INFO);
    }

    /// <summary>Opens a card's first page. Another one that was open, or is asked for, follows when the screen starts.</summary>
    internal void Begin(TeamPlayer player, ProfileView view)
    {
        begun = View = view;
        SetInfo(player, true);
    }

    void KeepSide() => View = View with { IsBack = !m_card.IsFront() };

    /// <summary>The big card alone, also with points that haven't been sent.</summary>
    internal void ShowCard(TeamPlayer player)
    {
        m_card.SetInfo(new(player, Mode, -128, true, true));
        KeepSide();
    }

    bool Has(PANEL_TYPE page) => page switch
    {
        PANEL_TYPE.POTENTIAL => CurrentPlayer.playerType != PlayerType.SEASON,
        PANEL_TYPE.RECORD => CurrentPlayer.HasRecords,
        _ => true,
    };

    void FollowRest() => AskAfter(RestedAt, () => KivNetAPI.GetRoster(this, data =>
    {
        UILobby.SetRoster(data);
        if (!Node.ActiveInTree || GameContext.Instance.GetRoster().GetPlayer(CurrentPlayer.playerId) is not { } player) return;
        Keep(player);
        Redraw();
    }));

    // ---- pages

    /// <summary>During automatic training he stays where he is, and hears why.</summary>
    internal bool IsHeldByTraining()
    {
        bool isHeld = m_playerProfilePotential.IsPotentialAutoUpIng();
        if (isHeld) ToastPopupManager.Instance.create(Texts.Of("AutoPotential_Busy"));
        return isHeld;
    }

    void OnClickTab()
    {
        var page = (PANEL_TYPE)int.Parse(m_radioTab.PressedButtonKey);
        missedPage = null;
        if (page == m_panelType) return;
        if (IsHeldByTraining()) m_radioTab.SetToggle((int)m_panelType);
        else
        {
            CurrentPlayer = GameContext.Instance.GetRoster().GetPlayer(CurrentPlayer.playerId) ?? CurrentPlayer;
            if (m_panelType == PANEL_TYPE.TRAINING) ShowCard(CurrentPlayer);
            SetPanelType(page);
        }
    }

    /// <summary>Shows a page as the card is now. Two of them need to know first what the club has.</summary>
    public void SetPanelType(PANEL_TYPE page)
    {
        if (!Has(page)) page = PANEL_TYPE.INFO;
        if (page != m_panelType) View = View with { Page = page, Work = null };
        leadsToPoints = page == PANEL_TYPE.TRAINING || leadsToPoints && page == PANEL_TYPE.INFO;
        m_radioTab.SetToggle((int)page);
        m_btnPrevious.Active = m_btnNext.Active = Neighbour(1) is not null;
        if (page == PANEL_TYPE.POTENTIAL && PotentialItems is null) KivNetAPI.Watch(StayHere, () => KivNetAPI.GetPotentialInfo(this, data =>
        {
            KeepPotentialItems(data);
            Show(page);
        }));
        else if (page == PANEL_TYPE.RECORD && !hasTraitItems) KivNetAPI.Watch(StayHere, () => GetTraitItems(() => Show(page)));
        else Show(page);
    }

    void StayHere()
    {
        if (this != null && m_panelType != shownPage) SetPanelType(shownPage);
    }

    void Show(PANEL_TYPE page)
    {
        if (page != m_panelType) return;
        shownPage = page;
        ProfilePage[] pages = [m_playerProfileInfo, m_playerProfileTraining, m_playerProfilePotential, m_playerProfileTrait];
        for (int i = 0; i < pages.Length; i++) pages[i].Node.Active = i == (int)page;
        pages[(int)page].Show(this);
    }

    void GetTraitItems(Action then) => KivNetAPI.GetOwnTraitItem(this, data =>
    {
        hasTraitItems = true;
        GameContext.Instance.UpdateTraitItem(JsonUtils.GetNode(data, "traitItems"));
        then();
    });

    internal void KeepPotentialItems(JsonNode data)
    {
        PotentialItems ??= new();
        PotentialItems.Update(data);
    }

    /// <summary>The card may have changed, or gone.</summary>
    internal override void OnRefused()
    {
        if (GameContext.Instance.GetRoster().GetPlayer(CurrentPlayer.playerId) is not { } player)
        {
            Leave();
            return;
        }
        Keep(player);
        Redraw();
        OnRewarded();
    }

    internal override void OnRewarded()
    {
        if (PotentialItems is not null) KivNetAPI.GetPotentialInfo(this, KeepPotentialItems);
        hasTraitItems = false;
        if (!Node.ActiveInTree) return;
        if (m_panelType == PANEL_TYPE.INFO) Redraw();                               // known prices tell how many tickets there are
        else if (shownPage == PANEL_TYPE.RECORD) GetTraitItems(m_playerProfileTrait.ShowItems);
    }

    public PlayerProfileTrait GetPlayerProfileTrait() => m_playerProfileTrait;

    // ---- changes of the card

    /// <summary>Takes over the club and the card of an answer. Who plays an effect first draws the card afterwards.</summary>
    internal void Keep(JsonNode data, string card = "player")
    {
        GameContext.Instance.TakeTeam(data);
        if (JsonUtils.GetNode(data, card) is { } player) Keep(new TeamPlayer(player));
    }

    /// <summary>The card that an answer is or has; where it tells of none, the card as it was asked for.</summary>
    internal static TeamPlayer CardOf(JsonNode data, TeamPlayer asked)
    {
        var card = JsonUtils.GetNode(data, "player") ?? data;
        return JsonUtils.IsEmpty(card, "playerId") ? asked : new(card);
    }

    /// <summary>The card as the server has it now, here and wherever the player finds it later.</summary>
    internal void Keep(TeamPlayer player)
    {
        GameContext.Instance.UpdatePlayer(player);
        ArenaManager.Instance.UpdatePlayerOnlyArena(player);
        CurrentPlayer = player;
        StackContext2.Instance.DelParam(LAYER_TYPE.PLAYER_PROFILE, typeof(TeamPlayer));
        StackContext2.Instance.PushParam(LAYER_TYPE.PLAYER_PROFILE, player);
    }

    /// <summary>Draws the card and the page that is open.</summary>
    public void Redraw()
    {
        SetInfo(CurrentPlayer, false);
        SetPanelType(m_panelType);
    }

    /// <summary>Draws the card as it is now, with its first page.</summary>
    internal void ShowInfo() => SetInfo(CurrentPlayer, true);

    /// <summary>The refusals that a card may meet, whatever was asked for it.</summary>
    public bool OnRefused(string code, JsonNode? errorParams)
    {
        switch (code)
        {
            case "NOT_EXIST_TEAM_PLAYER" or "NOT_EXIST_POTENTIAL_STAT_PLAYER":
                GameContext.Instance.GetRoster().RemovePlayer(CurrentPlayer.playerId);
                UIAlertPopup.create("notExistTeamPlayerPopup", "PROFILE", Leave, false);
                return true;
            case "PROTECTED_TEAM_PLAYER":
                Popup.Instance.HideAll();                   // the question whether he goes
                KivUtils.CreateDefaultErrorPopup(code);
                KivNetAPI.GetRoster(this, data =>
                {
                    GameContext.Instance.SetRoster(new(data), true);
                    if (GameContext.Instance.GetRoster().GetPlayer(CurrentPlayer.playerId) is { } player) CurrentPlayer = player;
                    Redraw();
                });
                return true;
            case "LOW_GRADE": UIAlertPopup.create(PlayerProfileLayerExpBoost.ImpossiblePopup, "LEAGUE_GRADE", null, false); return true;
            case "UNSUPPORTED_PLAYER_TYPE": UIAlertPopup.create("unsupportedPlayerTypePopup", null, false); return true;
            case "INVALID_EXP_BOOSTER": KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Trainning_002, null, false); return true;
            case "EXCEED_EXP_BOOSTER_LIMIT": KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Player_Trainning_001, null, false); return true;
            case "INVALID_SKILL": KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Skill_Common_001, null, false); return true;
            case "NOT_EXIST_ITEM" or "NOT_EXIST_TEAM_ITEM":
                if (errorParams is not null) PotentialItems?.Update(errorParams);
                KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Skill_Common_002, null, false);
                return true;
            case "ALREADY_MAX_POTENTIAL_STAT" or "CANNOT_OPEN_POTENTIAL_STAT" or "INVALID_EXTEND_POTENTIAL_STATS" or "UNAVAILABLE_POTENTIAL_STAT":
                KivUtils.CreateDefaultErrorPopup(code, UILobby.Instance.ReturnToMain);          // what is shown isn't true any more
                return true;
            default: return false;
        }
    }

    // ---- ways on

    // Outside the list, the page for the points of new levels leads to the others in the lineup who have some, also once these are spent.
    TeamPlayer? Neighbour(int by) =>
        PlayerListLayer != null ? PlayerListLayer.Neighbour(CurrentPlayer, by)
        : View.Listed is not null ? PlayerListLayer.Neighbour(View.Listed.Select(GameContext.Instance.GetRoster().GetPlayer).OfType<TeamPlayer>(), CurrentPlayer, by)
        : !leadsToPoints ? null
        : PlayerListLayer.Neighbour(GameContext.Instance.GetRoster().GetFirstPlayers().Where(p => p.IsLvUp() || p.playerId == CurrentPlayer.playerId), CurrentPlayer, by);

    void OnClickPrevious() => Step(-1);
    void OnClickNext() => Step(1);

    void Step(int by)
    {
        if (IsHeldByTraining() || Neighbour(by) is not { } player) return;
        Keep(player);
        var page = PlayerListLayer == null && View.Listed is null ? PANEL_TYPE.TRAINING : missedPage ?? m_panelType;
        View = View with { Page = page, Work = null };
        Redraw();
        missedPage = m_panelType == page ? null : page;
    }

    public override void OnClickBack()
    {
        if (!IsHeldByTraining()) base.OnClickBack();
    }

    protected override void GoBack()
    {
        if (PlayerListLayer != null) PlayerListLayer.ShowList();
        else
        {
            View = View with { Listed = null };
            base.GoBack();
        }
    }

    /// <summary>The card is gone, so the player finds himself among the others.</summary>
    internal void Leave()
    {
        if (PlayerListLayer != null)
        {
            PlayerListLayer.ShowList();
            return;
        }
        LayerBackHelper.Instance.RemoveLast(LayerBackHelper.REMOVE_TYPE.LAYER_TYPE, false);
        UILobby.Instance.SetLayerType(LAYER_TYPE.PLAYER_LIST);
    }
}
