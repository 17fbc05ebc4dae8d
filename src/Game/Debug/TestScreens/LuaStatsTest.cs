namespace Game;

/// <summary>Asks the equipment's script, as it is on disk at this moment, what pieces of equipment add to the ratings.</summary>
public sealed class LuaStatsTest : CommonScriptEngine
{
    static readonly string[] ratings = ["power", "contact", "speed", "battingEye", "df", "stamina", "movement", "control", "oslg", "mt"];

    [Node] Label m_lbItems = null!;
    [Node] List<Label> m_lbRating = [], m_lbValue = [];

    protected override void OnStart() => OnClickRun();

    void OnClickRun()
    {
        reset();
        loadFile("inventory.lua");
        getStats([.. m_lbItems.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
    }

    // After an error, which is shown, all are 0.
    void getStats(List<string> items)
    {
        var table = Call("getStats", items)?.FirstOrDefault() as ScriptTable;
        for (int i = 0; i < ratings.Length; i++)
        {
            int value = table is null ? 0 : getLuaIntValue(table, ratings[i]);
            (m_lbRating[i].Text, m_lbValue[i].Text) = (ratings[i], $"{value}");
            LegacyLog.Log($"stats.{ratings[i]} = {value}");
        }
    }
}
