namespace Game;

/// <summary>Who a club is, on its own page and on that for visitors: crest, names, standings, greeting, ratings and badges.</summary>
public sealed class ClubProfile : Component
{
    const string NoLadder = "-";
    const int ChampionGrade = 90;

    [Node] KivLogoChanger m_logoChangerTeamLogo = null!, m_logoChangerTeamLogoShadow = null!;
    [Node] KivTierChanger m_tierChanger = null!;
    [Node] KivSwitch m_switchGradeName = null!;
    [Node] KivSpriteChanger m_sprChangerGrade = null!, m_sprChangerCvcTier = null!, m_sprChangerDeck = null!, m_sprChangerOverall = null!, m_sprChangerHighOverall = null!;
    [Node] Label m_lbTeamName = null!, m_lbClanName = null!, m_lbLadderClass = null!, m_lbLadderRank = null!, m_lbGreeting = null!, m_lbDeck = null!,
        m_lbOverall = null!, m_lbHighOverall = null!, m_lbCrtDate = null!;
    [Node] List<KivLogoChanger> m_listLogoChangerBadge = null!;
    [Node] TeamInfoChampionLeagueCount m_teamInfoChampionLeagueWinCount = null!, m_teamInfoChampionLeagueRemainCount = null!;

    /// <summary>The crest is what the club wears now, which the profile of the own club may not know yet.</summary>
    public void SetInfo(TeamDetailInfo info, string? badgeCode)
    {
        m_logoChangerTeamLogo.SetInfo(badgeCode);
        m_logoChangerTeamLogoShadow.SetInfo(badgeCode);
        m_lbTeamName.Text = info.team.teamName ?? "";
        m_tierChanger.SetInfo(info.tier);
        var grade = info.team.grade == 0 ? null : info.team.grade.ToString();
        m_switchGradeName.SetCase(grade);
        m_sprChangerGrade.SetSprite(grade);
        bool hasLadder = info.ladderGroupName != "null";
        m_lbLadderClass.Text = hasLadder ? info.ladderGroupName : NoLadder;
        m_lbLadderRank.Node.Active = hasLadder;
        m_lbLadderRank.Fill(info.ladderRank);
        m_lbClanName.Text = info.clanName;
        m_sprChangerCvcTier.SetSprite(info.cvcTier == (int)ClanTierType.NONE ? null : ((ClanTierType)info.cvcTier).ToString());

        ShowGreeting(info);
        info.teamRoster.deck.PrintDeck(m_sprChangerDeck, m_lbDeck);
        m_lbDeck.Node.Active = true;
        if (!info.teamRoster.deck.exist()) m_lbDeck.Id = "Roster_NoDeck";
        int overall = info.teamRoster.GetPureOverall();
        ShowOverall(overall, m_lbOverall, m_sprChangerOverall);
        ShowOverall(Math.Max(overall, info.teamRoster.highOverall), m_lbHighOverall, m_sprChangerHighOverall);
        m_lbCrtDate.Text = info.crtDate;
        for (int i = 0; i < m_listLogoChangerBadge.Count; i++)
        {
            var place = m_listLogoChangerBadge[i];
            place.Node.Active = i < info.badges.Count;
            if (place.Node.Active) place.SetInfo(info.badges[i].badgeCode);
        }
        bool wasInTopLeague = info.team.highGrade == ChampionGrade || info.maxContChampCnt > 0;
        m_teamInfoChampionLeagueWinCount.SetInfo(wasInTopLeague, info.contChampWinCnt, info.maxContChampWinCnt);
        m_teamInfoChampionLeagueRemainCount.SetInfo(wasInTopLeague, info.contChampCnt, info.maxContChampCnt);
    }

    public void ShowGreeting(TeamDetailInfo info)
    {
        if (info.greetingRestricted) m_lbGreeting.Node.Get<KivLabelChangerParser>()!.SetLabel(0);
        else m_lbGreeting.Text = info.greeting;
    }

    static void ShowOverall(int overall, Label label, KivSpriteChanger plate)
    {
        label.Text = KivUtils.ConvertComma(overall);
        plate.SetSprite(TeamRoster.GetOverallGrade(overall));
    }
}
