namespace Game;

/// <summary>An application with the time that it has left.</summary>
public sealed class ClanApplyListSlot : Component
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbName = null!, m_lbIntro = null!, m_lbRemainTime = null!, m_lbCurrent = null!, m_lbMax = null!;
    ClanApplyStatusLayer _clanApplyStatusLayer = null!;
    ClanWaitInfo m_clanWaitInfo = new(null);
    bool m_isApplyFinished;

    public void SetInfo(ClanWaitInfo waitInfo, ClanApplyStatusLayer layer)
    {
        (m_clanWaitInfo, _clanApplyStatusLayer) = (waitInfo, layer);
        var clan = waitInfo.applyClan;
        KivUtils.SetTexture(clan.stadiumImgPath, m_texStadium);
        m_lbName.Text = clan.clanName;
        m_lbIntro.HasMarks = false;
        m_lbIntro.Text = clan.greeting;
        m_lbCurrent.Text = clan.teamCnt.ToString();
        m_lbMax.Text = clan.maxTeamCnt.ToString();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (m_isApplyFinished || !KivUtils.IsEndRemainTime(m_clanWaitInfo.expireDate, m_lbRemainTime)) return;
        m_isApplyFinished = true;
        m_lbRemainTime.Text = "-";
    }

    void OnClickCancel()
    {
        SoundPlayer.Instance.Play("EF_009");
        KivNetAPI.CancelClanApply(this, m_clanWaitInfo.applyClan.clanId, _ => _clanApplyStatusLayer.DeleteSlot(this), UILobby.Instance.ProcessClanError);
    }

    void OnClickOtherClan()
    {
        SoundPlayer.Instance.Play("EF_009");
        StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_INFO_OTHER, m_clanWaitInfo.applyClan.clanId);
        KivNetAPI.GetClan(this, m_clanWaitInfo.applyClan.clanId, UILobby.Instance.processOtherClan);
    }
}
