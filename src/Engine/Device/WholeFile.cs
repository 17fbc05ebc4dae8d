namespace Engine;

/// <summary>Writes files that are there as a whole or not at all: even after a crash, the old or the new one is found.</summary>
public static class WholeFile
{
    const int Tries = 20, Pause = 50;           // milliseconds
    const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Makes the folder too. Only the owner can read what is private.</summary>
    public static void Write(string path, Action<Stream> write, bool isPrivate = false)
    {
        var folder = Path.GetDirectoryName(path)!;
        var aside = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder, Owner | UnixFileMode.UserExecute);
            options.UnixCreateMode = Owner;
        }
        else Directory.CreateDirectory(folder);
        File.Delete(aside);
        try
        {
            using (var stream = new FileStream(aside, options))
            {
                write(stream);
                stream.Flush(flushToDisk: true);
            }
            Replace(path, aside);
        }
        catch
        {
            File.Delete(aside);                 // on a full disk its room is wanted
            throw;
        }
    }

    // Windows refuses while another program has either of them open, as virus scanners do for a moment.
    static void Replace(string path, string aside)
    {
        for (int i = 0; ; i++)
        {
            try
            {
                File.Move(aside, path, overwrite: true);
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException && OperatingSystem.IsWindows() && i < Tries)
            {
                SpinWait.SpinUntil(static () => false, Pause);
            }
        }
    }
}
