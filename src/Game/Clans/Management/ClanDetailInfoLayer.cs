namespace Game;

/// <summary>The clan's history; members can leave here.</summary>
public sealed class ClanDetailInfoLayer : CommonLayer
{
    [Node] TextureWidget m_texClanStadium = null!;
    [Node] Label m_lbClanName = null!, m_lbCreatedDate = null!, m_lbCntVictory = null!, m_lbCntMaxGrade = null!, m_lbJoinDate = null!, m_lbCntMaxAttack = null!, m_lbCntMaxDefence = null!, _lbMemeberCnt = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goInfoSlot = null!, btnLeave = null!, emptyLabelObject = null!;
    readonly List<ClanDetailInfoSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        var info = new ClanHistory(data);
        KivUtils.SetTexture(info.stadiumImgPath, m_texClanStadium);
        m_lbClanName.Text = info.clanName;
        m_lbCreatedDate.Text = info.crtDate;
        m_lbJoinDate.Text = info.joinDate;
        m_lbCntVictory.Text = KivUtils.ConvertComma(info.champCnt);
        m_lbCntMaxGrade.Text = info.cvcTopRank == 0 ? "-" : KivUtils.ConvertComma(info.cvcTopRank);
        m_lbCntMaxAttack.Text = KivUtils.ConvertComma(info.cvcTopAtkWinCnt);
        m_lbCntMaxDefence.Text = KivUtils.ConvertComma(info.cvcTopDefWinCnt);
        _lbMemeberCnt.Fill(info.teamCnt, info.maxTeamCnt);
        btnLeave.Active = !info.isClanMaster;
        emptyLabelObject.Active = info.cvcHistories.Count == 0;
        Rows.Fill(slots, m_goInfoSlot, m_grid, info.cvcHistories, (slot, season) => slot.SetInfo(season));
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
    }

    void OnClickLeaveClan() => ClanCommonConfirm.create("clanSecessionConfirm", m_lbClanName.Text, () => KivNetAPI.LeaveClan(this, ClanManagementInfo.Leave));
}
