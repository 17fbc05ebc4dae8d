using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>Keeps small objects as enciphered files beside the resources.</summary>
public static class JsonDataManager
{
    static readonly JsonSerializerOptions plain = new() { IncludeFields = true }, indented = new(plain) { WriteIndented = true };

    public static bool IsFileExists(string folderName, string fileName) => File.Exists(PathOf(folderName, fileName));

    public static void GenerateFolder(string folderName) => Directory.CreateDirectory(AppContext.Instance.GetInnerPath(folderName));

    public static void SaveClass<T>(T classData, string folderName, string fileName, bool prettyPrint)
    {
        var json = JsonSerializer.Serialize(classData, prettyPrint ? indented : plain);
        WholeFile.Write(PathOf(folderName, fileName), stream => stream.Write(Encoding.ASCII.GetBytes(AESEncryption.Encrypt(json, fileName))));
    }

    /// <summary>Fails without a file, so ask IsFileExists first; a damaged one gives a new object.</summary>
    public static T LoadClass<T>(string folderName, string fileName) where T : class, new()
    {
        var path = PathOf(folderName, fileName);
        var text = AESEncryption.Decrypt(File.ReadAllText(path), fileName);
        try
        {
            return JsonSerializer.Deserialize<T>(text, plain) ?? new();
        }
        catch (JsonException e)
        {
            Stage.Log($"{path} is damaged and starts anew: {e.Message}");
            return new();
        }
    }

    static string PathOf(string folderName, string fileName) => AppContext.Instance.GetInnerPath($"{folderName}/{fileName}.json");
}
