namespace Game;

// The server's clock and the game's days, which begin at midnight in Korea.
public sealed partial class KivUtils
{
    const int Minute = 60, Hour = 3600, Day = 86400;
    const int LastSeconds = 61;                 // from here on a remaining time is coloured
    const int LeastWait = 2000, MostWait = 60_000;          // milliseconds
    const int MostKeptTexts = 5000;

    static readonly TimeSpan korea = TimeSpan.FromHours(9);

    // The texts of remaining times: they are asked for in every frame, and there are few.
    sealed class TimeTexts : Dictionary<(string Format, int Value), string>;

    static long ServerTime => GameData.Instance.ServerTime;

    /// <summary>The device's time in UTC, as ticks of 100 nanoseconds since 1970.</summary>
    public static ulong Now() => (ulong)(Stage.Current.TimeProvider.GetUtcNow() - DateTimeOffset.UnixEpoch).Ticks;

    // ---- days

    public static DateTime ConvertKstTimeFromServerTime(long serverTime) => ConvertKstTimeFromUtc(DateTime.UnixEpoch.AddSeconds(serverTime / 1000));
    public static DateTime ConvertKstTimeFromUtc(DateTime utc) => DateTime.SpecifyKind(utc + korea, DateTimeKind.Unspecified);

    public static bool IsTodayEvent(ulong time) => ConvertKstTimeFromServerTime((long)time).Date == ConvertKstTimeFromServerTime(ServerTime).Date;

    /// <summary>When the next day begins.</summary>
    public static ulong Tomorrow => (ulong)(ServerTime + Day * 1000L - (long)ConvertKstTimeFromServerTime(ServerTime).TimeOfDay.TotalSeconds * 1000 - ServerTime % 1000);

    /// <summary>A new day has begun since the login, so that the session must be renewed.</summary>
    public static bool IsAuthRefresh() => !IsTodayEvent(GameContext.Instance.GetLastLoginDate());

    /// <summary>The energy fever can be started once a day, from its hour on.</summary>
    public static bool IsAvailableFeverTime(ulong start)
    {
        int hour = GameConstant.feverRefillHour;
        return ConvertKstTimeFromServerTime(ServerTime).Hour >= hour
            && !(IsTodayEvent(start) && ConvertKstTimeFromServerTime((long)start).Hour >= hour);
    }

    public static bool IsClanVersionChange() => ServerTime >= (long)GameConstant.clanShopPlayerRenewalOpenDate;

    // ---- what remains until a deadline, in seconds

    /// <summary>When to ask the server what follows on a deadline: then, or after a while if it has passed. The later the server is, the more seldom it is asked.</summary>
    public static ulong TimeToAsk(ulong deadline) => Math.Max(deadline, (ulong)(ServerTime + Math.Clamp((ServerTime - (long)deadline) / 2, LeastWait, MostWait)));

    /// <summary>Whether the deadline has passed; 0 is none.</summary>
    public static bool IsEndRemainTime(ulong deadline) => deadline == 0 || (long)deadline <= ServerTime;

    public static bool IsEndRemainTime(long deadline, Label label, KivLabelChangerParser? parser = null, bool bZeroCheck = false, KivColorChanger? clockColor = null) =>
        CheckRemainTime((deadline - ServerTime) / 1000f, label, parser, bZeroCheck, clockColor);

    public static bool IsEndRemainTime(ulong deadline, Label label, KivLabelChangerParser? parser = null, bool bZeroCheck = false, KivColorChanger? clockColor = null) =>
        IsEndRemainTime((long)deadline, label, parser, bZeroCheck, clockColor);

    public static bool IsEndRemainTime(ulong deadline, long serverTime, Label label, KivLabelChangerParser? parser = null, bool bZeroCheck = false, KivColorChanger? clockColor = null) =>
        CheckRemainTime(((long)deadline - serverTime) / 1000f, label, parser, bZeroCheck, clockColor);

    /// <summary>True when the time is over; until then it writes the label. The parser's texts are for days, hours, minutes and seconds.</summary>
    public static bool CheckRemainTime(float remain, Label label, KivLabelChangerParser? parser = null, bool bZeroCheck = false, KivColorChanger? clockColor = null)
    {
        if (remain <= 0 || bZeroCheck && remain < 1) return true;
        ShowRemainTime(remain, label, parser, clockColor);
        return false;
    }

    public static void SetRemainTime(float remain, Label label, KivLabelChangerParser? parser = null)
    {
        if (remain >= 0)
        {
            ShowRemainTime(remain, label, parser, null);
            return;
        }
        SetColor(label.Node.Get<KivColorChanger>(), 0);
        label.Text = KivRemainTimer.UNDER_0SEC;
    }

    static void ShowRemainTime(float remain, Label label, KivLabelChangerParser? parser, KivColorChanger? clockColor)
    {
        int seconds = (int)remain, color = seconds < LastSeconds ? 1 : 0;
        SetColor(label.Node.Get<KivColorChanger>(), color);
        SetColor(clockColor, color);
        if (parser == null) parser = label.Node.Get<KivLabelChangerParser>();
        if (parser == null || parser.GetLabelFormat(0) == "") label.Text = TimeText("{0}", seconds);
        else
        {
            var (unit, value) = RemainTimeUnit(remain);
            label.Text = TimeText(parser.GetLabelFormat((int)unit), value);
        }
    }

    /// <summary>The largest unit that fits; the seconds go up to 120, the minutes and hours to 60 and 24.</summary>
    public static (KivRemainTimer.REMAINTIME_TYPE Unit, int Value) RemainTimeUnit(double remain)
    {
        int seconds = (int)Math.Floor(remain);
        return remain < 2 * Minute + 1 ? (KivRemainTimer.REMAINTIME_TYPE.SEC, seconds)
            : remain < Hour + 1 ? (KivRemainTimer.REMAINTIME_TYPE.MIN, seconds / Minute)
            : remain < Day + 1 ? (KivRemainTimer.REMAINTIME_TYPE.HOUR, seconds / Hour)
            : (KivRemainTimer.REMAINTIME_TYPE.DAY, seconds / Day);
    }

    static string TimeText(string format, int value)
    {
        var texts = Stage.Current.One<TimeTexts>();
        if (texts.TryGetValue((format, value), out var text)) return text;
        if (texts.Count > MostKeptTexts) texts.Clear();
        return texts[(format, value)] = TextFormat.Fill(format, value);
    }

    static void SetColor(KivColorChanger? changer, int color)
    {
        if (changer != null) changer.SetColor(color);
    }
}
