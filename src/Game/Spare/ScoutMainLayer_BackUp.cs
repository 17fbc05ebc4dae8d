namespace Game;

/// <summary>The scouting department's older menu: its ways as six plain doors, without a word on how things stand behind them.</summary>
public sealed class ScoutMainLayer_BackUp : ScoutWaysLayer
{
    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        scoutMainInfo = new(data);
    }
}
