namespace Game;

/// <summary>Opens the team for an arena that hasn't been entered yet; from the arena's main screen with the club's cards of today.</summary>
public sealed class ArenaBeforeRosterLayerChangeHelper : LayerChangeHelper
{
    const string Enters = "IsArenaMainLayerEnter";
    bool isModified;

    List<DeckChangeCondition> Rules => (List<DeckChangeCondition>)_data!["DeckChangeCondition"]!;

    public override void ChangeLayer(DataContext? data)
    {
        isModified = ArenaManager.Instance.Enter();
        Init("ArenaBeforeRosterLayer", true, data);
        if (_data?[Enters] is not true)
        {
            ProcessSuccess(null);
            return;
        }
        KivNetAPI.GetRoster(null, answer =>
        {
            GameContext.Instance.SetRoster(new(answer), true);
            ArenaManager.Instance.MyRoster = ArenaRoster.Complete(((ArenaMainLayerData)_data["ArenaMainLayerData"]!).myTeamRosterData, GameContext.Instance.GetRoster(), Rules, out isModified);
            ProcessSuccess(null);
        });
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        _data![Enters] = false;
        gameObject.Get<ArenaBeforeRosterLayer>()!.SetInfo(ArenaManager.Instance.MyRoster!, (PlayerCategory)_data["PlayerCategory"]!, Rules, this, isModified);
    }
}
