namespace Game;

// What the records already use. Whoever writes one in the file of its topic deletes it here.
public sealed partial class KivUtils
{
    public static string ConvertComma(int number) => number.ToString("#,##0");
    public static bool IsCashItemAttrCode(string itemAttrCode) => itemAttrCode.Contains("cash_", StringComparison.OrdinalIgnoreCase);
    public static bool IsApItemAttrCode(string itemAttrCode) => itemAttrCode.Contains("ap_", StringComparison.OrdinalIgnoreCase);
    public static bool IsEndRemainTime(ulong endTime) => endTime == 0 || endTime <= (ulong)GameData.Instance.ServerTime;

    public static float GetGaugeAmount(float current, float maximum) => (int)maximum <= 0 ? 0 : MathF.Max(0, current / maximum);

    public static bool IsTodayEvent(ulong time)
    {
        static DateTime KoreanDay(long ms) => DateTimeOffset.FromUnixTimeMilliseconds(ms).ToOffset(TimeSpan.FromHours(9)).Date;
        return KoreanDay((long)time) == KoreanDay((long)GameData.Instance.ServerTime);
    }
}
