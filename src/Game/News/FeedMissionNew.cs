namespace Game;

/// <summary>Three missions, and the reward for all of them.</summary>
public sealed class FeedMissionNew : CommonFeed
{
    const int AllClear = 4;

    [Node] FeedMissionNewSlot m_feedMissionNewSlot1 = null!, m_feedMissionNewSlot2 = null!, m_feedMissionNewSlot3 = null!;
    [Node] Label m_lbDescr = null!, m_lbCnt = null!;
    [Node] KivColorChanger m_colorChangerDescr = null!;
    [Node] KivSwitch m_switchType = null!, m_switchIsRevieved = null!;
    [Node] TextureWidget m_texItem1 = null!, m_texItem2 = null!;

    protected override void Show(TeamFeed feed)
    {
        var data = (MissionFeedData)feed.data!;
        m_lbDescr.Text = Text(data.clearTitle);
        TextureWidget[] pictures = [m_texItem1, m_texItem2];
        for (int i = 0; i < pictures.Length; i++)
        {
            pictures[i].Node.Active = i < data.allClearItemImgPath.Count;
            if (pictures[i].Node.Active) KivUtils.SetTexture(data.allClearItemImgPath[i], pictures[i]);
        }
        FeedMissionNewSlot.ShowState(data.isAllClear, data.isReceiveClearReward, data.clearCnt, data.missions.Count, m_switchType, m_switchIsRevieved, m_colorChangerDescr, m_lbCnt);
        FeedMissionNewSlot[] slots = [m_feedMissionNewSlot1, m_feedMissionNewSlot2, m_feedMissionNewSlot3];
        for (int i = 0; i < slots.Length; i++)
        {
            int replyNo = i + 1;
            slots[i].Node.Active = i < data.missions.Count;
            if (i < data.missions.Count) slots[i].SetInfo(data.missions[i], () => Reply(replyNo));
        }
    }

    void OnClickAllClear() => m_feedNode.OnClickBtn(AllClear);
}

/// <summary>One mission.</summary>
public sealed class FeedMissionNewSlot : Component
{
    [Node] Label m_lbDescr = null!, m_lbCnt = null!;
    [Node] KivColorChanger m_colorChangerDescr = null!;
    [Node] KivSwitch m_switchType = null!, m_switchIsRevieved = null!;
    [Node] TextureWidget m_texItem = null!;
    Action take = null!;

    public void SetInfo(MissionClearResult mission, Action taken)
    {
        take = taken;
        m_lbDescr.Text = CommonFeed.Text(mission.title);
        KivUtils.SetTexture(mission.imgPath, m_texItem);
        ShowState(mission.isClear, mission.isReceive, mission.currCnt, mission.goalCnt, m_switchType, m_switchIsRevieved, m_colorChangerDescr, m_lbCnt);
    }

    internal static void ShowState(bool isClear, bool isReceived, int count, int goal, KivSwitch type, KivSwitch received, KivColorChanger colour, Label label)
    {
        type.SetCase(isClear ? "clear" : "normal");
        received.SetCase(isReceived ? "true" : "false");
        colour.SetColor(isClear && isReceived ? 1 : 0);
        label.Text = $"[FFDF40]{count}[-] / {goal}";
    }

    void OnClickReward() => take();
}
