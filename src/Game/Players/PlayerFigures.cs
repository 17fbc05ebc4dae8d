using System.Globalization;
using static Game.PlayerList.SORT_TYPE;

namespace Game;

/// <summary>The ratings and records of a card that the list can show and sort by.</summary>
static class PlayerFigures
{
    const string Whole = "0", Rate = ".000", One = "0.0", Two = "0.00", Three = "0.000";

    /// <summary>The seven columns of a tab.</summary>
    public static PlayerList.SORT_TYPE[] ColumnsOf(PlayerCategory category, PlayerList.TAB_TYPE tab) => (category, tab) switch
    {
        (PlayerCategory.PLAYER_CATEGORY_PITCHER, PlayerList.TAB_TYPE.STAT) => [LEVEL, MOVEMENT, CONTROL, OSLG, MT, STAMINA, PIT_ERA],
        (PlayerCategory.PLAYER_CATEGORY_PITCHER, PlayerList.TAB_TYPE.RECORD_1) => [PIT_G, PIT_ERA, PIT_IP, PIT_W, PIT_L, PIT_H, PIT_S],
        (PlayerCategory.PLAYER_CATEGORY_PITCHER, PlayerList.TAB_TYPE.RECORD_2) => [PIT_R, PIT_ER, PIT_K, PIT_BB, PIT_HIT, PIT_HR, PIT_WHIP],
        (PlayerCategory.PLAYER_CATEGORY_PITCHER, _) => [PIT_QS, PIT_OAVG, PIT_OSLG, PIT_ORISP, PIT_KPERG, PIT_BBPERG, PIT_BS],
        (_, PlayerList.TAB_TYPE.STAT) => [LEVEL, CONTACT, POWER, BATTING_EYE, SPEED, DF, BAT_AVG],
        (_, PlayerList.TAB_TYPE.RECORD_1) => [BAT_G, BAT_AB, BAT_AVG, BAT_OBP, BAT_SLG, BAT_OPS, BAT_RISP],
        (_, PlayerList.TAB_TYPE.RECORD_2) => [BAT_HIT, BAT_2B, BAT_3B, BAT_HR, BAT_SH, BAT_RBI, BAT_R],
        _ => [BAT_SO, BAT_BB, BAT_BBK, BAT_SB, BAT_CS, BAT_E, BAT_GDP],
    };

    /// <summary>The columns of all three record tabs.</summary>
    public static IEnumerable<PlayerList.SORT_TYPE> RecordsOf(PlayerCategory category) =>
        new[] { PlayerList.TAB_TYPE.RECORD_1, PlayerList.TAB_TYPE.RECORD_2, PlayerList.TAB_TYPE.RECORD_3 }.SelectMany(tab => ColumnsOf(category, tab));

    /// <summary>A missing record counts as 0.</summary>
    public static string Text(PlayerList.SORT_TYPE figure, TeamPlayer player, PlayerRecord? record) =>
        Value(figure, player, record).ToString(RecordOf(figure).Format, CultureInfo.InvariantCulture);

    public static float Value(PlayerList.SORT_TYPE figure, TeamPlayer player, PlayerRecord? record)
    {
        const StatType normal = StatType.STAT_TYPE_NORMAL;
        switch (figure)
        {
            case LEVEL: return player.lv;
            case CONTACT: return player.GetContact(normal);
            case POWER: return player.GetPower(normal);
            case BATTING_EYE: return player.GetBattingEye(normal);
            case SPEED: return player.GetSpeed(normal);
            case DF: return player.GetDf(normal);
            case MOVEMENT: return player.GetMovement(normal);
            case CONTROL: return player.GetControl(normal);
            case OSLG: return player.GetOslg(normal);
            case MT: return player.GetMt(normal);
            case STAMINA: return player.GetStamina(normal);
        }
        if (record is null) return 0;
        var (key, format) = RecordOf(figure);
        return format != Whole ? record.floatValues.GetValueOrDefault(key)
            : record.intValues.GetValueOrDefault(key) + (figure == BAT_SH ? record.intValues.GetValueOrDefault("batSf") : 0);
    }

    /// <summary>Whether it is a record, and he hasn't played yet.</summary>
    public static bool IsMissing(PlayerList.SORT_TYPE figure, PlayerRecord? record) =>
        RecordOf(figure).Key is { Length: > 0 } key && (record is null || record.intValues.GetValueOrDefault(key[..3] + "G") == 0);

    static (string Key, string Format) RecordOf(PlayerList.SORT_TYPE figure) => figure switch
    {
        BAT_AVG => ("batAvg", Rate), BAT_G => ("batG", Whole), BAT_AB => ("batAb", Whole), BAT_OBP => ("batObp", Rate), BAT_SLG => ("batSlg", Rate),
        BAT_OPS => ("batOps", Rate), BAT_RISP => ("batRisp", Rate), BAT_HIT => ("batHit", Whole), BAT_2B => ("bat2b", Whole), BAT_3B => ("bat3b", Whole),
        BAT_HR => ("batHr", Whole), BAT_SH => ("batSh", Whole), BAT_RBI => ("batRbi", Whole), BAT_R => ("batR", Whole), BAT_SO => ("batSo", Whole),
        BAT_BB => ("batBb", Whole), BAT_BBK => ("batBbPerK", Two), BAT_SB => ("batSb", Whole), BAT_CS => ("batCs", Whole), BAT_E => ("batE", Whole),
        BAT_GDP => ("batGdp", Whole),
        PIT_ERA => ("pitEra", Two), PIT_G => ("pitG", Whole), PIT_IP => ("pitIp", One), PIT_W => ("pitW", Whole), PIT_L => ("pitL", Whole),
        PIT_H => ("pitH", Whole), PIT_S => ("pitS", Whole), PIT_R => ("pitR", Whole), PIT_ER => ("pitEr", Whole), PIT_K => ("pitK", Whole),
        PIT_BB => ("pitBb", Whole), PIT_HIT => ("pitHit", Whole), PIT_HR => ("pitHr", Whole), PIT_WHIP => ("pitWhip", Three), PIT_QS => ("pitQs", Whole),
        PIT_OAVG => ("pitOavg", Rate), PIT_OSLG => ("pitOslg", Rate), PIT_ORISP => ("pitOrisp", Rate), PIT_KPERG => ("pitKPerG", Two),
        PIT_BBPERG => ("pitBbPerG", Two), PIT_BS => ("pitBs", Whole),
        _ => ("", Whole),
    };
}
