namespace Game;

/// <summary>Tells how long the club can't join another clan.</summary>
public sealed class RejoinImpossiblePopup : UIPopup
{
    [Node] Label m_lbText = null!, m_lbRemainTime = null!;
    long m_restrictionResetDate;
    bool m_isFinished;

    public static void create(int restrictedHours, long restrictionResetDate, bool isAccumulate) =>
        Open<RejoinImpossiblePopup>("reJoinImpossiblePopup", isAccumulate).SetInfo(restrictedHours, restrictionResetDate);

    public void SetInfo(int restrictedHours, long restrictionResetDate)
    {
        m_lbText.Fill(restrictedHours);
        m_restrictionResetDate = restrictionResetDate;
        SetRemainTime();
    }

    void SetRemainTime()
    {
        m_isFinished = KivUtils.IsEndRemainTime(m_restrictionResetDate, m_lbRemainTime);
        if (m_isFinished) m_lbRemainTime.Text = "-";
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!m_isFinished) SetRemainTime();
    }
}
