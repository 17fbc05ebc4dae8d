namespace Game;

/// <summary>Free agents and their prices.</summary>
public sealed class FeedFA : CommonFeed
{
    [Node] List<FeedFASlot> m_listFeedFASlot = [];

    protected override void Show(TeamFeed feed)
    {
        var players = ((FaFeedData)feed.data!).players;
        for (int i = 0; i < m_listFeedFASlot.Count; i++)
        {
            int replyNo = i + 1;
            m_listFeedFASlot[i].Node.Active = i < players.Count;
            if (i < players.Count) m_listFeedFASlot[i].SetInfo(players[i], () => m_feedNode.OnClickBtn(replyNo));
        }
    }
}

/// <summary>A free agent.</summary>
public sealed class FeedFASlot : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    [Node] KivSwitch m_switchBtnType = null!, m_switchPlayerState = null!;
    [Node] KivButton m_btnScout = null!;
    [Node] Label m_lbAp = null!;
    FaPlayer m_faPlayer = null!;
    UIConfirmPopup.Callback sign = null!;

    public void SetInfo(FaPlayer player, UIConfirmPopup.Callback signed)
    {
        (m_faPlayer, sign) = (player, signed);
        m_playerCard.SetInfo(new(player.player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE));
        m_lbAp.Text = KivUtils.ConvertComma(player.ap);
        m_switchBtnType.SetCase(player.isScouted ? "scouted" : "Btn");
        if (!player.isScouted && !player.isEnabled) m_btnScout.SetEnable(false);
        m_switchPlayerState.SetCase(player.isWish ? "wish" : player.isOwned ? "owned" : null);
    }

    void OnClickScout() => FeedPriceConfirm.create("feed_faScoutConfirm", m_faPlayer.player.name, false, m_faPlayer.ap, sign);
}

/// <summary>Which years a free agent should come from.</summary>
public sealed class FeedYearFA : CommonFeed
{
    protected override void Show(TeamFeed feed) { }

    void OnClickYear1() => m_feedNode.OnClickBtn(1);
    void OnClickYear2() => m_feedNode.OnClickBtn(2);
    void OnClickYear3() => m_feedNode.OnClickBtn(3);
    void OnClickYear4() => m_feedNode.OnClickBtn(4);
    void OnClickYear5() => m_feedNode.OnClickBtn(5);
    void OnClickYear6() => m_feedNode.OnClickBtn(6);
}
