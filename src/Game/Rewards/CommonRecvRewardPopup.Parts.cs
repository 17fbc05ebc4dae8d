namespace Game;

// The parts of a reward that have popups of their own: badges, cards, gift boxes, record boxes, clan points, and what went to the post box.
public sealed partial class CommonRecvRewardPopup
{
    int m_badgeIndex, m_giftBoxIndex;
    bool isInstalled, goesOn;

    void ShowParts()
    {
        if (m_reward.badgeCodes.Count > 0) ShowBadge();
        else ShowCards();
    }

    void ShowBadge()
    {
        if (m_badgeIndex >= m_reward.badgeCodes.Count)
        {
            ShowCards();
            return;
        }
        CommonRecvRewardPopup_Badge.create(m_reward.badgeCodes[m_badgeIndex], () =>
        {
            m_badgeIndex++;
            ShowBadge();
        }, true);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BADGE);
    }

    void ShowCards()
    {
        if (m_reward.playerGets.Count == 0)
        {
            ShowGiftBox();
            return;
        }
        if (m_reward.HasPacks) ScoutCardPackUtils.FollowGifts();
        var appear = m_type == COMMON_RECV_REWARD_POPUP_TYPE_LEAGUE ? PlayerGetAppear.PLAYER_GET_APPEAR_CHAMP : PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE;
        PlayerGetPopup.create(appear, m_reward.playerGets, ShowGiftBox, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL,
            (playerId, isLock) => m_roster?.LockPlayer(playerId, isLock), true, null);
    }

    void ShowGiftBox()
    {
        if (m_giftBoxIndex >= m_reward.giftBoxes.Count)
        {
            ShowRecordBoxes();
            return;
        }
        var box = m_reward.giftBoxes[m_giftBoxIndex];
        CommonRecvRewardPopup_GiftBox.create(box.imgPath, () =>
        {
            m_giftBoxIndex++;
            create(m_type, m_team, m_roster, box.reward, Node, ShowGiftBox, m_depth + 1, true, isDuplicated: true);
        }, true);
    }

    void ShowRecordBoxes()
    {
        if (m_reward.traitBoxes.Count == 0)
        {
            ShowClanPoints();
            return;
        }
        NewCommonRecvRewardPopup_item.create(m_reward.traitBoxes, () =>
        {
            m_reward.traitBoxes = [];
            ShowClanPoints();
        }, true);
    }

    // This popup takes the place of all others, also of this one, which goes on all the same.
    void ShowClanPoints()
    {
        if (m_reward.clanActivityPoint < 1)
        {
            TellOfPostBox();
            return;
        }
        goesOn = true;
        CommonRecvRewardPopup_SP.create(m_reward.clanActivityPoint, TellOfPostBox, false).Abandoned = Install;
    }

    void TellOfPostBox()
    {
        if (m_reward.ExistPostBoxItem()) PostBoxPopup.TellOfPlayers(m_reward, Finish);
        else Finish();
    }

    void Finish()
    {
        Install();
        Popup.Instance.Hide(Node);
        m_selector?.Invoke();
    }

    // The server has paid already: whatever closes the popups, the club and roster that it sent become current.
    void Install()
    {
        if (isInstalled || m_depth != 1) return;
        isInstalled = true;
        if (m_team is not null) GameContext.Instance.updateTeam(m_team, false);
        if (m_roster is not null) GameContext.Instance.SetRoster(m_roster, true);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!goesOn) Install();
    }
}
