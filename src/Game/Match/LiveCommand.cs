namespace Game;

/// <summary>A command that developers send to the scripts by hand.</summary>
public sealed class LiveCommand
{
    public string code = "", str = "";
    public List<string> mParams = [];

    public string getDebugStr() => string.Concat(mParams.Select(p => " " + p).Prepend("code : " + code));
}
