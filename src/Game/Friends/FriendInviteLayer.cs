using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>Invites new players by a link or through the social network, and rewards the invitations that brought some.</summary>
public sealed class FriendInviteLayer : Component
{
    [Node] Node slotMission = null!, gridSlotParent = null!, btnContacts = null!;
    readonly List<FriendInviteMissionSlot> slots = [];

    /// <summary>What the lobby knew when it began, then how it is now.</summary>
    public void Show()
    {
        btnContacts.Active = GameContext.Instance.AuthBy == SocialService.Facebook;
        ShowMissions();
        KivNetAPI.GetFriendZundInviteMissions(this, data =>
        {
            UILobby.Instance.ProcessFriendZundInviteMissionData(data);
            ShowMissions();
            Node.GetAbove<FriendMainLayer>()!.ShowInvited(GameData.Instance.currentFriendZundInvite!.missions.Count(m => m.rewardable));
        }).Forget(this);
    }

    void ShowMissions() => Rows.Fill(slots, slotMission, gridSlotParent, GameData.Instance.currentFriendZundInvite?.missions ?? [], (slot, mission) => slot.SetInfo(mission));

    void OnClickInviteFriend()
    {
        KivNetAPI.GetFriendZundInviteFID(this, data => QuillonManager.Instance.requestUAInfo(GameContext.Instance.getNexoUid() ?? "", JsonUtils.GetString(data, "fid")));
    }

    // The network answers to the screen by name.
    void onClickedFacebook()
    {
        if (!GameContext.Instance.ZundEmergencyEnable) Node.GetAbove<FriendMainLayer>()!.Node.GetOrAdd<FacebookManager>().requestUserProfile();
    }
}

/// <summary>A goal with its reward.</summary>
public sealed class FriendInviteMissionSlot : Component
{
    [Node] Label labelNumber = null!, labelTitle = null!, labelProgress = null!;
    [Node] Sprite spriteGauge = null!;
    [Node] KivSwitch switchState = null!;
    [Node] KivRewardItem rewardItem = null!;
    FriendZundInviteMission mission = new(null);

    public void SetInfo(FriendZundInviteMission mission)
    {
        this.mission = mission;
        labelNumber.Fill(mission.missionId);
        labelTitle.Text = mission.descr;
        labelProgress.Text = $"{mission.currCnt} / {mission.goalCnt}";
        spriteGauge.Fill = KivUtils.GetGaugeAmount(mission.currCnt, mission.goalCnt);
        switchState.SetCase(mission.currCnt < mission.goalCnt ? "DEFAULT" : mission.rewardable ? "GETREWARD" : "CLEAR");
        rewardItem.Node.Active = mission.rewards.Count > 0;
        if (mission.rewards.Count > 0) rewardItem.SetInfo(new(mission.rewards[0].itemAttrCode, mission.rewards[0].cnt));
    }

    void OnClickGetReward() => Take("");

    // Some rewards ask for a choice first.
    void Take(string option) => KivNetAPI.RequestFriendZundInviteMissionReward(this, mission.missionId, option, data =>
    {
        if (JsonUtils.GetNode(data, "IsOptionRequire") is not null)
        {
            Take(JsonUtils.GetString(data, "option"));
            return;
        }
        CommonRecvRewardPopup.create("GIFT", data, () =>
        {
            mission.rewardable = false;
            SetInfo(mission);
            Node.GetAbove<FriendMainLayer>()!.RefreshFriendInviteNotify();
        }, true, reward: data);
    });
}
