namespace Game;

/// <summary>Opens the change of players with the league's rules.</summary>
public sealed class LeaguePlayerChangeLayerChangeHelper : LayerChangeHelper
{
    internal static List<DeckChangeCondition> Rules()
    {
        List<DeckChangeCondition> rules = [new DeckConditionJoker(), new DeckConditionLive(), new DeckConditionFA()];
        foreach (var rule in rules) rule.SetInfo(null);
        return rules;
    }

    public override void ChangeLayer(DataContext? data)
    {
        data ??= new() { ["PlayerCategory"] = _data?["PlayerCategory"] ?? PlayerCategory.PLAYER_CATEGORY_FIELDER, ["TeamRoster"] = GameContext.Instance.GetRoster() };
        data["DeckChangeCondition"] = Rules();
        Init("LeaguePlayerChangeLayer", true, data);
        ProcessSuccess(null);
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<LeaguePlayerChangeLayer>()!.SetInfo(
        (PlayerCategory)_data!["PlayerCategory"]!, (TeamRoster)_data["TeamRoster"]!, (List<DeckChangeCondition>)_data["DeckChangeCondition"]!);
}
