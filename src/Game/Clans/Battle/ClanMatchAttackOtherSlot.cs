namespace Game;

/// <summary>A pitcher to beat: done, the one to beat now, or still to come.</summary>
public sealed class ClanMatchAttackOtherSlot : Component
{
    [Node] KivSwitch m_switchState = null!;
    [Node] Label m_lbWinCntDone = null!, m_lbWinCntProgress = null!, m_lbWinCntTodo = null!, m_lbScoreDone = null!, m_lbTeamNameDone = null!;
    [Node] KivSpriteChanger m_sprChangerWinIconDone = null!;
    [Node] KivRefPrefab refPlayerCard = null!;

    public void SetInfo(CvCMatchAttackSpInfo info, bool isProgress)
    {
        ClanMatchAttackSide.ShowCard(refPlayerCard, info);
        m_lbWinCntDone.Text = m_lbWinCntProgress.Text = m_lbWinCntTodo.Text = info.contDefCnt.ToString();
        m_sprChangerWinIconDone.SetSprite(info.myScore < info.otherScore ? "result_win" : info.myScore > info.otherScore ? "result_lose" : "draw");
        m_lbScoreDone.Text = $"{info.myScore}:[80A0FF]{info.otherScore}[-]";
        m_lbTeamNameDone.Text = info.teamName;
        m_switchState.SetCase(isProgress ? "progress" : info.IsOpen ? "todo" : "done");
    }
}
