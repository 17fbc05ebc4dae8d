namespace Game;

/// <summary>Another clan's page.</summary>
public sealed class OtherClanInfoLayer : CommonLayer
{
    [Node] Label m_lbClanName = null!, m_lbMasterName = null!, m_lbCrtDate = null!, m_lbStdRanking = null!, m_lbCntTotalVictory = null!, m_lbHighestPosition = null!, _lbMemeberCnt = null!, labelCvcPoint = null!;
    [Node] KivLogoChanger m_logoChangerMasterBadge = null!;
    [Node] KivLabelParser parserTotalRanking = null!;
    [Node] KivSpriteChanger spriteChangerStadium = null!;
    [Node] KivRefPrefab refClanTierMark = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goTeamSlot = null!;
    readonly List<OtherClanInfoSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        var info = new ClanMainInfo(data);
        static string Rank(int rank) => rank == 0 ? "-" : $"{rank}";
        m_logoChangerMasterBadge.SetInfo(info.masterBadgeCode);
        m_lbClanName.Text = info.clan.clanName;
        m_lbMasterName.Text = info.masterTeamName;
        m_lbCrtDate.Text = info.crtDate;
        parserTotalRanking.SetString(Rank(info.cvcRank.rank));
        m_lbStdRanking.Fill(Rank(info.cvcRank.stadiumRank));
        m_lbCntTotalVictory.Fill(info.champCnt);
        if (info.cvcTopRank == 0) m_lbHighestPosition.Text = "-"; else m_lbHighestPosition.Fill(info.cvcTopRank);
        _lbMemeberCnt.Fill(info.clan.teamCnt, info.clan.maxTeamCnt);
        labelCvcPoint.Fill(KivUtils.ConvertComma(info.cvcRank.point));
        ClanTier.Show(refClanTierMark, info.cvcRank.tier);
        spriteChangerStadium.SetSprite(Clan.GetClanStadiumImgName(info.clan.stadiumImgPath));
        Rows.Fill(slots, m_goTeamSlot, m_grid, info.clanTeams, (slot, team) => slot.SetInfo(team));
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_001", false);
}
