namespace Game;

/// <summary>A clan in a ranking; a tap leads to its page.</summary>
public abstract class ClanRankSlot : Component
{
    const int pictures = 3;

    [Node] KivSpriteChanger m_sprChangerRank = null!, spriteChangerTier = null!;
    [Node] Label m_lbRanking = null!, m_lbClanName = null!, m_lbPoint = null!;
    [Node] KivLabelParser _labelParserRecord = null!;
    [Node] KivSwitch m_switchIsJoin = null!;
    [Node] Node goMine = null!;
    CvCRankInfo? m_info;
    int myClanId;

    protected abstract int RankOf(CvCRankInfo info);
    protected abstract string PointsOf(CvCRankInfo info);

    public virtual void SetInfo(CvCRankInfo? info, int myClanId)
    {
        (m_info, this.myClanId) = (info, myClanId);
        m_switchIsJoin.SetCase(info is null ? "not" : "join");
        goMine.Active = info is not null && info.clanId == myClanId;
        ButtonTouch.Enable(Node, info is not null && !goMine.Active);
        if (info is null) return;
        int rank = RankOf(info);
        m_sprChangerRank.SetSprite(rank <= pictures ? $"{rank}" : null);
        m_lbRanking.Fill(KivUtils.ConvertComma(rank));
        m_lbClanName.Text = info.clanName;
        _labelParserRecord.SetString($"{info.winCnt}", $"{info.drawCnt}", $"{info.loseCnt}");
        m_lbPoint.Fill(PointsOf(info));
        spriteChangerTier.SetSprite(ClanTier.GetClanTierType(info.tier).ToString());
    }

    void OnClickSlot()
    {
        if (m_info is { clanId: var clan } && clan != myClanId) CommonLayer.LeaveFrom(this, () => UILobby.Instance.VisitClan(clan));
    }
}
