using System.Globalization;
using System.Text;

namespace Game;

// Texts: cut, split and filled.
public sealed partial class KivUtils
{
    /// <summary>At most so many characters from there on.</summary>
    public static string substr(string text, int start, int length) => text.Substring(start, Math.Min(length, text.Length - start));

    /// <summary>The lines of a text whose breaks may be written as \n.</summary>
    public static List<string> getLines(string? text) => PrimitiveUtils.IsNullOrEmpty(text) ? [] : [.. text.Replace("\\n", "\n").Split('\n')];

    /// <summary>Fills the places that the format has; other arguments are left over.</summary>
    public static string StringFormatChanger(string source, params string[] arg) => TextFormat.Fill(source, [.. arg]);

    /// <summary>Base64 among anything else, such as line breaks.</summary>
    public static string DecodingBase64(string text, Encoding? encoding = null) =>
        (encoding ?? Encoding.UTF8).GetString(Convert.FromBase64String(string.Concat(text.Where(c => char.IsAsciiLetterOrDigit(c) || c is '+' or '/' or '='))));

    // ---- rates, written without the zero before the point

    public static string GetStringRecordDeleteZero(float record) => record.ToString("#.000", CultureInfo.InvariantCulture);
    public static string GetStringRecordDeleteZero(string record) => record.Split('.') is ["0", var digits, ..] ? "." + digits : record;
    public static bool IsDeleteZero(string recordType) => recordType is "AVG" or "OBP" or "SLG";

    // ---- rewards by rank

    /// <summary>The description has a rank and its reward in turn, a line each; a rank without one earns nothing.</summary>
    public static void SetRewardLadder(string description, List<RewardInfoLadder> list)
    {
        var lines = description.Split('\n').Select((text, line) => (text, isRank: line % 2 == 0)).Where(l => l.text != "").ToLookup(l => l.isRank, l => l.text);
        list.Clear();
        list.AddRange(lines[true].Select((rank, i) => new RewardInfoLadder(rank, lines[false].ElementAtOrDefault(i) ?? "")));
    }
}
