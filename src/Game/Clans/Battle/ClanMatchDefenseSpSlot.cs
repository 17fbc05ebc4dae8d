namespace Game;

/// <summary>A defending pitcher.</summary>
public sealed class ClanMatchDefenseSpSlot : Component
{
    [Node] KivSwitch m_switchState = null!;
    [Node] Label m_lbDefenseCntDone = null!, m_lbDefenseCntProgress = null!, m_lbDefenseCntTodo = null!, m_lbTeamName = null!, m_lbScore = null!, m_lbNobody = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] KivRefPrefab refPlayerCard = null!;

    public void SetInfo(CvCMatchAttackSpInfo info, bool isProgress)
    {
        ClanMatchAttackSide.ShowCard(refPlayerCard, info);
        m_switchState.SetCase(isProgress ? "progress" : info.IsOpen ? "todo" : "done");
        m_lbDefenseCntDone.Text = m_lbDefenseCntProgress.Text = m_lbDefenseCntTodo.Text = info.contDefCnt.ToString();
        bool wasAttacked = info.teamName != "";
        m_lbNobody.Node.Active = !wasAttacked;
        m_lbScore.Text = wasAttacked ? $"{info.myScore}:[FF0000]{info.otherScore}[-]" : "";
        m_lbTeamName.Text = info.teamName;
        m_logoChangerTeamBadge.SetInfo(info.badgeCode);
    }
}
