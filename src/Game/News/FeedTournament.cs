namespace Game;

/// <summary>The two clubs of a tournament's round.</summary>
public sealed class FeedTmCompare : CommonFeed
{
    [Node] Label m_lbTeamNameAway = null!, m_lbTeamNameHome = null!, m_lbOverallAway = null!, m_lbOverallHome = null!;
    [Node] KivLogoChanger m_logoChangerAway = null!, m_logoChangerHome = null!;
    [Node] KivSpriteChanger m_sprChangerGradeAway = null!, m_sprChangerGradeHome = null!;

    protected override void Show(TeamFeed feed)
    {
        var data = (TmCompareFeedData)feed.data!;
        Fill(data.awayTeamName, data.awayOverall, data.awayBadgeCode, m_lbTeamNameAway, m_lbOverallAway, m_logoChangerAway, m_sprChangerGradeAway);
        Fill(data.homeTeamName, data.homeOverall, data.homeBadgeCode, m_lbTeamNameHome, m_lbOverallHome, m_logoChangerHome, m_sprChangerGradeHome);
    }

    static void Fill(string name, int overall, string badge, Label names, Label overalls, KivLogoChanger logo, KivSpriteChanger grade)
    {
        (names.Text, overalls.Text) = (Text(name), KivUtils.ConvertComma(overall));
        logo.SetInfo(badge);
        grade.SetSprite(TeamRoster.GetOverallGrade(overall));
    }
}

/// <summary>Two things that help for the tournament.</summary>
public sealed class FeedTmEquipment : CommonFeed
{
    [Node] TextureWidget m_texApItem = null!, m_texCashItem = null!;
    [Node] Label m_lbApItemName = null!, m_lbCashItemName = null!, m_lbApItemDescr = null!, m_lbCashItemDescr = null!, m_lbApPrice = null!, m_lbCashPrice = null!;
    TmEquipmentFeedData m_equipData = null!;

    protected override void Show(TeamFeed feed)
    {
        m_equipData = (TmEquipmentFeedData)feed.data!;
        KivUtils.SetTexture(m_equipData.apItemImgPath, m_texApItem);
        KivUtils.SetTexture(m_equipData.cashItemImgPath, m_texCashItem);
        (m_lbApItemName.Text, m_lbCashItemName.Text) = (Text(m_equipData.apItemName), Text(m_equipData.cashItemName));
        m_lbApItemDescr.Fill(m_equipData.apBufStat);
        m_lbCashItemDescr.Fill(m_equipData.cashBufStat);
        (m_lbApPrice.Text, m_lbCashPrice.Text) = (KivUtils.ConvertComma(m_equipData.ap), KivUtils.ConvertComma(m_equipData.cash));
    }

    void OnClickBuyItemAP() => Ask(1, m_equipData.apItemName, false, m_equipData.ap);
    void OnClickBuyItemCASH() => Ask(2, m_equipData.cashItemName, true, m_equipData.cash);

    void Ask(int replyNo, string name, bool isCash, int price)
    {
        FeedPriceConfirm.create("feed_tm_equipmentConfirm", name, isCash, price, () => m_feedNode.OnClickBtn(replyNo));
    }
}

/// <summary>Pitchers, one of whom will start.</summary>
public sealed class FeedTmSp : CommonFeed
{
    [Node] List<FeedTmSpSlot> m_listFeedTmSpSlot = [];

    protected override void Show(TeamFeed feed)
    {
        var (players, isOtherSp) = feed.data is TmOtherSpFeedData others ? (others.players, true) : (((TmSpFeedData)feed.data!).players, false);
        for (int i = 0; i < m_listFeedTmSpSlot.Count; i++)
        {
            int replyNo = i + 1;
            m_listFeedTmSpSlot[i].Node.Active = i < players.Count;
            if (i < players.Count) m_listFeedTmSpSlot[i].SetInfo(players[i], isOtherSp, () => Reply(replyNo));
        }
    }
}

/// <summary>A pitcher; who rests can't be chosen, unless that is what was asked for.</summary>
public sealed class FeedTmSpSlot : Component
{
    [Node] PlayerCardLarge m_playerCard = null!;
    [Node] KivButton m_btnSelect = null!;
    Action choose = null!;

    public void SetInfo(SimplePlayer player, bool isOtherSp, Action chosen)
    {
        choose = chosen;
        m_playerCard.SetInfo(new(player, CardMode.All));
        if (!isOtherSp && player.state == Player.PLAYER_STATE_SP) m_btnSelect.SetEnable(false, "News_Rests");
    }

    void OnClickSelect() => choose();
}
