namespace Game;

/// <summary>Opens a screen of the club match with the answer that came last.</summary>
public abstract class ClubMatchChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.CLAN_MATCH_LAYER;

    protected virtual string Screen(JsonNode? data) => GetType().Name.Replace("ChangeHelper", "");

    public override void ChangeLayer(DataContext? data)
    {
        var answer = GameData.Instance.CurrentClubMatchData;
        Init(Screen(answer), true, data);
        Popup.Instance.HideAll();
        ProcessSuccess(answer);
    }
}
