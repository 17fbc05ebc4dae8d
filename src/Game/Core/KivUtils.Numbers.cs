namespace Game;

// Numbers as players read them, and prices.
public sealed partial class KivUtils
{
    /// <summary>How full a gauge is: not less than 0, but above 1 if there is more than fits.</summary>
    public static float GetGaugeAmount(float current, float maximum) =>
        (int)maximum > 0 && current / maximum is > 0 and var share ? share : 0;
    public static float GetGaugeAmount(int current, int maximum) => GetGaugeAmount((float)current, maximum);

    /// <summary>1st, 2nd, 3rd, 4th …, 11th.</summary>
    public static string MakeNumUnit(int num) => num + ((num % 100) is >= 10 and < 20 ? "th" : (num % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });

    public static string ConvertComma(int num) => num.ToString("#,##0");
    public static string addCommas(int num, char separator = ',', int width = 3) => ConvertComma(num);

    /// <summary>The amount with the currency's name.</summary>
    public static string Points(int count) => Texts.Of("Money_Points", ConvertComma(count));
    public static string Cash(int count) => Texts.Of("Money_Cash", ConvertComma(count));
    public static string ClanPoints(int count) => Texts.Of("Money_ClanPoints", count);

    /// <summary>Characters, the minus counted.</summary>
    public static int GetIntLength(int num) => num.ToString().Length;

    // ---- percent, in whole numbers

    /// <summary>The price after a sale of so many percent.</summary>
    public static int CalcRatioApplied(int value, int ratio) => ratio < 1 ? value : (int)((100L - ratio) * value / 100);
    public static int CalcPercentApplied(int value, int percent) => value * ChangeMultiplyFromPercent(percent);
    public static int ChangeMultiplyFromPercent(int percent) => percent < 1 ? 1 : percent / 100;

    // ---- packed values

    public static int GetMaskedBitsValue(long flags, int shift, long mask) => (int)((flags >> shift) & mask);
    public static int GetMaskedBitsValue(int flags, int shift, int mask) => (flags >> shift) & mask;
}
