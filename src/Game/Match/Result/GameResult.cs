namespace Game;

/// <summary>The outcome, and the players who made it.</summary>
public sealed class GameResult : Component
{
    const string TEAM_COLOR_MY = "[FFEB85]", TEAM_COLOR = "[FFFFFF]";

    [Node] KivLogoChanger m_logoChangerAwayTeamLogoResult = null!, m_logoChangerAwayTeamLogoResultShadow = null!,
        m_logoChangerHomeTeamLogoResult = null!, m_logoChangerHomeTeamLogoResultShadow = null!;
    [Node] Label m_lbAwayTeamNameResult = null!, m_lbHomeTeamNameResult = null!;
    [Node] KivSpriteChanger m_sprChangerAwayScore1 = null!, m_sprChangerAwayScore2 = null!, m_sprChangerHomeScore1 = null!, m_sprChangerHomeScore2 = null!;
    [Node] KivSwitch m_switchWinStatus = null!, m_switchInningHomerun = null!, m_switchInningSb = null!;
    [Node] KivLabelChangerParser m_labelChangerPitW = null!, m_labelChangerPitS = null!, m_labelChangerPitL = null!, m_labelChangerPitH = null!;
    [Node("labelChangerPitW")] KivColorChanger m_colorChangerPitW = null!;
    [Node("labelChangerPitS")] KivColorChanger m_colorChangerPitS = null!;
    [Node("labelChangerPitL")] KivColorChanger m_colorChangerPitL = null!;
    [Node] KivTicker m_tickerHold = null!, m_tickerHomerun = null!, m_tickerSB = null!;
    [Node] LadderPoint m_ladderPointAway = null!, m_ladderPointHome = null!;
    /// <summary>Dashes for what didn't happen: a win, a loss, a save, holds, home runs and steals.</summary>
    [Node] List<Node> m_none = [];
    GameResultHeader m_pGameResult = null!;

    protected override void OnCreate()
    {
        foreach (var caption in new[] { m_labelChangerPitW, m_labelChangerPitS, m_labelChangerPitL, m_labelChangerPitH }) caption.SetLabel("");
    }

    public void SetInfo(GameResultHeader game)
    {
        m_pGameResult = game;
        ShowOutcome();
        MakeSummaryLabelForPitcher();
        MakeHolds();
        MakeHomeruns();
        MakeSteals();
        var lines = new[] { m_labelChangerPitW, m_labelChangerPitL, m_labelChangerPitS, m_labelChangerPitH }.Select(l => l.Node.Get<Label>()!.Text == "");
        foreach (var (i, isEmpty) in lines.Append(game.homeruns.Count == 0).Append(game.stealBases.Count == 0).Index()) m_none[i].Active = isEmpty;
        foreach (var ticker in new[] { m_tickerHold, m_tickerHomerun, m_tickerSB }) ticker.Init();
    }

    void ShowOutcome()
    {
        var game = m_pGameResult;
        foreach (var logo in new[] { m_logoChangerAwayTeamLogoResult, m_logoChangerAwayTeamLogoResultShadow }) logo.SetInfo(game.awayTeam.badgeCode!);
        foreach (var logo in new[] { m_logoChangerHomeTeamLogoResult, m_logoChangerHomeTeamLogoResultShadow }) logo.SetInfo(game.homeTeam.badgeCode!);
        (m_lbAwayTeamNameResult.Text, m_lbHomeTeamNameResult.Text) = (game.awayTeam.teamName!, game.homeTeam.teamName!);
        GameFinishResult.SetScore(game.awayScore, m_sprChangerAwayScore1, m_sprChangerAwayScore2);
        GameFinishResult.SetScore(game.homeScore, m_sprChangerHomeScore1, m_sprChangerHomeScore2);
        m_switchWinStatus.SetCase(game.Outcome);
        bool hasPoints = game is { gameType: "LADDER", playCnt: 0 };
        if (hasPoints) SoundPlayer.Instance.Play(SoundPlayer.SOUND_CASH);
        m_ladderPointAway.SetActive(hasPoints, game.away.point, game.away.pointDelta);
        m_ladderPointHome.SetActive(hasPoints, game.home.point, game.home.pointDelta);
    }

    // ---- the lines below

    bool IsMine(bool isHome) => GameContext.Instance.IsMyTeam((isHome ? m_pGameResult.homeTeam : m_pGameResult.awayTeam).teamId);
    GameResultTeamSet Side(bool isHome) => isHome ? m_pGameResult.home : m_pGameResult.away;
    string Prefix(bool isHome) => IsMine(isHome) ? TEAM_COLOR_MY : TEAM_COLOR;
    static string NameOf(Player player) => CardTexts.Name(player, false);

    // The season's numbers were counted before this game.
    void MakeSummaryLabelForPitcher()
    {
        if (m_pGameResult.homeScore == m_pGameResult.awayScore) return;
        bool isHomeAhead = m_pGameResult.homeScore > m_pGameResult.awayScore;
        Show(isHomeAhead, r => r.pitW, m_labelChangerPitW, m_colorChangerPitW, s => [$"{s.pitW + 1}", $"{s.pitL}"]);
        Show(!isHomeAhead, r => r.pitL, m_labelChangerPitL, m_colorChangerPitL, s => [$"{s.pitW}", $"{s.pitL + 1}"]);
        Show(isHomeAhead, r => r.pitS, m_labelChangerPitS, m_colorChangerPitS, s => [$"{s.pitS + 1}"]);
    }

    void Show(bool isHome, Func<PlayerGameRecord, int> credit, KivLabelChangerParser caption, KivColorChanger colour, Func<PlayerSeasonRecord, string[]> season)
    {
        var side = Side(isHome);
        int id = side.pitcherIds.Find(p => credit(side.gameRecords[p]) > 0);
        if (id == 0) return;
        var name = NameOf(side.players[id]);
        if (m_pGameResult.showSeasonRecord) caption.SetLabel(0, [name, .. season(side.seasonRecords[id])]); else caption.SetLabel(name);
        colour.SetColor(IsMine(isHome) ? 1 : 0);
    }

    void MakeHolds()
    {
        bool isHomeFirst = m_pGameResult.homeScore >= m_pGameResult.awayScore;
        var holds = new List<string>();
        foreach (bool isHome in new[] { isHomeFirst, !isHomeFirst })
        {
            var side = Side(isHome);
            foreach (int id in side.pitcherIds.Where(p => side.gameRecords[p].pitH >= 1))
            {
                var name = NameOf(side.players[id]);
                if (m_pGameResult.showSeasonRecord) name = TextFormat.Fill(m_labelChangerPitH.GetLabelFormat(0), name, $"{side.seasonRecords[id].pitH + 1}");
                holds.Add(Prefix(isHome) + name);
            }
        }
        if (holds.Count > 0) m_labelChangerPitH.AddLabel(Texts.List(holds));
    }

    void MakeHomeruns() => MakeDeeds(m_pGameResult.homeruns, m_switchInningHomerun, (run, name) =>
        m_pGameResult.showSeasonRecord ? [name, $"{run.no}", $"{run.run}", $"{run.inning}"] : [name, $"{run.run}", $"{run.inning}"]);

    void MakeSteals() => MakeDeeds(m_pGameResult.stealBases, m_switchInningSb, (steal, name) =>
        m_pGameResult.showSeasonRecord ? [name, $"{steal.no}", $"{steal.inning}"] : [name, $"{steal.inning}"]);

    // The captions have four texts: for the upper and the lower half with the season's number, and both without.
    void MakeDeeds<T>(List<T> deeds, KivSwitch innings, Func<T, string, string[]> values) where T : InningPlayerRecord
    {
        var texts = new List<string>();
        KivLabelChangerParser? caption = null;
        foreach (var deed in deeds)
        {
            bool isHome = deed.dir == 1;
            if (!Side(isHome).players.TryGetValue(deed.playerId, out var player)) continue;
            caption = KivUtils.SetInningUpAndDown(innings, deed.inning, !isHome, false)!;
            var format = caption.GetLabelFormat(deed.dir + (m_pGameResult.showSeasonRecord ? 0 : 2));
            texts.Add(Prefix(isHome) + KivUtils.StringFormatChanger(format, values(deed, NameOf(player))));
        }
        if (caption != null) caption.SetLabel(Texts.List(texts));
    }
}
