namespace Game;

/// <summary>Opens the arenas of these days with the club's cards of today: arenas compare with them.</summary>
public sealed class ArenaLobbyLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init("ArenaLobbyLayer", true, data);
        KivNetAPI.GetRoster(null, roster =>
        {
            GameContext.Instance.SetRoster(new(roster), true);
            KivNetAPI.GetArenaLobby(null, ProcessSuccess).Forget();
        });
    }

    /// <summary>Only now the club has left its arena.</summary>
    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        ArenaManager.Instance.Init();
        base.SetInfo(gameObject, data);
    }
}
