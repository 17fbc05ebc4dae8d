namespace Game;

/// <summary>Opens an arena, named by "arenaId", as it is now.</summary>
public sealed class ArenaMainLayerChangeHelper : LayerChangeHelper
{
    ArenaMainLayerData arena = null!;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ArenaMainLayer", true, data);
        if (_data?["arenaId"] is not int id) return;
        KivNetAPI.GetArenaMain(null, $"{id}", answer =>
        {
            var manager = ArenaManager.Instance;
            (manager.CurrentArenaId, manager.ArenaMainLayerData) = (id, arena = new(answer));
            if (JsonUtils.GetNode(answer, "gameResult") is not null && UILobby.Instance.currentLayer is not ResultLayer)
            {
                UILobby.Instance.GoOnWithGame(answer, GameData.MATCH_TYPE.ARENA);
                return;
            }
            // A server may keep the team of who has entered for those who ask for it.
            if (arena is { myTeamNameCard: { } own, myTeamRosterData: null }) KivNetAPI.GetArenaRoster(null, $"{id}", $"{own.teamId}", Open);
            else Open(arena.myTeamRosterData);
        }, ArenaManager.ProcessErrorInArena);

        void Open(JsonNode? roster)
        {
            ArenaManager.Instance.MyRoster = new(arena.myTeamRosterData = roster, GameContext.Instance.GetRoster());
            LayerBackHelper.Instance.RemoveHelpers<ArenaMainLayerChangeHelper>();
            ProcessSuccess(null);
        }
    }

    public override void SetInfo(Node gameObject, JsonNode? data) => gameObject.Get<ArenaMainLayer>()!.SetInfo(arena);
}
