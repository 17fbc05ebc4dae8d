namespace Game;

/// <summary>What a screen is opened with, by name; a missing name gives nothing.</summary>
public class DataContext : Dictionary<string, object?>
{
    public new object? this[string key] { get => this.GetValueOrDefault(key); set => base[key] = value; }
}
