namespace Server;

/// <summary>Something a manager said: kept without its words, so that everybody reads it in his own language.</summary>
public sealed class Saying
{
    public string Occasion = "", Temperament = "";
    public int No;
    public Dictionary<string, LocalText> Places = [];

    /// <summary>Names the wording.</summary>
    internal string Key => $"{Occasion}/{Temperament}/{No}";

    internal LocalText Text(Tables tables)
    {
        var text = tables.Read<ManagerTable>("managers").Lines[Occasion][Temperament][No];
        foreach (var (name, value) in Places) text = text.Fill(name, value);
        return text;
    }
}
