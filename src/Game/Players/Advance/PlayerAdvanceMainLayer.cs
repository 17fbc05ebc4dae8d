namespace Game;

/// <summary>A card becomes the next greater one of the same player and season.</summary>
public sealed class PlayerAdvanceMainLayer : PlayerTokenLayer
{
    const int MonsterAdvanceRequireLevel = 25, MonsterListedAbove = 20;

    [Node] PlayerAdvanceToken m_Ultimate = null!;
    [Node] Node m_normalTokenSlots = null!, m_ultimateTokenSlot = null!, m_sprite_GoalCardBG = null!, m_bottomTipTable = null!, m_emptyLabelObject = null!, m_goNobody = null!, goInArena = null!;
    [Node] KivSwitch m_switch_leftDetailAreas = null!, m_switch_PlayerSelectOrChange = null!, m_switch_ListOrSelected = null!, m_switch_PlayerSlot = null!, m_switch_advanceType = null!;
    [Node] KivButton m_button_PlayerChange = null!, m_button_playerSelect = null!, m_button_playerAdvance = null!;
    [Node] KivLabelChangerParser m_labelChangerParser_failReasonTitle = null!, m_labelChangerParser_Tip = null!;
    [Node] Label m_label_failReasonContents = null!;
    [Node] Label m_label_preValue1 = null!, m_label_preValue2 = null!, m_label_preValue3 = null!, m_label_preValue_ultimate = null!;
    [Node] Label m_label_afterValue1 = null!, m_label_afterValue2 = null!, m_label_afterValue3 = null!, m_label_afterValue_ultimate = null!;
    [Node] KivRefPrefab m_ref_bigPlayerCard = null!;
    [Node] CardShow m_show = null!;
    [Node("anim_MainPanel")] ClipPlayer m_clips = null!;
    PlayerCardBig goalCard = null!;
    PlayerAdvance playerAdvanceData = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_ref_bigPlayerCard.OnCreate += card => goalCard = card.Get<PlayerCardBig>()!;
    }

    public override void SetInfo(JsonNode data)
    {
        Keep(data);
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.ADVANCE_PLAYER_VISIT));
        ShowGoal(null);
        if (ChosenBefore is not null) OnClickPlayerChange();
    }

    // ---- choosing

    void OnClickPlayerChange()
    {
        KivNetAPI.GetRoster(this, data =>
        {
            GameContext.Instance.SetRoster(new(data), true);
            var all = GameContext.Instance.GetRoster().players.Where(IsCandidate).ToList();
            var candidates = all.FindAll(p => !ArenaManager.Instance.IsProtectedPlayer(p));
            goInArena.Active = candidates.Count < all.Count;
            foreach (var player in candidates) Check(player);
            m_switch_ListOrSelected.SetCase("select");
            m_switch_PlayerSelectOrChange.SetCase("select");
            m_switch_PlayerSlot.SetCase("none");
            m_goNobody.Active = candidates.Count == 0;
            Choose(null);
            ShowList(candidates);
            HasTurned();
        });
    }

    static bool IsCandidate(TeamPlayer player)
    {
        var tables = MetaInfoManager.Instance;
        var table = tables == null ? null : player.playerType switch
        {
            PlayerType.NORMAL => tables.GetMetaInfoAvailableAdvancePlayerNormal(),
            PlayerType.SPECIAL => tables.GetMetaInfoAvailableAdvancePlayerSpecial(),
            PlayerType.MONSTER when player.GetCurrentMaxLevel() > MonsterListedAbove => tables.GetMetaInfoAvailableAdvancePlayerMonster(),
            PlayerType.FA => tables.GetMetaInfoAvailableAdvancePlayerFA(),
            _ => null,
        };
        return table is not null && table.PlayerList.Contains(player.playerId) && !GameContext.Instance.GetRoster().AlreadyHasUpperPlayer(player);
    }

    protected override void Keep(JsonNode data) => playerAdvanceData = new(data);
    protected override void Check(TeamPlayer player) => player.CheckPlayerStatus(playerAdvanceData.tokenItems, playerAdvanceData.playerAdvanceRequireInfo);

    protected override void Choose(TeamPlayer? player)
    {
        base.Choose(player);
        var status = player?.playerStatusType ?? PlayerStatusType.NOPROBLEM;
        if (player is null) m_button_playerSelect.SetEnable(false, "MaxLevel_Choose");
        else m_button_playerSelect.SetEnable(status == PlayerStatusType.NOPROBLEM, () => ToastPopupManager.Instance.create(string.Join("\n", Reasons(player))));
        m_switch_leftDetailAreas.SetCase(status == PlayerStatusType.NOPROBLEM || status.HasFlag(PlayerStatusType.TOKENSHORTAGE) ? "own" : "not");
        m_labelChangerParser_failReasonTitle.SetLabel(status.HasFlag(PlayerStatusType.LEVELSHORTAGE) ? 1 : 0);
        if (player is not null) m_label_failReasonContents.Text = string.Join("\n", Reasons(player));
        ShowTokens(player);
    }

    static IEnumerable<string> Reasons(TeamPlayer player)
    {
        (PlayerStatusType Status, string Id)[] reasons =
        [
            (PlayerStatusType.TOKENSHORTAGE, "010"), (PlayerStatusType.LEVELSHORTAGE, "009"), (PlayerStatusType.FIRSTPLAYER, "011"),
            (PlayerStatusType.FANEGOTIATION, "018"), (PlayerStatusType.INSTRUCTING, "012"), (PlayerStatusType.LOCK, "013"),
        ];
        return reasons.Where(r => player.playerStatusType.HasFlag(r.Status))
            .Select(r => Texts.Of("PlayerAdvanceSelectLayer_" + r.Id, player.GetCurrentMaxLevel(), MonsterAdvanceRequireLevel));
    }

    static bool TakesUltimate(TeamPlayer? player) => player?.playerType is PlayerType.MONSTER or PlayerType.FA;

    void ShowTokens(TeamPlayer? player)
    {
        var (owned, rules) = (playerAdvanceData.tokenItems, player is null ? null : playerAdvanceData.playerAdvanceRequireInfo.Of(player.playerType));
        int cost = player?.cost ?? 0;
        (m_normalTokenSlots.Active, m_ultimateTokenSlot.Active) = (!TakesUltimate(player), TakesUltimate(player));
        m_Trophy.SetInfo(owned.TrophyToken, rules?.GetRequireAmount_TorphyToken(cost));
        m_Ball.SetInfo(owned.BallToken, rules?.GetRequireAmount_BallToken(cost));
        m_Glove.SetInfo(owned.GloveToken, rules?.GetRequireAmount_GloveToken(cost));
        m_Bat.SetInfo(owned.BatToken, rules?.GetRequireAmount_BatToken(cost));
        m_Ultimate.SetInfo(owned.UltimateToken, rules?.Require_Ultimate_Token.calcRefType switch
        {
            null => null,
            "COST" => rules.GetRequireAmount_UltimateToken(cost),
            "MAX_LV" => rules.GetRequireAmount_UltimateToken(player!.GetCurrentMaxLevel()),
            _ => 0
        });
    }

    void OnClickAdvancePlayerSelect()
    {
        KivNetAPI.GetPlayerAdvancePlayerSelect(this, Chosen!.playerId, data => ShowGoal(GameContext.Instance.GetRoster().Join(new SelectPlayersInfo(data).dstPlayer)), UILobby.Instance.ProcessErrorPlayerAdvance);
    }

    // ---- what he becomes

    void ShowGoal(TeamPlayer? goal)
    {
        Choose(goal is null ? null : Chosen);
        m_switch_ListOrSelected.SetCase("done");
        m_switch_PlayerSelectOrChange.SetCase("change");
        m_switch_PlayerSlot.SetCase(goal is null ? "none" : "select");
        m_switch_advanceType.SetCase(goal is null ? null : TakesUltimate(Chosen) ? "ULTIMATE" : "NORMAL");
        m_button_PlayerChange.SetEnable(goal is not null, "MaxLevel_Choose");
        m_button_playerAdvance.SetEnable(goal is not null, "MaxLevel_Choose");
        m_emptyLabelObject.Active = m_sprite_GoalCardBG.Active = goal is null;
        m_bottomTipTable.Active = m_ref_bigPlayerCard.Node.Active = m_show.Node.Active = goal is not null;
        if (goal is null) return;
        goalCard.SetInfo(new(goal, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, -128, false, true));
        m_show.SetInfo(goal);
        m_labelChangerParser_Tip.SetLabel(TakesUltimate(Chosen) ? 1 : 0);
        m_clips.Play(TakesUltimate(Chosen) ? "clip_Appear_Monster" : "clip_appear_Normal");
        ShowGrowth(Chosen!, goal);
        HasTurned();
    }

    void ShowGrowth(TeamPlayer from, TeamPlayer to)
    {
        static string Places(TeamPlayer player) => player.playerType == PlayerType.NORMAL ? "0" : player.IsUseableOnlyOneSkill() ? "1" : "3";
        (m_label_preValue1.Text, m_label_afterValue1.Text) = (Places(from), Places(to));
        (m_label_preValue2.Text, m_label_afterValue2.Text) = ($"{from.GetCurrentMaxLevel()}", $"{to.GetCurrentMaxLevel()}");
        (m_label_preValue3.Text, m_label_afterValue3.Text) = ($"+{GameConstant.GetUpgradeStat(from.playerType)}", $"+{GameConstant.GetUpgradeStat(to.playerType)}");
        (m_label_preValue_ultimate.Text, m_label_afterValue_ultimate.Text) = ("1", "2");
    }

    void OnClickPlayerAdvanceAttempt()
    {
        PlayerAdvanceConfirmPopup.create(TakesUltimate(Chosen), () => KivNetAPI.GetPlayerAdvanceAttempt(this, Chosen!.playerId, OnAdvanced));
    }

    void OnAdvanced(JsonNode data)
    {
        var result = new PlayerGet(data);
        var roster = GameContext.Instance.GetRoster();
        var season = roster.realRecords.GetValueOrDefault(roster.Join(result.oldPlayer!).playerId);
        roster.RemovePlayer(result.oldPlayer!.playerId);
        roster.AddPlayerWithUpgrade(result.newPlayer!);
        if (season is not null) roster.realRecords[result.newPlayer!.playerId] = season;        // the same one stands behind both
        roster.corePlayerIds = roster.corePlayerIds.ConvertAll(id => id == result.oldPlayer.playerId ? result.newPlayer!.playerId : id);
        GameContext.Instance.SetRoster(roster, true);
        BannerMissionManager.Instance.Refresh();                // a mission may name him
        PlayerAdvanceChangePopup.create(result, () =>
        {
            ShowGoal(null);                                 // the old card is gone, whatever the answer
            Fetch(SetInfo);
        });
    }

    protected override void Fetch(KivNetAPI.SuccessCallback answer) =>
        KivNetAPI.Repeat(this, () => KivNetAPI.GetPlayerAdvanceLobby(this, answer, UILobby.Instance.ProcessErrorPlayerAdvance));

    void OnClickHelp() => HelpPopup.create("CL_HelpPlayerAdvanceTap_001", false);
}
