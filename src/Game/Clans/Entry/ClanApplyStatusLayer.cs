namespace Game;

/// <summary>The applications that wait for an answer.</summary>
public sealed class ClanApplyStatusLayer : CommonLayer
{
    [Node] Label _lbMemberCnt = null!;
    [Node] KivSwitch m_switchStatus = null!;
    [Node] ScrollView m_scrollViewSlot = null!;
    [Node] Node m_grid = null!, m_goApplyListSlot = null!;
    readonly List<ClanApplyListSlot> m_listClanApplyListSlot = [];
    ClanRequstListInfo m_clanRequestListInfo = new(null);

    public override void SetInfo(JsonNode data)
    {
        m_clanRequestListInfo = new(data);
        m_switchStatus.SetCase("exist");
        Rows.Fill(m_listClanApplyListSlot, m_goApplyListSlot, m_grid, m_clanRequestListInfo.info, (slot, info) => slot.SetInfo(info, this));
        m_scrollViewSlot.ResetPosition();
        ShowCount();
        FollowOthers(() => KivNetAPI.GetClanWaitingList(this, SetInfo));
    }

    public void DeleteSlot(ClanApplyListSlot slot)
    {
        Rows.Remove(m_listClanApplyListSlot, slot);
        ShowCount();
    }

    void ShowCount()
    {
        int count = m_listClanApplyListSlot.Count;
        m_switchStatus.SetCase(count == 0 ? "empty" : "exist");
        _lbMemberCnt.Fill(count, m_clanRequestListInfo.maxApplicantCnt);
    }
}
