using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>
/// Signs the receipts of this machine's store. Its file is made by the first who asks and is readable by its owner only; the game
/// server has the public half among its settings.
/// </summary>
public static class StoreKey
{
    /// <summary>As the server wants it.</summary>
    public static string Public(string dataFolder)
    {
        using var key = Open(dataFolder);
        return Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
    }

    public static string Sign(string dataFolder, string text)
    {
        using var key = Open(dataFolder);
        return Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(text), HashAlgorithmName.SHA256));
    }

    static ECDsa Open(string dataFolder)
    {
        var path = dataFolder + "/store.key";
        var key = ECDsa.Create();
        if (File.Exists(path))
        {
            try
            {
                key.ImportPkcs8PrivateKey(File.ReadAllBytes(path), out _);
                return key;
            }
            catch (CryptographicException) { /* damaged: a new one serves as well, since the server asks for it at each start */ }
        }
        key.GenerateKey(ECCurve.NamedCurves.nistP256);
        WholeFile.Write(path, stream => stream.Write(key.ExportPkcs8PrivateKey()), isPrivate: true);
        return key;
    }
}
