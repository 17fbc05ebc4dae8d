namespace Game;

/// <summary>A clan to apply to, to join or to look at.</summary>
public sealed class ClanListSlot : Component
{
    [Node] TextureWidget m_texStadium = null!;
    [Node] Label m_lbName = null!, m_lbIntro = null!, m_lbCurrent = null!, m_lbMax = null!;
    [Node] KivSwitch m_switchBtnApply = null!;
    ClanJoinLayer _clanJoinLayer = null!;
    Clan m_clan = new(null);

    public void SetInfo(Clan clan, ClanJoinLayer joinLayer)
    {
        (m_clan, _clanJoinLayer) = (clan, joinLayer);
        KivUtils.SetTexture(clan.stadiumImgPath, m_texStadium);
        m_lbName.Text = clan.clanName;
        m_lbIntro.HasMarks = false;
        m_lbIntro.Text = clan.greeting;
        m_lbCurrent.Text = clan.teamCnt.ToString();
        m_lbMax.Text = clan.maxTeamCnt.ToString();
        m_switchBtnApply.SetCase(clan.apply ? "applying" : clan.isImmediatelyJoinable ? "immediate" : "apply");
    }

    void OnClickApply()
    {
        SoundPlayer.Instance.Play("EF_009");
        KivNetAPI.ApplyClan(this, m_clan.clanId, data =>
        {
            _clanJoinLayer.SetApplicantCnt(JsonUtils.GetInt(data, "applicantCnt"));
            m_switchBtnApply.SetCase("applying");
        }, UILobby.Instance.ProcessClanError);
    }

    void OnClickApplyImmediate()
    {
        SoundPlayer.Instance.Play("EF_009");
        KivNetAPI.JoinClan(this, m_clan.clanId, data =>
        {
            GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CLAN_JOIN));
            UILobby.BackToMainOnly();
            LayerBackHelper.Instance.Add(LAYER_TYPE.CLAN_MAIN_LAYER);
            UILobby.Instance.processClan(data);
        }, UILobby.Instance.ProcessClanError);
    }

    void OnClickOtherClan()
    {
        SoundPlayer.Instance.Play("EF_009");
        _clanJoinLayer.CommonUpdateJob();
        StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_INFO_OTHER, m_clan.clanId);
        KivNetAPI.GetClan(this, m_clan.clanId, UILobby.Instance.processOtherClan);
    }
}
