namespace Game;

/// <summary>A club's half of the comparison.</summary>
public sealed class FeedCompareGrid : Component
{
    const int Ranks = 10, RecordText = 1;

    [Node] KivLogoChanger m_logoChangerTeamLogo = null!, m_logoChangerTeamLogoShadow = null!;
    [Node] KivTierChanger m_tierChanger = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamRank = null!;
    [Node] KivLabelChangerParser m_lbChangerParserTeamScore = null!;
    [Node] List<Label> m_listLbVal = [], m_listLbRank = [];
    [Node] List<Sprite> m_listSprBar = [];

    public void SetInfo(TeamCompareInfo team)
    {
        bool isOwn = team.teamName == GameContext.Instance.GetTeam().teamName;
        m_logoChangerTeamLogo.SetInfo(team.badgeCode);
        m_logoChangerTeamLogoShadow.SetInfo(team.badgeCode);
        m_tierChanger.SetInfo(team.tier);
        m_lbTeamName.Text = CommonFeed.Text(team.teamName);
        m_lbTeamName.Node.Get<KivColorChanger>()!.SetColor(isOwn ? 1 : 0);
        m_lbChangerParserTeamScore.SetLabel(RecordText, $"{team.winCnt}", $"{team.loseCnt}");
        (string Value, int Rank)[] rows =
        [
            (KivUtils.GetStringRecordDeleteZero(team.batAvg), team.batAvgRank), (team.pitEra, team.pitEraRank), ($"{team.batBb}", team.batBbRank), ($"{team.batSb}", team.batSbRank), ($"{team.batHr}", team.batHrRank),
        ];
        bool hasPlayed = team.winCnt + team.loseCnt > 0 || Array.Exists(rows, r => r.Rank > 1);         // before that all are first, with nothing
        m_lbTeamRank.Node.Active = hasPlayed;
        m_lbTeamRank.Fill(team.rank);
        for (int i = 0; i < rows.Length; i++)
        {
            m_listLbVal[i].Text = CommonFeed.Text(rows[i].Value);
            m_listLbRank[i].Text = hasPlayed ? $"({rows[i].Rank})" : "";
            m_listSprBar[i].Node.Get<KivSpriteChanger>()!.SetSprite(isOwn ? "2" : "1");
            m_listSprBar[i].Fill = !hasPlayed ? 0 : Math.Max(0, (Ranks + 1f - rows[i].Rank) / Ranks);
        }
    }
}
