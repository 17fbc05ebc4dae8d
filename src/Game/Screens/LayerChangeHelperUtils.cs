namespace Game;

/// <summary>Makes screens for those who are no components.</summary>
public sealed class LayerChangeHelperUtils : SingletonBehaviour<LayerChangeHelperUtils>
{
    public static new LayerChangeHelperUtils Instance => GetOrCreateInstance();

    public Node InstantiateGameObject(Node go) => go.Copy(UILobby.lobbyTransform);
}
