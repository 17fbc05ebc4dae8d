namespace Server;

/// <summary>The file with all clubs can't be read any more. A copy of an earlier day may stand in for it.</summary>
public sealed class DamagedDataException(string file) : IOException($"\"{file}\" is damaged")
{
    /// <summary>When the copy was made; none without one.</summary>
    public DateTime? CopyMade { get; } = File.Exists(Database.CopyOf(file)) ? File.GetLastWriteTime(Database.CopyOf(file)) : null;

    /// <summary>Puts the copy in the file's place, which is kept beside it.</summary>
    public void Restore()
    {
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + part)) File.Move(file + part, $"{file}.damaged{part}", true);
        File.Copy(Database.CopyOf(file), file);
    }
}
