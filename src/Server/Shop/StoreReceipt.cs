using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>What a store says of a purchase, once its signature has proved it.</summary>
sealed record StoreReceipt(string OrderId, string ProductId, int Quantity, string Currency, long Micros, string Account = "")
{
    static readonly JsonSerializerOptions camelCase = new(JsonSerializerDefaults.Web);

    /// <summary>Refuses what the key of the settings hasn't signed.</summary>
    public static StoreReceipt Check(string storeKey, string text, string signature)
    {
        if (!IsSigned(storeKey, text, signature)) throw new Refusal("INVALID_RECEIPT");
        return JsonSerializer.Deserialize<StoreReceipt>(text, camelCase)!;
    }

    static bool IsSigned(string storeKey, string text, string signature)
    {
        var bytes = new byte[signature.Length];
        if (storeKey == "" || !Convert.TryFromBase64String(signature, bytes, out int length)) return false;
        using var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(storeKey), out _);
        return key.VerifyData(Encoding.UTF8.GetBytes(text), bytes.AsSpan(0, length), HashAlgorithmName.SHA256);
    }
}
