using System.Security.Cryptography;
using System.Text;

namespace Game.AssetBundles;

/// <summary>
/// The files of the patch. Paths have forward slashes. Names of files may come from the server, so nothing outside of the
/// resource folder is written or deleted, and a file is there as a whole or not at all.
/// </summary>
public static partial class FileIOManager
{
    /// <summary>The first byte of an enciphered picture.</summary>
    public const byte EncipheredImage = 155;
    const string SizeList = "filedatas.txt";

    public static byte[] FileConvertToBytes(string path) => File.ReadAllBytes(path);

    public static void BytesConvertToFile(byte[] bytes, string path) => WholeFile.Write(Inner(path), stream => stream.Write(bytes));

    public static void BytesConvertToFileIfFileCurrentDirectoryNotExistThenCreateDirectoryFirst(byte[] bytes, string path) => BytesConvertToFile(bytes, path);

    public static void FileSave(string path, string text) => BytesConvertToFile(Encoding.UTF8.GetBytes(text), path);

    /// <summary>Tells whether the target is there afterwards.</summary>
    public static bool FileCopy(string source, string target)
    {
        using var from = File.OpenRead(source);
        WholeFile.Write(Inner(target), from.CopyTo);
        return File.Exists(target);
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(path)) File.Delete(Inner(path));
        else LegacyLog.Log($"The {path} you want to delete is not exist");
    }

    /// <summary>Removes the folders that a deletion left empty, from the file's own upwards.</summary>
    public static void IfDeletedFileCurrentDirectoryIsEmptyDeleteRecursively(string path)
    {
        while (path.Contains('/'))
        {
            path = GetFolderName(path);
            if (!Directory.Exists(path) || Directory.EnumerateFileSystemEntries(path).Any()) return;
            Directory.Delete(Inner(path));
        }
    }

    public static void DeleteDirectory(string path, bool recursive)
    {
        if (Directory.Exists(path)) Directory.Delete(Inner(path), recursive);
    }

    /// <summary>Whether the folder holds a folder of exactly that name, also where the disk ignores case.</summary>
    public static bool CheckFolderExists(string parent, string name) =>
        Directory.Exists(parent) && Directory.EnumerateDirectories(parent).Any(d => Path.GetFileName(d) == name);

    public static bool CheckFolderExists(string path) => Directory.Exists(path);
    public static bool CheckFileIsExist(string path) => File.Exists(path);

    /// <summary>The path without its last piece.</summary>
    public static string GetFolderName(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];

    // ---- the list of sizes

    /// <summary>The length of each bundle as it is served; none without a list.</summary>
    public static Dictionary<string, long>? LoadFilesLength(string path)
    {
        LegacyLog.Log("filepath:" + path);
        if (!File.Exists(path))
        {
            LegacyLog.Log("Can not Read File Length~!!");
            return null;
        }
        var sizes = new Dictionary<string, long>();
        foreach (var words in File.ReadLines(path).Select(l => l.Split('%')))
            if (words.Length > 1 && long.TryParse(words[1], out long size)) sizes[words[0]] = size;
        return sizes;
    }

    public static void SaveFilesLength(string folder)
    {
        if (!Directory.Exists(folder)) LegacyLog.Log("Con not read directory !!" + folder);
        else FileSave($"{folder}/{SizeList}", string.Concat(Files(folder).Select(f => $"{f.Name}%{f.Length}\n")));
    }

    // ---- product pictures

    /// <summary>Enciphers a picture in place, unless it is already.</summary>
    public static void EncryptFile(string path)
    {
        var bytes = FileConvertToBytes(path);
        if (bytes is [] or [EncipheredImage, ..]) return;
        LegacyLog.Log("EncryptFile :" + path);
        var hidden = CipherManager.Encrypt(bytes, ConfigureManager.AssetBundleEncryptKey, ConfigureManager.AssetBundleIV, EncryptType.AES);
        if (hidden is [EncipheredImage, ..]) BytesConvertToFile(hidden, path);
        else LegacyLog.LogError($"{path}: with this key it could not be recognised again");
    }

    public static bool IsEncryptFile(string path)
    {
        using var file = File.OpenRead(path);
        return file.ReadByte() == EncipheredImage;
    }

    public static void ConvertImgToBytes(string folder)
    {
        foreach (var file in Files(folder))
            if (file.Name.Contains(".png", StringComparison.OrdinalIgnoreCase)) EncryptFile(file.FullName);
            else LegacyLog.Log("Not Image: " + file.Name);
    }

    /// <summary>As 32 digits.</summary>
    public static string CalculateMD5(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    static FileInfo[] Files(string folder) => [.. new DirectoryInfo(folder).GetFiles().OrderBy(f => f.Name, StringComparer.Ordinal)];

    static string Inner(string path) =>
        InnerPath.Of(AppContext.Instance.ResPath, path) ?? throw new UnauthorizedAccessException($"\"{path}\" leads out of the resource folder");
}
