namespace Engine;

/// <summary>Joins a folder and a name that may come from outside, such as one that the server sent.</summary>
public static class InnerPath
{
    /// <summary>The full path; none when the name leads out of the folder.</summary>
    public static string? Of(string folder, string name)
    {
        folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var path = Path.GetFullPath(Path.Combine(folder, name));
        return path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path : null;
    }
}
