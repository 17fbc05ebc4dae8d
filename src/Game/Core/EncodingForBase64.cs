using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Game;

/// <summary>Text as Base64 and back.</summary>
public static class EncodingForBase64
{
    [return: NotNullIfNotNull(nameof(text))]
    public static string? EncodeBase64(Encoding encoding, string? text) => text is null ? null : Convert.ToBase64String(encoding.GetBytes(text));

    [return: NotNullIfNotNull(nameof(encodedText))]
    public static string? DecodeBase64(Encoding encoding, string? encodedText) =>
        encodedText is null ? null : encoding.GetString(Convert.FromBase64String(encodedText));
}
