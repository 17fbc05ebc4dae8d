namespace Game;

/// <summary>Opens the arenas of these days with the club's cards of today: arenas compare with them.</summary>
public sealed class ArenaLobbyLayerChangeHelper : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        ArenaManager.Instance.Init();
        Init("ArenaLobbyLayer", true, data);
        KivNetAPI.GetRoster(null, roster =>
        {
            GameContext.Instance.SetRoster(new(roster), true);
            KivNetAPI.GetArenaLobby(null, ProcessSuccess).Forget();
        });
    }
}
