namespace Game;

/// <summary>A gift to take: what has popups of its own follows, and at the end the answer's club and roster become current.</summary>
public sealed class NewbieRewardPopup : Component
{
    [Node] KivAnimationSpeed m_animSpeed = null!;
    [Node] Node m_btnConfirm = null!;
    [Node] TextureWidget m_texItemIcon = null!;
    [Node] Label m_lbItemName = null!;
    NEOKAZ.Reward m_reward = new();
    Team? m_team;
    TeamRoster? m_teamRoster;
    Action? m_selector;
    bool isShown, isTaken, isInstalled;

    /// <summary>Afterwards the owner goes on. A text stands in for that of the reward.</summary>
    public void SetInfo(NEOKAZ.Reward reward, Team? team, TeamRoster? roster, string imgPath, Action selector, string text = "")
    {
        (m_reward, m_team, m_teamRoster, m_selector) = (reward, team, roster, selector);
        if (!PrimitiveUtils.IsNullOrEmpty(imgPath)) KivUtils.SetTexture(imgPath, m_texItemIcon);
        m_lbItemName.Text = text != "" ? text : reward.GetRewardContent();
    }

    public void Show(string animation)
    {
        Node.Active = true;
        m_animSpeed.Play(animation);
    }

    [FromClip] void OnFinishedAnimGetReward() => isShown = true;

    public void OnClickConfirm()
    {
        if (!isShown || isTaken) return;
        isTaken = true;
        m_btnConfirm.Active = false;
        // what follows doesn't lie above it
        Node.Active = m_reward.playerGets.Count == 0 && m_reward.traitBoxes.Count == 0 && !m_reward.ExistPostBoxItem();
        if (m_reward.HasPacks) ScoutCardPackUtils.FollowGifts();
        if (m_reward.playerGets.Count > 0)
            PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, m_reward.playerGets, Finish, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL, (playerId, isLock) => m_teamRoster?.LockPlayer(playerId, isLock), true, null);
        else if (m_reward.traitBoxes.Count > 0) NewCommonRecvRewardPopup_item.create(m_reward.traitBoxes, Finish, true);
        else if (m_reward.ExistPostBoxItem()) PostBoxPopup.TellOfPlayers(m_reward, Finish);
        else Finish();
    }

    void Finish()
    {
        Install();
        m_selector?.Invoke();
    }

    // The server has paid already: whatever closes the popup, its club and roster become current.
    void Install()
    {
        if (isInstalled) return;
        isInstalled = true;
        if (m_team is not null) GameContext.Instance.updateTeam(m_team, false);
        if (m_teamRoster is null) return;
        GameContext.Instance.SetRoster(m_teamRoster, true);
        if (StatusBar.Instance != null) StatusBar.Instance.refresh(StatusBar.REFRESH_TYPE.ALL);
    }

    protected override void OnDestroy() => Install();
}
