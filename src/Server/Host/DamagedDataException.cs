namespace Server;

/// <summary>The file with all clubs can't be read any more, or lacks clubs that its copy has. The player decides how to go on.</summary>
public sealed class DamagedDataException(string file, bool isReadable = false) : IOException($"\"{file}\" is damaged")
{
    static readonly string[] parts = ["", "-wal", "-shm"];

    /// <summary>Whether the game can go on with the file as it is.</summary>
    public bool IsReadable => isReadable;
    /// <summary>When the copy was made; none without a sound one.</summary>
    public DateTime? CopyMade { get; } = Database.ClubsOf(Database.CopyOf(file)) > 0 ? File.GetLastWriteTime(Database.CopyOf(file)) : null;

    /// <summary>Puts the copy in the file's place, which needs no room on the disk.</summary>
    public void UseCopy()
    {
        SetAside(file);
        File.Move(Database.CopyOf(file), file);
    }

    /// <summary>Goes on with what can be read, be it nothing.</summary>
    public void GoOnWithout()
    {
        SetAside(Database.CopyOf(file));
        if (!isReadable) SetAside(file);
    }

    // Whoever knows how may still save something from it, so nothing is ever written over.
    static void SetAside(string file)
    {
        var aside = file + ".damaged";
        for (int i = 2; parts.Any(part => File.Exists(aside + part)); i++) aside = $"{file}.damaged{i}";
        foreach (var part in parts) if (File.Exists(file + part)) File.Move(file + part, aside + part);
    }
}
