/*
 * Brings key and vector to the size each cipher needs and runs the symmetric ones in CBC mode.
 * Encrypt and Decrypt turn the two texts into UTF-8 bytes and choose a method by EncryptType; the
 * deciphering methods share the private Decrypt. AES_MD5 hashes key and vector, the others fold
 * them with ConvertBytesLength. The RSA pair stands apart and goes through WithRsa. No state is
 * kept between calls.
 */
using System.Security.Cryptography;
using System.Text;

namespace Game.AssetBundles;

/// <summary>
/// Enciphers and deciphers bundles and product pictures with a key and an initialisation vector made from two texts. What the
/// weak ciphers once wrote can still be read, but nothing new is written with them.
/// </summary>
public static class CipherManager
{
    const int MostBytes = 1024;

    /// <summary>None for nothing and for a cipher that is too weak.</summary>
    public static byte[]? Encrypt(byte[]? bytes, string key, string iv, EncryptType type)
    {
        if (bytes is null or [])
        {
            LegacyLog.LogError("Encrypt Bytes is Wrong!");
            return null;
        }
        if (type == EncryptType.AES) return AES_Encrypt(bytes, Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(iv));
        if (Enum.IsDefined(type)) LegacyLog.LogError($"{type} is too weak to encrypt with");
        return null;
    }

    /// <summary>
    /// Empty input or an undefined type gives none, but an empty key or vector throws from Check,
    /// and a failed decipherment throws too. A caller must expect both outcomes.
    /// </summary>
    public static byte[]? Decrypt(byte[]? bytes, string key, string iv, EncryptType type)
    {
        if (bytes is null or [])
        {
            LegacyLog.LogError("Decrypt bytes is Wrong!");
            return null;
        }
        byte[] keyBytes = Encoding.UTF8.GetBytes(key), ivBytes = Encoding.UTF8.GetBytes(iv);
        return type switch
        {
            EncryptType.AES => AES_Decrypt(bytes, keyBytes, ivBytes),
            EncryptType.AES_MD5 => AES_MD5_Decrypt(bytes, keyBytes, ivBytes),
            EncryptType.DES => DES_Decrypt(bytes, keyBytes, ivBytes),
            EncryptType.TripleDES => TripleDES_Decrypt(bytes, keyBytes, ivBytes),
            _ => null,
        };
    }

    public static byte[] AES_Encrypt(byte[] bytes, byte[] key, byte[] iv)
    {
        Check(bytes, "The raw bitstream input is an empty or a length error");
        Check(key, "A given key is an empth or a length error");
        Check(iv, "A givan initial vector is an empty or a length error");
        using var aes = Aes.Create();
        // 32 bytes select AES-256. The lengths passed here lie within 1 to MostBytes, so the
        // result can't be null.
        aes.Key = ConvertBytesLength(key, 32)!;
        return aes.EncryptCbc(bytes, ConvertBytesLength(iv, 16)!);
    }

    public static byte[] AES_Decrypt(byte[] bytes, byte[] key, byte[] iv)
    {
        Check(bytes, "The encrypted bitstream is entered as a empty or a length error");
        Check(key, "A given key is an empty or a length error");
        Check(iv, "A given initial vector is an empty or a length error");
        return Decrypt(Aes.Create(), bytes, ConvertBytesLength(key, 32)!, ConvertBytesLength(iv, 16)!);
    }

    /// <summary>
    /// An MD5 hash has 16 bytes, which fits the AES block for the vector and makes this AES-128,
    /// unlike AES_Decrypt with its 32-byte key.
    /// </summary>
    public static byte[] AES_MD5_Decrypt(byte[] bytes, byte[] key, byte[] iv)
    {
        Check(bytes, "A encryptBytes bitstream is entered as an empty or a length error");
        Check(key, "A given key is an empty or length error");
        Check(iv, "A given initial vector is an empty or length error");
        return Decrypt(Aes.Create(), bytes, MD5.HashData(key), MD5.HashData(iv));
    }

    public static byte[] DES_Decrypt(byte[] bytes, byte[] key, byte[] iv)
    {
        Check(bytes, "a encryptBytes bitstream input is an empty or length error");
        Check(key, "A given key is an empty or length error");
        Check(iv, "A given initial vector is an empty or length error");
        return Decrypt(DES.Create(), bytes, ConvertBytesLength(key, 8)!, ConvertBytesLength(iv, 8)!);
    }

    /// <summary>
    /// Three DES keys of 8 bytes make the 24; the vector stays at 8, the block size.
    /// </summary>
    public static byte[] TripleDES_Decrypt(byte[] bytes, byte[] key, byte[] iv)
    {
        Check(bytes, "the encryptBytes is null or length error");
        Check(key, "the given key is an empty or length error");
        Check(iv, "the given initial vector is an emtpty or length error");
        return Decrypt(TripleDES.Create(), bytes, ConvertBytesLength(key, 24)!, ConvertBytesLength(iv, 8)!);
    }

    /// <summary>Folds bytes into a length: what is longer is added on from the start again, what is shorter leaves zeros.</summary>
    public static byte[]? ConvertBytesLength(byte[]? bytes, int length)
    {
        if (length is < 1 or > MostBytes)
        {
            LegacyLog.LogError("Convert Length is Wrong!");
            return null;
        }
        var folded = new byte[length];
        // Folding 5 bytes into 4 adds the fifth to the first. Sums keep their low 8 bits in an
        // unchecked build: 200 + 100 gives 44. Changing this changes the keys, and existing files
        // could no longer be read.
        for (int i = 0; i < bytes?.Length; i++) folded[i % length] += bytes[i];
        return folded;
    }

    /// <summary>Only with OAEP padding; none when it fails.</summary>
    public static byte[]? RSAEncrypt(byte[] bytes, RSAParameters key, bool useOaep)
    {
        if (!useOaep) LegacyLog.LogError("this padding is too weak to encrypt with");
        return useOaep ? WithRsa(key, rsa => rsa.Encrypt(bytes, RSAEncryptionPadding.OaepSHA1)) : null;
    }

    /// <summary>
    /// Still accepts the older PKCS #1 padding, which RSAEncrypt refuses to write.
    /// </summary>
    public static byte[]? RSADecrypt(byte[] bytes, RSAParameters key, bool useOaep) =>
        WithRsa(key, rsa => rsa.Decrypt(bytes, useOaep ? RSAEncryptionPadding.OaepSHA1 : RSAEncryptionPadding.Pkcs1));

    /// <summary>
    /// Importing the key and running the operation both lie inside the try, so a
    /// CryptographicException from either is logged and becomes none.
    /// </summary>
    static byte[]? WithRsa(RSAParameters key, Func<RSA, byte[]> run)
    {
        try
        {
            using var rsa = RSA.Create(key);
            return run(rsa);
        }
        catch (CryptographicException e)
        {
            LegacyLog.LogError(e.Message);
            return null;
        }
    }

    /// <summary>
    /// Takes over the cipher and disposes it, even when setting the key or deciphering throws.
    /// DecryptCbc expects PKCS #7 padding by default, so a wrong key usually shows as a
    /// CryptographicException, which goes on to the caller.
    /// </summary>
    static byte[] Decrypt(SymmetricAlgorithm cipher, byte[] bytes, byte[] key, byte[] iv)
    {
        using (cipher)
        {
            cipher.Key = key;
            return cipher.DecryptCbc(bytes, iv);
        }
    }

    static void Check(byte[]? bytes, string message)
    {
        if (bytes is null or []) throw new ArgumentException(message);
    }
}
