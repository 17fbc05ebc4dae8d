using System.Globalization;

namespace Game;

// The season that his card stands for, and the one he plays for the club.
partial class PlayerProfileInfo
{
    const string None = "-", Rate = ".000";

    [Node] List<Label> m_listLbRealRecord = [], m_listLbGameRecord = [];
    [Node] KivSwitch m_switchRealCategory = null!, m_switchGameCategory = null!;
    [Node] Node m_lbLeagueTitle = null!, m_lbLadderTitle = null!;
    bool m_isLadder;

    void ShowSeasons()
    {
        var category = Card.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER ? "pitcher" : "fielder";
        m_switchRealCategory.SetCase(category);
        m_switchGameCategory.SetCase(category);
        string[] figures = [$"{Card.year}", .. GameContext.Instance.GetRoster().realRecords.GetValueOrDefault(Card.playerId) is { } real ? Figures(real) : Enumerable.Repeat(None, 7)];
        foreach (var (label, figure) in m_listLbRealRecord.Zip(figures)) label.Text = figure;
        ShowGameRecord();
    }

    IEnumerable<string> Figures(PlayerRealRecord real) => Card.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
        ? [$"{real.pitG}", Write(real.pitEra, "0.00"), real.Innings, $"{real.pitW}", $"{real.pitL}", $"{real.pitS}", $"{real.pitWhip}"]
        : [$"{real.batG}", Write(real.batAvg, Rate), $"{real.batAb}", $"{real.batHit}", $"{real.batHr}", $"{real.batRbi}", $"{real.batSb}"];

    static string Write(float value, string format) => value.ToString(format, CultureInfo.InvariantCulture);

    void OnClickGameRecord()
    {
        m_isLadder = !m_isLadder;
        Layer.View = Layer.View with { ShowsLadder = m_isLadder };
        ShowGameRecord();
    }

    void ShowGameRecord()
    {
        var roster = GameContext.Instance.GetRoster();
        var record = roster.GetRecord(Card.playerId, m_isLadder);
        (m_lbLeagueTitle.Active, m_lbLadderTitle.Active) = (!m_isLadder, m_isLadder);
        foreach (var (label, figure) in m_listLbGameRecord.Zip(PlayerFigures.RecordsOf(Card.playerCategory))) label.Text = PlayerFigures.Text(figure, Card, record);
    }
}
