namespace Game;

/// <summary>Names the scripts that an update has just replaced.</summary>
public sealed class ScriptFileReloadMsg(List<string> filenames) : Msg(MSG_TYPE.SCRIPT_FILE_RELOAD)
{
    public readonly List<string> filenames = filenames;
}
