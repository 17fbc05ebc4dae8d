using System.Globalization;

namespace Game;

/// <summary>What speaks for either club: its games, and tonight's starters.</summary>
public sealed class DailyPickInfoCompare : Component
{
    [Node] Label lbRecordName = null!;
    [Node] DailyPickTeamInfo teamInfoAway = null!, teamInfoHome = null!;
    [Node] DailyPickSPInfo spInfoAway = null!, spInfoHome = null!;

    public void SetInfo(DailyPickSchedule game)
    {
        lbRecordName.Id = game.home.teamRecord.isPostSeason ? "Pick_PlayoffRecord" : "Pick_Record";
        teamInfoAway.SetInfo(game.away.teamRecord);
        teamInfoHome.SetInfo(game.home.teamRecord);
        spInfoAway.SetInfo(game.away.spInfo?.pTotalRecord);
        spInfoHome.SetInfo(game.home.spInfo?.pTotalRecord);
    }
}

public sealed class DailyPickTeamInfo : Component
{
    [Node] Label lbWDLRecord = null!, lbEra = null!, lbAvg = null!;

    public void SetInfo(DailyPickTeamRecord record)
    {
        lbWDLRecord.Fill(record.win, record.lose);
        lbEra.Text = record.era.ToString("0.00", CultureInfo.InvariantCulture);
        lbAvg.Text = KivUtils.GetStringRecordDeleteZero(record.avg);
    }
}

public sealed class DailyPickSPInfo : Component
{
    [Node] Label lbWin = null!, lbEra = null!, lbWhip = null!;

    /// <summary>None while the starter isn't known.</summary>
    public void SetInfo(DailyPickPitcherRecord? record) => (lbWin.Text, lbEra.Text, lbWhip.Text) = record is null ? ("-", "-", "-") : ($"{record.w}", record.era, record.whip);
}

/// <summary>How the other managers picked, in percent.</summary>
public sealed class DailyPickUserChoiceInfo : Component
{
    [Node] Label lbPercentAway = null!, lbPercentHome = null!;
    [Node] Sprite spriteGaugeAway = null!, spriteGaugeHome = null!;

    public void SetInfo(float awayBet, float homeBet)
    {
        int away = awayBet == 0 && homeBet == 0 ? 50 : (int)awayBet;
        lbPercentAway.Fill(away);
        lbPercentHome.Fill(100 - away);
        (spriteGaugeAway.Fill, spriteGaugeHome.Fill) = (away / 100f, 1 - away / 100f);
    }
}

/// <summary>Right evenings in a row, and what tonight makes of them.</summary>
public sealed class DailyPickComboInfo : Component
{
    [Node] Label lbComboCnt = null!, lbComboSuccessCnt = null!, lbComboFailCnt = null!;
    [Node] Node goEvent = null!;

    public void SetInfo(DailyPickWPointInfo points, bool isEvent)
    {
        lbComboCnt.Text = $"{points.point}";
        lbComboSuccessCnt.Fill(points.successPoint);
        lbComboFailCnt.Fill(points.failurePoint);
        goEvent.Active = isEvent;
    }
}
