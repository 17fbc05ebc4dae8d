namespace Game;

/// <summary>How one player is told to play.</summary>
public sealed class PlayerProfileStrategyPopup : UIPopup
{
    [Node] List<PlayerProfileStrategySlot> m_listSlot = [];
    [Node] Node m_goStrategySlotCP = null!;
    [Node] KivLabelChangerParser m_lbChangerCP = null!;
    [Node] KivToggleButton m_toggleCP = null!;
    [Node] KivButton m_btnReset = null!;
    TeamPlayer player = null!;
    Strategy strategy = null!;
    Action<Strategy>? send;

    bool IsStarter => GameContext.Instance.GetRoster().IsStartingPitcher(player.playerId);
    bool IsCloser => GameContext.Instance.GetRoster().IsClosingPitcher(player.playerId);

    public static void create(TeamPlayer player, Action<Strategy> send, bool isAccumulate) => Open<PlayerProfileStrategyPopup>("PlayerProfileStrategyPopup", isAccumulate).SetInfo(player, send);

    public void ShowSample(JsonNode data) => SetInfo(GameContext.Instance.GetRoster().players[JsonUtils.GetInt(data, "player")], null);

    void SetInfo(TeamPlayer player, Action<Strategy>? send)
    {
        (this.player, this.send, strategy) = (player, send, player.strategy.Clone());
        Draw();
    }

    void Draw()
    {
        int first = player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? 3 : 0;
        for (int i = 0; i < m_listSlot.Count; i++) m_listSlot[i].SetInfo((PlayerProfileStrategySlot.STRATEGY_TYPE)(first + i), strategy, OnChanged);
        m_goStrategySlotCP.Active = IsStarter || IsCloser;
        m_lbChangerCP.SetLabel(IsStarter ? 1 : 0);
        m_toggleCP.SetState(IsStarter ? strategy.qh : strategy.cp);
        OnChanged();
    }

    // What he was told in another role isn't shown.
    void OnChanged() => m_btnReset.SetEnable(strategy != new Strategy { cp = !IsCloser && strategy.cp, qh = !IsStarter && strategy.qh });

    void OnPressCP()
    {
        if (IsStarter) strategy.qh = m_toggleCP.IsSelected; else strategy.cp = m_toggleCP.IsSelected;
        OnChanged();
    }

    void OnClickReset()
    {
        strategy.reset();
        Draw();
    }

    void OnClickApply()
    {
        Hide();
        if (strategy != player.strategy) send?.Invoke(strategy);
    }
}
