namespace Game;

/// <summary>Four players, one of whom gets a task for the next game.</summary>
public sealed class FeedKeyPlayer : CommonFeed
{
    [Node] FeedKeyPlayerSlot m_feedKeyPlayerSlot1 = null!, m_feedKeyPlayerSlot2 = null!, m_feedKeyPlayerSlot3 = null!, m_feedKeyPlayerSlot4 = null!;

    protected override void Show(TeamFeed feed)
    {
        var players = ((KeyPlayerFeedData)feed.data!).KeyPlayers;
        FeedKeyPlayerSlot[] slots = [m_feedKeyPlayerSlot1, m_feedKeyPlayerSlot2, m_feedKeyPlayerSlot3, m_feedKeyPlayerSlot4];
        for (int i = 0; i < slots.Length; i++)
        {
            int replyNo = i + 1;
            slots[i].Node.Active = i < players.Count;
            if (i < players.Count) slots[i].SetInfo(players[i], () => Reply(replyNo));
        }
    }
}

/// <summary>A player and what he would do.</summary>
public sealed class FeedKeyPlayerSlot : Component
{
    [Node] PlayerCardSmall m_playerCardSmall = null!;
    [Node] Label m_lbTitle = null!, m_lbDescr = null!;
    [Node] Node m_goSelect = null!;
    Action choose = null!;

    public void SetInfo(KeyPlayerData data, Action chosen)
    {
        choose = chosen;
        m_playerCardSmall.SetInfo(new(data.player, CardMode.All, GameContext.Instance.GetRoster().GetPlace(data.player.playerId)));
        m_lbTitle.Text = CommonFeed.Text(data.tactic.title);
        m_lbDescr.Text = CommonFeed.Text(data.tactic.descr).Replace("\\n", LanguageManager.Instance.Gap);
    }

    void OnPress(bool isPressed) => m_goSelect.LocalScale = isPressed ? Vector3.One : default;
    void OnClickSlot() => choose();
}
