namespace Game;

/// <summary>Chooses the item for a new set of lamps, and tells the odds.</summary>
public sealed class PlayerProfilePotentialResetPopup : UIPopup
{
    [Node] KivSpriteChanger m_spriteChangerRank = null!;
    [Node] KivButton m_buttonPotentialReset = null!, m_buttonPotentialResetRUp = null!;
    [Node] Label m_listPotentialReset = null!, m_listPotentialResetRUp = null!, m_lbOdds = null!, m_lbLeast = null!;
    [Node] Node m_chosen = null!, m_chosenUp = null!;
    [Node] Label m_btnReset = null!;
    Action<bool>? reset;
    bool usesRUpItem, tellsOdds;

    public static void create(TeamPlayer player, PotentialItems items, Action<bool> reset) => Open<PlayerProfilePotentialResetPopup>("PlayerProfilePotentialResetPopup", false).SetInfo(player, items, reset);

    void SetInfo(TeamPlayer player, PotentialItems items, Action<bool>? reset)
    {
        this.reset = reset;
        m_spriteChangerRank.SetSprite(player.GetPotentialGrade(-1).ToUpperInvariant());
        (m_listPotentialReset.Text, m_listPotentialResetRUp.Text) = ($"{items.resetItemCnt}", $"{items.resetRUpItemCnt}");
        m_buttonPotentialReset.SetEnable(items.resetItemCnt > 0, "E_NOT_HAVE");
        m_buttonPotentialResetRUp.SetEnable(items.resetRUpItemCnt > 0, "E_NOT_HAVE");
        if (PotentialUtils.GetCurrPotentialStatSum(player) is > 0 and var lit) m_btnReset.Fill(lit); else m_btnReset.Id = "Potential_Reset";
        var (odds, least) = (items.OddsOf(player.playerType), items.LeastSumOf(player.playerType));
        (tellsOdds, m_lbLeast.Node.Active) = (odds != "", least > 0);           // not every server tells them
        Choose(items.resetItemCnt == 0);
        m_lbOdds.Fill(odds);
        m_lbLeast.Fill(least);
    }

    void OnClickResetItem() => Choose(false);
    void OnClickResetRUpItem() => Choose(true);

    // A high grade has better odds than those that are told.
    void Choose(bool useRUpItem) => (usesRUpItem, m_chosen.Active, m_chosenUp.Active, m_lbOdds.Node.Active) = (useRUpItem, !useRUpItem, useRUpItem, tellsOdds && !useRUpItem);

    void OnClickReset()
    {
        Hide();
        reset?.Invoke(usesRUpItem);
    }

    public void ShowSample(JsonNode data)
    {
        var (items, player) = (new PotentialItems(), GameContext.Instance.GetRoster().players[JsonUtils.GetInt(data, "player")]);
        items.Update(data);
        player._potentialStats = [new(JsonUtils.GetNode(data, "potential"))];
        SetInfo(player, items, null);
    }
}
