namespace Game;

/// <summary>A card that has all its upgrades learns to reach a higher level.</summary>
public sealed class PlayerMaxLvUpgradeLayer : PlayerTokenLayer
{
    public enum DataUseMode { Server, Client }

    /// <summary>Whether the server names the cards, or the roster is searched for them.</summary>
    public DataUseMode dataUseMode;
    [Node] Node m_go_SelectedPlayer = null!, m_emptyLabelObject = null!;
    [Node] KivSwitch m_switch_selectPlayer = null!;
    [Node] Label m_label_maxLv = null!;
    [Node] KivButton m_button_playerLevelUp = null!;
    PlayerMaxLvUp playerMaxLvUpData = null!;

    public override void SetInfo(JsonNode data)
    {
        Keep(data);
        Choose(null);
        if (dataUseMode == DataUseMode.Server) ShowCards(playerMaxLvUpData.teamPlayers); else KivNetAPI.GetRoster(this, ProcessGetPlayerMaxLvUpList);
    }

    void ProcessGetPlayerMaxLvUpList(JsonNode data)
    {
        GameContext.Instance.SetRoster(new(data), true);
        var players = GameContext.Instance.GetRoster().players.FindAll(p =>
            p.playerType is PlayerType.NORMAL or PlayerType.SPECIAL or PlayerType.MONSTER && !p.IsBonusMaxLv() && !p.IsUpgradeEnabled());
        players.ForEach(Check);
        ShowCards(players);
    }

    protected override void Keep(JsonNode data)
    {
        playerMaxLvUpData = new(data);
        foreach (var player in playerMaxLvUpData.teamPlayers) GameContext.Instance.GetRoster().Join(player);
    }

    protected override void Check(TeamPlayer player) => player.CheckPlayerStatusForMaxLvUp(playerMaxLvUpData.tokenItems, playerMaxLvUpData.playerRequireInfo);

    // Not for those whom the server names.
    protected override bool IsMarked => dataUseMode == DataUseMode.Client;
    protected override bool HasEffects => true;

    void ShowCards(List<TeamPlayer> players)
    {
        m_emptyLabelObject.Active = players.Count == 0;
        ShowList(players);
    }

    protected override void Choose(TeamPlayer? player)
    {
        base.Choose(player);
        bool isReady = player is not null && IsReady(player);
        m_go_SelectedPlayer.Active = player is null;
        m_switch_selectPlayer.SetCase(player is null ? "off" : "on");
        m_label_maxLv.Text = $"{player?.GetCurrentMaxLevel()}";
        m_button_playerLevelUp.SetEnable(isReady, player is null ? "MaxLevel_Choose" : "PlayerAdvanceSelectLayer_010");

        var (owned, rules) = (playerMaxLvUpData.tokenItems, playerMaxLvUpData.playerRequireInfo);
        int? Needed(Func<PlayerType, int, int> amount) => player is null ? null : amount(player.playerType, player.cost);
        m_Trophy.SetInfo(owned.TrophyToken, Needed(rules.GetRequireAmount_TorphyToken));
        m_Ball.SetInfo(owned.BallToken, Needed(rules.GetRequireAmount_BallToken));
        m_Glove.SetInfo(owned.GloveToken, Needed(rules.GetRequireAmount_GloveToken));
        m_Bat.SetInfo(owned.BatToken, Needed(rules.GetRequireAmount_BatToken));
    }

    bool IsReady(TeamPlayer player)
    {
        Check(player);
        bool isReady = player.playerStatusType == PlayerStatusType.NOPROBLEM;
        if (!IsMarked) player.playerStatusType = PlayerStatusType.NOPROBLEM;
        return isReady;
    }

    void OnClickPlayerMaxLvUpAttempt()
    {
        CommonYesNoPopup.create(Texts.Of("PlayerMaxLvUpgradeLayer_007", Chosen!.name),
            () => KivNetAPI.GetPlayerMaxLvUpAttempt(this, Chosen!.playerId, OnRaised), null, true, false, "MaxLevel_Raise");
    }

    void OnRaised(JsonNode data)
    {
        var result = new PlayerGet(data);
        GameContext.Instance.GetRoster().Join(result.oldPlayer!);       // like the card after it, which joins next
        GameContext.Instance.UpdatePlayer(result.newPlayer!);
        result.player = result.oldPlayer;                               // no new copy came: the card appears as it was
        Fetch(SetInfo);
        PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL, result, null, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, null, false, PlayerGetPopup_Appear.NoPack);
    }

    protected override void Fetch(KivNetAPI.SuccessCallback answer) =>
        KivNetAPI.Repeat(this, () => KivNetAPI.GetPlayerMaxLvUpLobby(this, answer, UILobby.Instance.ProcessErrorPlayerMaxLvUp));

    void OnClickHelp() => HelpPopup.create("CL_HelpPlayerAdvancedTap_001", false);
}
