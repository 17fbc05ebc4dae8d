namespace Game;

// Batters, pitchers, runners and their skills.
public sealed partial class LiveLayer
{
    public static readonly Vector3 hidePos = new(-100000000, 0, -1000000000), showPos = default;
    const float HistoryWidth = 82, ShortHistoryWidth = 68, ChipGap = 2, Flight = 1.2f;          // the last: seconds of the longest, as the scripts tell it
    static readonly Vector3 m_hidePosAppearPitcher = new(99999, 99999, 0);

    Vector3 m_originPosAppearPithcer;
    MetaInfoSkill? _metaInfoSkill;
    MetaInfoTacTic? _metaInfoTacTic;
    // Who comes next in the batting order, from 0, of the away side and the home side: a pinch hitter takes that place.
    readonly int[] order = new int[2];
    readonly Dictionary<(bool, int), int> pinchHitters = [], pitches = [];         // by side: both may have the same card
    bool isTurnOver;                            // the batter has his result

    /// <summary>The label of a result and whether it is good for the batter.</summary>
    public static Dictionary<string, bool> codeToStr(string code)
    {
        var (no, isGood) = code switch
        {
            "HIT" => (1, true), "2B" => (2, true), "3B" => (3, true), "SO" => (4, false), "GO" => (5, false), "BB" => (6, true), "HBP" => (7, true),
            "FLY" => (8, false), "DP" => (9, false), "SH" => (10, true), "SF" => (11, true), "HR" => (12, true), "ERR" => (13, false), _ => (0, false),
        };
        return new() { [no == 0 ? "" : $"CL_LiveLayerResult_{no:000}"] = isGood };
    }

    GameResultTeamSet Batting(bool isUp) => isUp ? m_pGameResult.away : m_pGameResult.home;
    GameResultTeamSet Fielding(bool isUp) => isUp ? m_pGameResult.home : m_pGameResult.away;
    Player PitcherOf(bool isHome) => isHome ? m_pHomePitcher : m_pAwayPitcher;

    // ---- line-ups

    void showLineup(bool isHome)
    {
        var (team, side) = isHome ? (m_pGameResult.homeTeam, m_pGameResult.home) : (m_pGameResult.awayTeam, m_pGameResult.away);
        (isHome ? m_lbHomeLineupTeamName : m_lbAwayLineupTeamName).Text = team.teamName!;
        (isHome ? m_sprHomeClub : m_sprAwayClub).Colour = Plate(side);
        var table = isHome ? m_tableHomePlayerName : m_tableAwayPlayerName;
        KivUtils.removeAllChildrenTable(table);
        for (int i = 0; i < LineupSize; i++) Add(side.players[side.fielderIds[i]], i + 1);
        Add(PitcherOf(isHome), 0);
        table.Reposition();

        void Add(Player player, int no) => Rows.Add<LineupSlot>(m_goPlayerNameLive, table.Node).SetInfo(player, no, side);
    }

    IEnumerable<LineupSlot> SlotsOf(bool isHome) => (isHome ? m_tableHomePlayerName : m_tableAwayPlayerName).Node.Children.Select(c => c.Get<LineupSlot>()!);

    /// <summary>Selects one player of a side; 0 selects nobody.</summary>
    void setLineup(bool isHome, int playerId)
    {
        foreach (var slot in SlotsOf(isHome)) slot.setSelected(slot.getPlayerId() == playerId);
    }

    void changeLineupPitcher(bool isHome, Player player) => SlotsOf(isHome).Last().setPlayer(player);

    // ---- batters

    // The place in the order, from 1, and who bats there; 0 for somebody who isn't in it.
    KeyValuePair<int, Player?> getBatter(bool isUp, int playerId)
    {
        var side = Batting(isUp);
        if (!side.players.TryGetValue(playerId, out var player)) return new(0, null);
        int place = side.fielderIds.IndexOf(playerId);
        if (place is < 0 or >= LineupSize) place = pinchHitters.GetValueOrDefault((isUp, playerId), -1);
        return new(place + 1, player);
    }

    // Somebody who comes in for another takes his place in the order.
    int TakeTurn(bool isUp, Player batter, int place)
    {
        ref int next = ref order[isUp ? 0 : 1];
        if (place == 0)
        {
            pinchHitters[(isUp, batter.playerId)] = next;
            SlotsOf(!isUp).ElementAt(next).setPlayer(batter);
            KivUtils.removeAllChildrenTable(HistoriesOf(isUp)[next]);
            place = next + 1;
        }
        next = place % LineupSize;
        return place;
    }

    List<Table> HistoriesOf(bool isUp) => isUp ? m_listBatterRecord_away : m_listBatterRecord_home;

    public void showBatter(bool isUp, int playerId, List<string> records)
    {
        if (isShowScore)
        {
            isShowScore = false;
            if (m_scoreRunPanel.IsActive()) m_scoreRunPanel.PlayAnimation("END"); else EndRunsLater().Forget(this);
        }
        m_pitcherChange.Node.Active = false;
        m_appearPitcher.Node.LocalPosition = m_originPosAppearPithcer;
        HideBatters();
        m_stillCutLayer.hideAll();
        foreach (var table in new[] { m_tableSkillPitcher, m_tableSkillBatter_left, m_tableSkillBatter_right }) KivUtils.removeAllChildrenTable(table);
        if (getBatter(isUp, playerId) is not { Value: { } batter, Key: var place })
        {
            Stage.Log($"no player {playerId} bats in this game");
            return;
        }
        (m_pBatter, isTurnOver) = (batter, false);
        bool isLeft = getBattingHand(batter, PitcherOf(isUp)) == (int)BattingHand.BATTING_HAND_L;
        var season = Batting(isUp).seasonRecords[playerId];
        var panel = batterAppear = isLeft ? m_appearBatterLeft : m_appearBatterRight;
        panel.SetInfo(batter, season.batAvg, season.batHr, season.batSb, records, TakeTurn(isUp, batter, place));
        panel.playAnimation();
        OffManager.Instance.AddFun(_ => { if (panel != null && panel == batterAppear) panel.Node.LocalPosition = showPos; });
        m_field.ShowBatter(Club(Batting(isUp)), !isUp, batter, isLeft);
        (m_ballCount, m_strikeCount) = (0, 0);
        DrawBoard(m_inning, m_isUp);
        setLineup(false, m_isUp ? playerId : 0);
        setLineup(true, m_isUp ? 0 : playerId);
    }

    /// <summary>Which side he bats from against this pitcher: who can do both takes the better one.</summary>
    public int getBattingHand(Player batter, Player pitcher) => (int)((batter.battingHand, pitcher.throwHand) switch
    {
        (not BattingHand.BATTING_HAND_S, _) => batter.battingHand,
        (_, ThrowHand.THROW_HAND_L) => BattingHand.BATTING_HAND_R,
        (_, ThrowHand.THROW_HAND_R or ThrowHand.THROW_HAND_S) => BattingHand.BATTING_HAND_L,
        _ => BattingHand.BATTING_HAND_S,
    });

    void HideBatters()
    {
        m_appearBatterLeft.Node.LocalPosition = m_appearBatterRight.Node.LocalPosition = hidePos;
        batterAppear = null;
    }

    public void removeBatter()
    {
        HideBatters();
        m_field.HideBatter();
    }

    public void showBatterEffect()
    {
        if (batterAppear != null) batterAppear.showBatterEffect();
    }

    public void addHistory(bool isUp, int playerId, string code, string? place = null)
    {
        bool isNow = batterAppear != null && m_pBatter?.playerId == playerId;
        if (isNow)
        {
            isTurnOver = true;
            m_field.Finish(code, place);
            CountPitch();
        }
        if (getBatter(isUp, playerId).Key is not (> 0 and var turn)) return;
        var table = HistoriesOf(isUp)[turn - 1];
        table.Node.Active = true;
        var (text, colour) = LiveCodes.Of(code);
        var chip = KivUtils.InitSlot(text.Length == 2 ? m_goBatterRecord : m_goBatterRecordLong, table.Node);
        chip.Active = true;
        chip.Get<BatterRecord>()!.SetInfo(text, colour);
        if (isNow) ShowLater(chip);
        // the latest ones that leave room for the name
        float room = Math.Min(HistoryWidth, ShortHistoryWidth + SlotsOf(!isUp).ElementAt(turn - 1).SpareWidth);
        while (table.Node.Children.Sum(c => c.Width + ChipGap) > room) table.Node.Children[0].DestroyNow();
        table.Reposition();
    }

    // Once the ball has come down.
    void ShowLater(Node chip)
    {
        var show = Tween.Begin<AlphaTween>(chip, .1f, GetDelayTime(Flight));
        show.From = 0;
        show.ResetToBeginning();
    }

    // ---- pitchers

    void CountPitch()
    {
        var pitcher = (m_isUp, PitcherOf(m_isUp).playerId);
        m_appearPitcher.ShowPitches(pitches[pitcher] = pitches.GetValueOrDefault(pitcher) + 1);
    }

    void ShowPitcher(Player pitcher)
    {
        m_field.ShowPitcher(pitcher);
        m_appearPitcher.Node.LocalPosition = m_originPosAppearPithcer;
        m_appearPitcher.SetInfo(pitcher, Fielding(m_isUp).seasonRecords[pitcher.playerId].Era, pitches.GetValueOrDefault((m_isUp, pitcher.playerId)));
    }

    public void changePitcher(bool isUp, int playerId)
    {
        if (!Fielding(isUp).players.TryGetValue(playerId, out var next))
        {
            Stage.Log($"no player {playerId} pitches in this game");
            return;
        }
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_PITCHING_CHANGE);
        KivUtils.removeAllChildrenTable(m_tableSkillPitcher);
        if (isTurnOver)
        {
            removeBatter();
            setLineup(!isUp, 0);
        }
        var old = PitcherOf(isUp);
        setPitcher(isUp, playerId);
        m_field.ShowPitcher(next);
        var season = Fielding(isUp).seasonRecords[playerId];
        m_appearPitcher.SetInfo(next, season.Era, pitches.GetValueOrDefault((isUp, playerId)));
        m_appearPitcher.Node.LocalPosition = m_hidePosAppearPitcher;
        m_pitcherChange.Node.Active = true;
        m_pitcherChange.SetInfo(old, next, season, this);
        m_pitcherChange.PlayerAnimation();
        if (m_pBatter is null || batterAppear == null) return;
        int before = getBattingHand(m_pBatter, old), now = getBattingHand(m_pBatter, next);
        if (before == now) return;
        bool isLeft = now == (int)BattingHand.BATTING_HAND_L;
        batterAppear.playAnimation(isLeft ? "batterPlayer_RL" : "batterPlayer_LR");
        m_field.Turn(isLeft);
    }

    public void setPitcher(bool isUp, int playerId)
    {
        if (!Fielding(isUp).players.TryGetValue(playerId, out var pitcher)) return;
        if (isUp) m_pHomePitcher = pitcher; else m_pAwayPitcher = pitcher;
        changeLineupPitcher(isUp, pitcher);
    }

    public void EndChangePitcher()
    {
        m_appearPitcher.Node.LocalPosition = m_originPosAppearPithcer;
        m_pitcherChange.Node.Active = false;
    }

    // ---- runners

    public void moveRunner(int fromBase, int toBase)
    {
        var runner = fromBase == 0 ? NewRunner() : m_objRunners.Select(r => r.Get<RunnerPlayerCard>()!).FirstOrDefault(r => r.getBase() == fromBase);
        if (runner == null) return;
        runner.setAniSpeed(m_aniSpeed);
        runner.move(toBase);
        if (fromBase == 0 && toBase != 0) HideBatters();
    }

    RunnerPlayerCard? NewRunner()
    {
        if (m_pBatter is null) return null;
        var runner = KivUtils.InitSlot(m_goRunnderPlayer, m_objRunnerStartPoint);
        runner.Active = true;
        m_objRunners.Add(runner);
        var card = runner.Get<RunnerPlayerCard>()!;
        card.SetInfo(m_pBatter);
        return card;
    }

    public void removeRunner(int @base)
    {
        int i = m_objRunners.FindIndex(r => r.Get<RunnerPlayerCard>()!.getBase() == @base);
        if (i < 0) return;
        m_objRunners[i].Destroy();
        m_objRunners.RemoveAt(i);
    }

    // ---- skills

    public void showBatterSkills(List<string> codes)
    {
        if (m_pBatter is null) return;
        bool isLeft = getBattingHand(m_pBatter, PitcherOf(m_isUp)) == (int)BattingHand.BATTING_HAND_L;
        fillSkillList(isLeft ? m_tableSkillBatter_left : m_tableSkillBatter_right, codes);
    }

    public void showPitcherSkills(List<string> codes) => fillSkillList(m_tableSkillPitcher, codes);

    void fillSkillList(Table table, List<string> codes)
    {
        KivUtils.removeAllChildrenTable(table);
        foreach (var code in codes)
        {
            var (name, type) = SetSkillInfo(code);
            if (name == "") continue;              // a table that hasn't come yet
            var slot = KivUtils.InitSlot(m_goSkillEffectSlot, table.Node);
            slot.Active = true;
            var skill = slot.Get<SkillEffectSlot>()!;
            skill.SetInfo(name, type);
            skill.PlayAnimation();
        }
        table.Reposition();
    }

    (string Name, string Type) SetSkillInfo(string code) =>
        _metaInfoSkill?.dictMetaSkill.GetValueOrDefault(code) is { } skill ? (skill.title, _metaInfoSkill.IsTeamSkill(code) ? "YELLOW" : "BLUE")
        : _metaInfoTacTic?.dictMetaTacTic.GetValueOrDefault(code) is { } tactic ? (tactic.title, "GREEN") : ("", "BLUE");
}
