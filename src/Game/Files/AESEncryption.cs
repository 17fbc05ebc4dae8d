using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Enciphers texts with AES; key and initialisation vector both come from one text.</summary>
public static class AESEncryption
{
    public static string Encrypt(string textToEncrypt, string key)
    {
        using var aes = Cipher(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(textToEncrypt), aes.IV));
    }

    /// <summary>Gives back the text itself when it can't be deciphered.</summary>
    public static string Decrypt(string textToDecrypt, string key)
    {
        try
        {
            using var aes = Cipher(key);
            return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(textToDecrypt), aes.IV));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            LegacyLog.LogError(e.Message);
            return textToDecrypt;
        }
    }

    static Aes Cipher(string key)
    {
        var bytes = new byte[16];
        var text = Encoding.UTF8.GetBytes(key);
        text.AsSpan(0, Math.Min(text.Length, bytes.Length)).CopyTo(bytes);
        var aes = Aes.Create();
        (aes.Key, aes.IV) = (bytes, bytes);
        return aes;
    }
}
