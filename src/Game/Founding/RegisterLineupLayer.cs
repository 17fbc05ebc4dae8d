namespace Game;

/// <summary>Shows a new club its first line-up: the fielders, then the pitchers. After them the lobby opens.</summary>
public sealed class RegisterLineupLayer : CommonLayer
{
    const string LeagueGroup = "tradeFirstLeagueGroup";

    /// <summary>"PITCHER" on the pitchers' screen.</summary>
    public string awakeType = "";
    public Dictionary<REGISTER_LINEUP_TAG, Node> m_dictLineupPos = [];
    [Node] Label m_lbOverall = null!;
    [Node] Node m_goLineupPlayer = null!;
    TeamRoster m_pRoster = null!;
    PlayerCategory m_playerCategory;
    string m_teamCode = "";

    bool IsPitcher => m_playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
    string Kind => IsPitcher ? "RegisterPitcher" : "RegisterFielder";
    string Photo => m_teamCode.ToLowerInvariant() + "_02";

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    public override void SetInfo(JsonNode? data) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        var (team, roster) = (GameContext.Instance.GetTeam(), GameContext.Instance.GetRoster());
        if (roster is not null) SetInfo(team?.teamCode ?? "", roster, awakeType == "PITCHER" ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER);
    }

    public void SetInfo(string teamCode, TeamRoster roster, PlayerCategory category)
    {
        Indicator.Instance.hide();
        KivUtils.SetCurrLayer(this);
        (m_teamCode, m_pRoster, m_playerCategory) = (teamCode, roster, category);
        if (IsPitcher)
        {
            Show(roster.spIds, REGISTER_LINEUP_TAG.SP1);
            Show(roster.rpIds, REGISTER_LINEUP_TAG.RP1);
            Show(roster.cpIds, REGISTER_LINEUP_TAG.CP);
        }
        else
        {
            foreach (var place in roster.startings) Show(roster.GetPlayer(place.playerId), (REGISTER_LINEUP_TAG)place.pos);
            Show(roster.GetStartingPitcher(), REGISTER_LINEUP_TAG.SP);
        }
        m_lbOverall.Text = (IsPitcher ? roster.GetPitcherDeckOverall(StatType.STAT_TYPE_DECK) : roster.GetFielderDeckOverall(StatType.STAT_TYPE_DECK)).ToString();
    }

    void Show(List<int> ids, REGISTER_LINEUP_TAG first)
    {
        for (int i = 0; i < ids.Count; i++) Show(m_pRoster.GetPlayer(ids[i]), first + i);
    }

    void Show(TeamPlayer? player, REGISTER_LINEUP_TAG tag)
    {
        if (player is null || !m_dictLineupPos.TryGetValue(tag, out var place)) return;
        var slot = Rows.Add<RegisterPlayerSlot>(m_goLineupPlayer, place);
        slot.SetInfo(player);
        slot.setSelected(GameConstant.familyTeamCodes?.IsFamilyTeamCode(m_teamCode, player.teamCode) == true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        KivUICollider.GetOrCreateInstance().show();
        m_anim.Play("fade_in_" + Kind);
    }

    [FromClip] public void OnFadeInFinished() => m_anim.Play("CardAppear_" + Kind);

    [FromClip] public void OnAnimationFinished()
    {
        KivUICollider.GetOrCreateInstance().hide();
        if (!IsPitcher) WelcomePopup.create("popup_welcome_4", Photo, null, true, false);
    }

    public void onOkBtnClick()
    {
        if (IsPitcher) WelcomePopup.create("popup_welcome_5", Photo, OnWelcomed, true, false); else m_anim.Play("fade_out_" + Kind);
    }

    void OnWelcomed()
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.MAIN;
        EnterLobby();
    }

    [FromClip] public void OnFadeOutFinished()
    {
        if (IsPitcher) EnterLobby(); else UILobby.Instance.SetLayerType(LAYER_TYPE.REGISTER_PITCHER, null, true);
    }

    static void EnterLobby()
    {
        KivUserDefault.Instance.Clear(LeagueGroup);
        UILobby.Instance.StartLobby().Forget();
    }

    public override void OnClickBack() => QuitConfirm.create(false);
}
