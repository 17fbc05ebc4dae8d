namespace Game;

/// <summary>The team for an arena before the club enters: it is filled by itself, changed by hand and saved on the way out.</summary>
public sealed class ArenaBeforeRosterLayer : CommonRosterLayer
{
    [Node] KivButton _btnChange = null!;
    List<DeckChangeCondition> _deckChangeConditions = [];
    LayerChangeHelper _layerChangeHelper = null!;

    ArenaRoster Team => (ArenaRoster)_roster;

    public void SetInfo(ArenaRoster roster, PlayerCategory category, List<DeckChangeCondition> conditions, LayerChangeHelper helper, bool isModifiedAutoRoster)
    {
        (_deckChangeConditions, _layerChangeHelper) = (conditions, helper);
        bool lacksPitcher = !roster.HasEmptyFielder && roster.HasEmptyPlace;
        SetInfo(roster, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_BEFORE_ARENA, lacksPitcher ? PlayerCategory.PLAYER_CATEGORY_PITCHER : category, RosterLayerPlayersSlot.CLICK_STATE.PROFILE);
        GameContext.Instance.pushJob(SaveJob, false);
        if (isModifiedAutoRoster) ToastPopupManager.Instance.create(roster.HasEmptyPlace ? Texts.Of("Contest_FilledPartly") : Texts.Of(LOCALIZINGID.ArenaToastMessage_006));
    }

    public override void Refresh()
    {
        base.Refresh();
        _btnChange.SetEnable(!Team.HasEmptyPlace, "ArenaToastMessage_001");
        _layerChangeHelper.GetDataContext()!["PlayerCategory"] = _playerCategory;
    }

    protected override Action OnClickNullPlayer => () => NotEnoughPositionPlayerPopup.create(false, () => ArenaManager.Instance.RequestArenaModifyRoster(_roster, () =>
        KivNetAPI.GetArenaLobby(null, GoScouting).Forget()));

    // What the team holds now, nobody may give away on the way. On the way back, whoever was found takes his place.
    void GoScouting(JsonNode arenas)
    {
        var manager = ArenaManager.Instance;
        manager.ArenaList = new(arenas);
        if (manager.ArenaList.arenaMainLayerDatas.Find(a => a.arenaMatchData.arenaId == manager.CurrentArenaId) is { } arena)
        {
            var data = _layerChangeHelper.GetDataContext()!;
            (data["IsArenaMainLayerEnter"], data["ArenaMainLayerData"]) = (true, arena);
        }
        Popup.Instance.HideAll();
        GameContext.Instance.cancelAllJobs();
        LinkController.Instance.SetInfo(LinkController.LINK_SCOUTING, LinkController.CALL_BACK_TYPE.NONE);
    }

    void OnClickChange()
    {
        LayerChangeHelper.Create<ArenaPlayerChangeLayerChangeHelper>().ChangeLayer(new() { ["PlayerCategory"] = _playerCategory, ["DeckChangeCondition"] = _deckChangeConditions });
    }

    void OnClickRule() => ArenaRulePopup.create(_deckChangeConditions);

    void OnClickProtection() => ArenaProtectRosterPopup.create(false);

    bool SaveJob()
    {
        ArenaManager.Instance.RequestArenaModifyRoster(_roster, () => GameContext.Instance.popJob(true), msg =>
        {
            if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) SaveJob();
        });
        return false;
    }

    protected override void GoBack() => GameContext.Instance.pushJob(() =>
    {
        ArenaManager.Instance.MyRoster = Team;
        base.GoBack();
        return false;
    }, true);
}

/// <summary>Changing players of an arena's team; the club's own line-up stays as it is.</summary>
public sealed class ArenaPlayerChangeLayer : NewPlayerChangeLayer
{
    protected override void UpdateRoster() => _roster.SetAllStarRecordsEffectApply();

    public override void LeaveLayer()
    {
        ArenaManager.Instance.MyRoster = (ArenaRoster)_roster;
        UILobby.Instance.gotoBack(new() { ["PlayerCategory"] = _playerCategory, ["DeckChangeCondition"] = _deckChangeConditions });
    }

    public override void SaveRosterToServer(string startings, string backupIds, string spIds, string rpIds, string cpIds) =>
        ArenaManager.Instance.RequestArenaModifyRoster(_roster, () => GameContext.Instance.popJob(true), OnMsg);
}

/// <summary>A team in the arena, to look at: the own one with its rules, or an opponent's.</summary>
public sealed class ArenaAfterRosterLayer : CommonRosterLayer
{
    [Node] Label _lbTeamName = null!, lbTeamOverall = null!;
    [Node] KivLogoChanger _logoChanger = null!;
    [Node] KivSpriteChanger _spriteChangerBg = null!;
    [Node] Node btnRule = null!, btnProtection = null!;

    public void SetInfo(TeamRoster roster, TeamNameCard card)
    {
        _lbTeamName.Text = card.teamName;
        _logoChanger.SetInfo(card.badgeCode);
        lbTeamOverall.Text = KivUtils.ConvertComma(card.overall);
        var arena = ArenaManager.Instance.ArenaMainLayerData;
        btnRule.Active = GameContext.Instance.IsMyTeam(card.teamId);
        btnProtection.Active = btnRule.Active && (arena is null || ArenaUtils.GetCurrentPeriodType(arena.arenaMatchData) < ARENA_PERIOD_TYPE.FINISH);
        _rosterLayerPlayers.IsOver = arena is not null && ArenaUtils.IsGameEnd(arena);
        _spriteChangerBg.SetSprite(btnRule.Active ? "arena_own" : "rival");
        SetInfo(roster, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_AFTER_ARENA, TakeCategory(), RosterLayerPlayersSlot.CLICK_STATE.BIGCARD);
    }

    void OnClickRule() => ArenaRulePopup.create(ArenaManager.Instance.ArenaMainLayerData!.deckChangeConditions);
    void OnClickProtection() => ArenaProtectRosterPopup.create(false);
}

/// <summary>Tells that cards in the arena can't be given away.</summary>
public sealed class ArenaProtectRosterPopup : UIPopup
{
    public static void create(bool isAccumulate) => Open<ArenaProtectRosterPopup>("ArenaProtectRosterPopup", isAccumulate);
}

/// <summary>The rules of an arena's team.</summary>
public sealed class ArenaRulePopup : UIPopup
{
    [Node] ArenaRuleSlot _goConditionSlot = null!;
    [Node] Node goFree = null!, goClubs = null!, goYears = null!;
    [Node] KivLogoChanger logoClub = null!;
    readonly List<ArenaRuleSlot> slots = [];
    readonly List<KivLogoChanger> logos = [];

    public static void create(List<DeckChangeCondition> conditions) => Open<ArenaRulePopup>("ArenaRulePopup", false).SetInfo(conditions);

    public void ShowSample(JsonNode data) => SetInfo(new ArenaMainLayerData(data).deckChangeConditions);

    void SetInfo(List<DeckChangeCondition> conditions)
    {
        var rules = conditions.FindAll(c => c.GetCount() != 0);
        goFree.Active = rules.Count == 0;
        Rows.Fill(slots, _goConditionSlot, rules, (slot, rule) => slot.SetInfo(rule));
        // Not every card names its year.
        goYears.Active = rules.Exists(r => r._year > 0);
        // No card names its league, but each has its club's crest.
        var clubs = rules.Find(r => r._league != "")?._league switch { null => [], "AL" => TeamData.AmericanLeagueTeamCodes, _ => TeamData.NationalLeagueTeamCodes };
        goClubs.Active = clubs.Count > 0;
        Rows.Fill(logos, logoClub, clubs.Except(TeamData.OldTeams).ToList(), (logo, code) => logo.SetInfo(code));
    }
}

/// <summary>A rule in words.</summary>
public sealed class ArenaRuleSlot : Component
{
    [Node] Label _lbCondition = null!;

    public void SetInfo(DeckChangeCondition rule) => _lbCondition.Text = rule.GetConditionString();
}
