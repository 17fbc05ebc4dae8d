namespace Game;

/// <summary>Asks the script what a set of equipment adds to the ratings.</summary>
public sealed class InventoryScriptEngine : CommonScriptEngine
{
    sealed class Shared
    {
        public InventoryScriptEngine? Instance;
    }

    public static InventoryScriptEngine? Instance => Stage.Current.One<Shared>().Instance;

    protected override void OnCreate()
    {
        Stage.Current.One<Shared>().Instance = this;
        Node.IsKept = true;
    }

    /// <summary>Nothing after an error, which the player sees.</summary>
    public Stats getStats(List<string> codes)
    {
        var stats = new Stats();
        if (Call("getStats", codes) is not { } answer) return stats;
        if (answer.FirstOrDefault() is not ScriptTable table)
        {
            showErrorMsg("getStats gives no table");
            return stats;
        }
        string? wrong = null;
        int Read(string rating)
        {
            if (table[rating] is double number && double.IsInteger(number) && Math.Abs(number) < 1000) return (int)number;
            wrong ??= rating;
            return 0;
        }
        stats = new(Read("contact"), Read("power"), Read("battingEye"), Read("speed"), Read("df"), Read("movement"), Read("control"), Read("oslg"), Read("mt"), Read("stamina"));
        if (wrong is null) return stats;
        showErrorMsg($"getStats gives no number for {wrong}");
        return new();
    }
}
