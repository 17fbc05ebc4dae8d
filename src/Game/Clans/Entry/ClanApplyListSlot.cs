namespace Game;

/// <summary>An application with the time that it has left.</summary>
public sealed class ClanApplyListSlot : ClanCard
{
    [Node] Label m_lbRemainTime = null!;
    ClanApplyStatusLayer _clanApplyStatusLayer = null!;
    ClanWaitInfo m_clanWaitInfo = new(null);
    bool m_isApplyFinished;

    public void SetInfo(ClanWaitInfo waitInfo, ClanApplyStatusLayer layer)
    {
        (m_clanWaitInfo, _clanApplyStatusLayer) = (waitInfo, layer);
        Show(waitInfo.applyClan);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (m_isApplyFinished || !KivUtils.IsEndRemainTime(m_clanWaitInfo.expireDate, m_lbRemainTime)) return;
        m_isApplyFinished = true;
        m_lbRemainTime.Text = "-";
    }

    void OnClickCancel() => KivNetAPI.CancelClanApply(this, Clan.clanId, _ => _clanApplyStatusLayer.DeleteSlot(this), (errorCode, errorParams) =>
    {
        if (errorCode == "NOT_EXIST_CLAN_APPLICANT") _clanApplyStatusLayer.DeleteSlot(this);          // it was answered meanwhile
        return UILobby.Instance.ProcessClanError(errorCode, errorParams);
    });
}
