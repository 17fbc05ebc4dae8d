namespace Game;

/// <summary>What the club gets for its title holders.</summary>
public sealed class TitleHolderRewardPopup : UIPopup
{
    public delegate void ConfirmCallback();

    [Node] Label m_lbAp = null!;
    [Node] KivExtNumberLabel m_lbReward = null!;
    ConfirmCallback? m_confirmCallback;
    Team? m_team;
    NEOKAZ.Reward m_reward = new();

    public static void create(Team? team, NEOKAZ.Reward reward, ConfirmCallback confirmCallback, bool isAccumulate) =>
        Open<TitleHolderRewardPopup>("titleHolderRewardPopup", isAccumulate).SetInfo(team, reward, confirmCallback);

    public void ShowSample(JsonNode data) => SetInfo(null, new(data), null);

    public void SetInfo(Team? team, NEOKAZ.Reward reward, ConfirmCallback? confirmCallback)
    {
        (m_team, m_reward, m_confirmCallback) = (team, reward, confirmCallback);
        m_lbAp.Text = string.Join('\n', KivUtils.getLines(m_reward.content));
        m_lbReward.CountUp(m_reward.ap);
    }

    void OnOkBtnClick()
    {
        if (m_team is not null) GameContext.Instance.updateTeam(m_team, false);
        Hide();
        m_confirmCallback?.Invoke();
    }

    public override void onBackBtnClick() => OnOkBtnClick();
}
