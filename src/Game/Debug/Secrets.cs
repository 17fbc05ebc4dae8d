using System.Text.RegularExpressions;

namespace Game;

/// <summary>Takes what lets somebody in out of texts that developers read and hand on.</summary>
static partial class Secrets
{
    const string Mask = "•••";

    public static string Hide(string text) => LongCodes().Replace(Named().Replace(text, $"$1{Mask}"), Mask);

    // "neokazToken": "…", sessionKey=…, guest_uid: …
    [GeneratedRegex("""((?:token|key|password|secret|uid|did)["']?\s*[:=]\s*["']?)[^\s"'&,;})]+""", RegexOptions.IgnoreCase)]
    private static partial Regex Named();

    // tokens, hashes and the numbers of guests, wherever they stand
    [GeneratedRegex(@"\b(?:[0-9A-Za-z+/=_-]{64,}|[0-9A-F]{32,}|\d{16,})\b")]
    private static partial Regex LongCodes();
}
