using System.Diagnostics;

namespace Engine;

/// <summary>
/// Folders for as long as this program runs. They lie in one of its own, which goes at the end; what programs that were killed
/// have left goes at the next start.
/// </summary>
public static class TemporaryFolders
{
    const string Prefix = "floodlight-";
    static readonly Lazy<string> own = new(Begin);

    /// <summary>A new, empty one.</summary>
    public static string Make(string purpose) => Directory.CreateDirectory(Path.Combine(own.Value, $"{purpose}-{Guid.NewGuid():N}")).FullName;

    static string Begin()
    {
        foreach (var left in Directory.EnumerateDirectories(Path.GetTempPath(), Prefix + "*"))
            if (int.TryParse(Path.GetFileName(left)[Prefix.Length..].Split('-')[0], out int id) && !IsRunning(id)) Remove(left);
        var folder = Directory.CreateTempSubdirectory($"{Prefix}{Environment.ProcessId}-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Remove(folder);
        return folder;
    }

    static bool IsRunning(int id)
    {
        try
        {
            using var process = Process.GetProcessById(id);
            return true;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    /// <summary>What is still written to stays until this program ends.</summary>
    internal static void Remove(string folder)
    {
        try
        {
            Directory.Delete(folder, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{folder} stays: {e.Message}");       // another player's, or a file is still open
        }
    }
}
