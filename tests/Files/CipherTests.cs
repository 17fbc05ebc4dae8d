using System.Security.Cryptography;
using System.Text;

namespace Tests;

public sealed class CipherTests : SceneTest
{
    const string Key = "a key text that is longer than any key", Vector = "iv";
    static readonly byte[] plain = [.. "nineteen bytes long"u8];

    [Theory]
    [InlineData(EncryptType.AES_MD5)]
    [InlineData(EncryptType.DES)]
    [InlineData(EncryptType.TripleDES)]
    public void Old_ciphers_can_be_read_but_nothing_new_is_written_with_them(EncryptType type)
    {
        byte[] key = Encoding.UTF8.GetBytes(Key), vector = Encoding.UTF8.GetBytes(Vector);
        using SymmetricAlgorithm cipher = type switch { EncryptType.DES => DES.Create(), EncryptType.TripleDES => TripleDES.Create(), _ => Aes.Create() };
        cipher.Key = type == EncryptType.AES_MD5 ? MD5.HashData(key) : CipherManager.ConvertBytesLength(key, type == EncryptType.DES ? 8 : 24)!;
        var old = cipher.EncryptCbc(plain, type == EncryptType.AES_MD5 ? MD5.HashData(vector) : CipherManager.ConvertBytesLength(vector, 8)!);
        Assert.Equal(plain, CipherManager.Decrypt(old, Key, Vector, type));
        Assert.Null(CipherManager.Encrypt(plain, Key, Vector, type));
    }

    [Fact]
    public void Aes_brings_everything_back_and_tells_what_is_missing()
    {
        var hidden = CipherManager.Encrypt(plain, Key, Vector, EncryptType.AES);
        Assert.Equal(32, hidden!.Length);
        Assert.Equal(plain, CipherManager.Decrypt(hidden, Key, Vector, EncryptType.AES));
        Assert.Null(CipherManager.Decrypt([], Key, Vector, EncryptType.AES));
        Assert.Null(CipherManager.Encrypt(plain, Key, Vector, (EncryptType)4));
        Assert.Contains("key", Assert.Throws<ArgumentException>(() => CipherManager.Encrypt(plain, "", Vector, EncryptType.AES)).Message);
        Assert.Contains("vector", Assert.Throws<ArgumentException>(() => CipherManager.Decrypt(hidden, Key, "", EncryptType.AES)).Message);
    }

    [Fact]
    public void A_text_is_folded_into_the_length_of_a_key()
    {
        byte[] forty = [.. Enumerable.Range(100, 40).Select(i => (byte)i)];
        Assert.Equal([(byte)(100 + 132), 234, 236], CipherManager.ConvertBytesLength(forty, 32)![..3]);
        Assert.Equal(new byte[8], CipherManager.ConvertBytesLength(null, 8));
        Assert.Null(CipherManager.ConvertBytesLength(forty, 0));
        Assert.Null(CipherManager.ConvertBytesLength(forty, 1025));
    }

    [Fact]
    public void Rsa_encrypts_only_with_the_sound_padding_and_wrong_data_gives_none()
    {
        using var rsa = RSA.Create(1024);
        var key = rsa.ExportParameters(true);
        Assert.Equal(plain, CipherManager.RSADecrypt(CipherManager.RSAEncrypt(plain, key, true)!, key, true));
        Assert.Null(CipherManager.RSAEncrypt(plain, key, false));
        Assert.Null(CipherManager.RSADecrypt(plain, key, true));
    }

    [Fact]
    public void Save_files_are_enciphered_with_their_name_and_plain_ones_are_read_as_they_are()
    {
        Assert.Equal(24, AESEncryption.Encrypt("", "name").Length);
        Assert.Equal("글", AESEncryption.Decrypt(AESEncryption.Encrypt("글", "a name of 16 let"), "a name of 16 letters"));
        Assert.Equal("{\"a\":1}", AESEncryption.Decrypt("{\"a\":1}", "name"));
    }
}
