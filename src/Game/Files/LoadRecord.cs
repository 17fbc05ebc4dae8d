namespace Game;

/// <summary>Notes for each server operation which screens and popups its answers have opened, the last six of them.</summary>
sealed class LoadRecord(string prefix)
{
    const char Separator = '|';
    const int Most = 6;

    static Settings Settings => Stage.Current.Device.Settings;

    /// <summary>Notes a load while an answer is being handled.</summary>
    public void Add(string name, string path)
    {
        var command = KivNetAPI.currentCallbackAPI;
        if (PrimitiveUtils.IsNullOrEmpty(command) || !IsScreen(name)) return;
        var loads = Settings.GetText(prefix + command).Split(Separator);
        Settings.Set(prefix + command, string.Join(Separator, [.. loads.Skip(loads.Length - Most + 1), path]));
    }

    /// <summary>What stands there more than once, and most often.</summary>
    public string? MostFrequent(string command) =>
        Settings.GetText(prefix + command).Split(Separator).Where(IsScreen).GroupBy(p => p).Where(g => g.Count() > 1).MaxBy(g => g.Count())?.Key;

    static bool IsScreen(string path) => path.Contains("layer", StringComparison.OrdinalIgnoreCase) || path.Contains("popup", StringComparison.OrdinalIgnoreCase);
}
