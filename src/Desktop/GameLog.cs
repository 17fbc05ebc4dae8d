using System.Text;

namespace Desktop;

/// <summary>What the game tells its developers also goes into a file, which a player can send. That of the start before is kept beside it.</summary>
sealed class GameLog : TextWriter
{
    const int Most = 4 << 20;                   // characters, in case something tells the same again and again
    readonly TextWriter usual = Console.Error;
    StreamWriter? file;
    int written;

    GameLog(string path) => file = new(path) { AutoFlush = true };

    public override Encoding Encoding => Encoding.UTF8;

    /// <summary>Answers where it lies.</summary>
    public static string Begin(string folder)
    {
        var path = Path.Combine(folder, "log.txt");
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(path)) File.Move(path, Path.Combine(folder, "log.old.txt"), true);
            Console.SetError(new GameLog(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"no log: {e.Message}");
        }
        return path;
    }

    public override void Write(char value) => Write(value.ToString());

    public override void Write(string? value)
    {
        usual.Write(value);
        if (file is null || (written += value?.Length ?? 0) > Most) return;
        try
        {
            file.Write(value);
        }
        catch (IOException)
        {
            file = null;                        // the disk is full, which the game itself tells
        }
    }

    public override void WriteLine(string? value) => Write(value + Environment.NewLine);
}
