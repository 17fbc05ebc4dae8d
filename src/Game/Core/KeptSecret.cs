using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Enciphers what the settings must not hold in the clear, with a key of this installation in a file of its own.</summary>
public static class KeptSecret
{
    const int KeyLength = 32, NonceLength = 12, TagLength = 16;

    public static string Protect(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var bytes = new byte[NonceLength + TagLength + plain.Length];
        RandomNumberGenerator.Fill(bytes.AsSpan(0, NonceLength));
        using var cipher = new AesGcm(Key(), TagLength);
        cipher.Encrypt(bytes.AsSpan(0, NonceLength), plain, bytes.AsSpan(NonceLength + TagLength), bytes.AsSpan(NonceLength, TagLength));
        return Convert.ToBase64String(bytes);
    }

    /// <summary>Empty when it can't be deciphered, as after a move to another machine.</summary>
    public static string Reveal(string secret)
    {
        try
        {
            var bytes = Convert.FromBase64String(secret);
            if (bytes.Length < NonceLength + TagLength) return "";
            var plain = new byte[bytes.Length - NonceLength - TagLength];
            using var cipher = new AesGcm(Key(), TagLength);
            cipher.Decrypt(bytes.AsSpan(0, NonceLength), bytes.AsSpan(NonceLength + TagLength), bytes.AsSpan(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            return "";
        }
    }

    // Nobody stays outside for a file that can't be read or written: what is enciphered then can't be deciphered.
    static byte[] Key()
    {
        var path = Stage.Current.Device.DataFolder + "/secret.key";
        var key = RandomNumberGenerator.GetBytes(KeyLength);
        try
        {
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeyLength } kept) return kept;
            WholeFile.Write(path, stream => stream.Write(key), isPrivate: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Stage.Log(e.Message);
        }
        return key;
    }
}
