namespace Game;

/// <summary>One way to go on.</summary>
public sealed class FeedButton : CommonFeed
{
    [Node] Label m_lbBtnNormal = null!, m_lbBtnSelect = null!;
    [Node] Node m_goIconTouch = null!;
    ButtonFeedData data = null!;

    protected override void Show(TeamFeed feed)
    {
        data = (ButtonFeedData)feed.data!;
        m_lbBtnNormal.Text = m_lbBtnSelect.Text = Text(data.buttonLabel);
        if (data.type == "BUTTON") Point(m_goIconTouch, data.focus);
    }

    void OnClickBtn()
    {
        switch (data)
        {
            case TmArousalFeedData spirit:
                FeedPriceConfirm.create("feed_tm_arousalConfirm", "", true, spirit.cash, Confirmed);
                break;
            case TmOtherSpAskFeedData others:
                FeedPriceConfirm.create("feed_tm_otherSpConfirm", "", true, others.cash, Confirmed);
                break;
            case TeamStrategyFeedData:
                KivNetAPI.GetTournamentRoster(this, roster => FeedTmStrategyPopup.create(new(roster), false));
                break;
            case { enable: false } when IsTutorial: break;
            default: Reply(1); break;
        }
    }

    void Confirmed() => m_feedNode.OnClickBtn(1);
}
