using System.Globalization;

namespace Game;

// The commentary, the innings and the runs.
public sealed partial class LiveLayer
{
    const float delayTime_ShowScoreBoard = .15f, timeHideSocreBoard = .7f, LightestPlate = .6f;
    const int MostStrikes = 2;
    bool isPlayOver;                            // the count that follows comes from its end, not from a pitch

    // ---- commentary

    public void showMent(string text, float delay, string fgColor, string bgColor, bool isBlink)
    {
        m_ment.Active = true;
        m_lbMent.Enabled = m_lbAniMent.Enabled = true;
        m_lbMent.Text = m_lbAniMent.Text = text;
        m_richLbMent.SplitString();
        m_richLbAniMent.SplitString();
        FitMent();
        m_sprMentFg.Colour = GetRGB(m_sprMentFg.Colour, fgColor);
        m_sprMentBg.Colour = GetRGB(m_sprMentBg.Colour, bgColor);
        ReadMent(delay, isBlink).Forget(this);
    }

    // A line that is too long becomes smaller.
    void FitMent()
    {
        float needed = m_richLbMent.m_table.Lines.Select(l => l.Node.Children.Sum(c => c.Width)).DefaultIfEmpty().Max();
        m_lbMent.Node.LocalScale = m_lbAniMent.Node.LocalScale = new(Math.Min(1, m_lbMent.Node.Width / Math.Max(needed, 1)));
    }

    async Task ReadMent(float delay, bool isBlink)
    {
        m_lbAniMent.Node.Active = isBlink;
        await Seconds(GetDelayTime(delay));
        m_lbAniMent.Node.Active = false;
        LiveMentEngine.Instance!.proceed();
    }

    /// <summary>Reads "(255,255,255)"; the alpha stays.</summary>
    public static Colour GetRGB(Colour colour, string text)
    {
        int first = text.IndexOf(','), second = text.IndexOf(',', first + 1), end = text.IndexOf(')');
        float Part(int from, int to)
        {
            if (from > 0 && to > from && float.TryParse(text.AsSpan(from, to - from), CultureInfo.InvariantCulture, out var part)) return part / 255;
            LegacyLog.LogWarning("[Check!!] LiveLayer Ment : " + text);
            return 1;
        }
        return new(Part(text.IndexOf('(') + 1, first), Part(first + 1, second), Part(second + 1, end), colour.Alpha);
    }

    // ---- the board

    public void showScoreboard(int inning, bool isUp, int homeScore, int awayScore, int ballCnt, int strikeCnt, int outCnt, string? pitch = null)
    {
        if (!isPlayOver && (pitch ?? PitchOf(ballCnt, strikeCnt)) is { } thrown)
        {
            m_field.Pitch(thrown);
            CountPitch();
        }
        isPlayOver = false;
        (m_ballCount, m_strikeCount, m_outCount) = (ballCnt, strikeCnt, outCnt);
        DrawBoard(inning, isUp, homeScore, awayScore);
    }

    string? PitchOf(int ballCnt, int strikeCnt) => ballCnt == m_ballCount + 1 ? "B" : strikeCnt == m_strikeCount + 1 ? "C" : strikeCnt == MostStrikes && ballCnt == m_ballCount ? "F" : null;

    void DrawBoard(int inning, bool isUp) => DrawBoard(inning, isUp, m_homeScore, m_awayScore);

    void DrawBoard(int inning, bool isUp, int homeScore, int awayScore)
    {
        ShowTeam(m_pGameResult.awayTeam, m_logoChangerAwayTeamLogo, m_lbAwayTeamName, m_colorChangerAwayTeamName);
        ShowTeam(m_pGameResult.homeTeam, m_logoChangerHomeTeamLogo, m_lbHomeTeamName, m_colorChangerHomeTeamName);
        (m_lbAwayScore.Text, m_lbHomeScore.Text) = ($"{awayScore}", $"{homeScore}");
        m_switchInningScoreBoard.SetCase(isUp ? "up" : "down");
        m_lbInning.Text = LanguageManager.Instance.CurrentLangType == DeviceLanguage.English ? KivUtils.MakeNumUnit(inning) : Texts.Of("Live_Inning", inning);
        Light(m_listTexBall, m_ballCount);
        Light(m_listTexStrike, m_strikeCount);
        Light(m_listTexOut, m_outCount);
    }

    static void ShowTeam(SimpleTeam team, KivLogoChanger logo, Label name, KivColorChanger colour)
    {
        logo.SetInfo(team.badgeCode!);
        name.Text = team.teamName!;
        colour.SetColor(GameContext.Instance.IsMyTeam(team.teamId) ? 0 : 1);
    }

    static void Light(List<Node> lamps, int count)
    {
        for (int i = 0; i < lamps.Count; i++) lamps[i].Active = i < count;
    }

    public void setOutCnt(int outCnt) => (m_outCount, isPlayOver) = (outCnt, true);

    public void showStillCut(string name) => m_stillCutLayer.PlayerAnimation(name);

    // ---- innings

    public void showInning(int inning, bool isUp, string stillCutName)
    {
        (m_inning, m_isUp) = (inning, isUp);
        var (home, away) = (Club(m_pGameResult.home), Club(m_pGameResult.away));
        m_field.SetSides(isUp ? home : away, isUp ? away : home, isUp);
        ShowPitcher(isUp ? m_pHomePitcher : m_pAwayPitcher);
        m_appearPitcher.playAnimation();
        m_pitcherChange.Node.Active = false;
        HideBatters();
        KivUtils.ClearGoList(m_objRunners);
        setLineup(true, 0);
        setLineup(false, 0);
        foreach (var table in m_listBatterRecord_away.Concat(m_listBatterRecord_home)) KivUtils.removeAllChildrenTable(table);
        var batting = isUp ? m_pGameResult.awayTeam : m_pGameResult.homeTeam;
        m_objInning.Active = true;
        m_pInningLayer.SetInfo(batting.badgeCode!, batting.teamName!, isUp ? InningType.UP : InningType.DOWN, inning);
        m_pInningLayer.playAnimation();
        (m_ballCount, m_strikeCount, m_outCount) = (0, 0, 0);
        DrawBoard(inning, isUp);
        (m_texAwayAttack.Active, m_texHomeAttack.Active) = (isUp, !isUp);
    }

    static Colour Club(GameResultTeamSet side) => GetRGB(new(1, 1, 1), side.bgColor);

    // Its name stands there in white letters.
    static Colour Plate(GameResultTeamSet side)
    {
        var club = Club(side);
        float part = Math.Min(1, LightestPlate / (.3f * club.Red + .59f * club.Green + .11f * club.Blue));
        return new(club.Red * part, club.Green * part, club.Blue * part);
    }

    // ---- runs

    bool IsOnBoard(int inning)
    {
        if (inning is >= 1 and <= ScoreBoard.MostInnings) return true;
        Stage.Log($"the board has no inning {inning}");
        return false;
    }

    public void addScore(int inning, bool isUp, bool isLast)
    {
        if (!IsOnBoard(inning)) return;
        isShowScore = true;
        ShowRun(inning, isUp, isLast).Forget(this);
    }

    async Task ShowRun(int inning, bool isUp, bool isLast)
    {
        if (isLast) HideRuns().Forget(this);
        var (away, home) = (m_awayScore, m_homeScore);
        var runs = m_pScoreBoard.InningsOf(isUp);
        runs[inning - 1] = Math.Max(runs[inning - 1], 0) + 1;
        TakeRuns();
        DrawBoard(inning, isUp);
        await Seconds(GetDelayTime(delayTime_ShowScoreBoard));
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_SCOREBOARD, noDupli: true);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_CROWD, .1f, noDupli: true);
        m_scoreRunPanel.SetActive(true);
        m_scoreRunPanel.PlayAnimation("START");
        m_scoreRunPanel.SetInfo(m_pGameResult.awayTeam, m_pGameResult.homeTeam);
        ShowDigits(0, away, isUp ? m_awayScore : away, isUp);
        ShowDigits(2, home, isUp ? home : m_homeScore, !isUp);
    }

    void ShowDigits(int first, int before, int now, bool hasScored)
    {
        m_scoreRunPanel.setScoreRunNumber(first, now / 10, hasScored && now / 10 != before / 10);
        m_scoreRunPanel.setScoreRunNumber(first + 1, now % 10, hasScored);
    }

    async Task HideRuns()
    {
        await Seconds(GetDelayTime(timeHideSocreBoard));
        if (!m_scoreRunPanel.IsActive()) return;
        isShowScore = false;
        m_scoreRunPanel.PlayAnimation("END");
    }

    async Task EndRunsLater()
    {
        await Seconds(GetDelayTime(delayTime_ShowScoreBoard));
        m_scoreRunPanel.PlayAnimation("END");
    }

    void TakeRuns()
    {
        m_pScoreBoard.updateR();
        (m_awayScore, m_homeScore) = (m_pScoreBoard.upRecords[ScoreBoard.SCORE_BOARD_R], m_pScoreBoard.downRecords[ScoreBoard.SCORE_BOARD_R]);
    }

    public void setScore(int inning, bool isUp, int value)
    {
        if (!IsOnBoard(inning)) return;
        m_pScoreBoard.InningsOf(isUp)[inning - 1] = value;
        TakeRuns();
    }

    public void updateScoreboard(int inning, bool isUp, string type, int value)
    {
        if (type == "SCORE") return;
        m_pScoreBoard.RecordsOf(isUp)[type switch { "H" => ScoreBoard.SCORE_BOARD_H, "B" => ScoreBoard.SCORE_BOARD_B, _ => ScoreBoard.SCORE_BOARD_E }]++;
    }

    // ---- the end

    public void setGameover(int inning, bool isUp)
    {
        m_pScoreBoard.finish(Math.Clamp(inning, 1, ScoreBoard.MostInnings), isUp);
        AppContext.Instance.setAniSpeed(1);
        if (m_pGameResult.playCnt == 0 || GameData.Instance.GetScoreBoard()?.Game != m_pGameResult)
        {
            GameData.Instance.SetScoreBoard(m_pScoreBoard);
            GameData.Instance.SetGameResultHeader(m_pGameResult);
        }
        UILobby.Instance.SetLayerType(true, LAYER_TYPE.LIVE_RESULT, null, true, false);
    }
}
