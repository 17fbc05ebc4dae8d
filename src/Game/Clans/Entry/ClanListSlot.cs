namespace Game;

/// <summary>A clan to apply to, to join or to look at.</summary>
public sealed class ClanListSlot : ClanCard
{
    [Node] KivSwitch m_switchBtnApply = null!;
    ClanJoinLayer _clanJoinLayer = null!;

    public void SetInfo(Clan clan, ClanJoinLayer joinLayer)
    {
        _clanJoinLayer = joinLayer;
        Show(clan);
        m_switchBtnApply.SetCase(clan.apply ? "applying" : clan.IsFull ? "full" : clan.isImmediatelyJoinable ? "immediate" : "apply");
    }

    void OnClickApply()
    {
        KivNetAPI.ApplyClan(this, Clan.clanId, data =>
        {
            _clanJoinLayer.TakeApplication(Clan, JsonUtils.GetInt(data, "applicantCnt"));
            m_switchBtnApply.SetCase("applying");
        }, (errorCode, errorParams) =>
        {
            if (errorCode == "ALREADY_CLAN_APPLY") m_switchBtnApply.SetCase("applying");          // that answer was lost
            return UILobby.Instance.ProcessClanError(errorCode, errorParams);
        });
    }

    void OnClickApplyImmediate()
    {
        KivNetAPI.JoinClan(this, Clan.clanId, data =>
        {
            GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CLAN_JOIN));
            UILobby.BackToMainOnly();
            UILobby.Instance.processClan(data);
            ClanMainLayer.Welcome();
        }, UILobby.Instance.ProcessClanError);
    }

    protected override void OnClickOtherClan() => _clanJoinLayer.Leave(base.OnClickOtherClan);
}
