namespace Game;

// How each phase of the game begins.
public sealed partial class UILobby
{
    /// <summary>Shows a title screen, without anything of the lobby.</summary>
    public void StartTitle(LAYER_TYPE layerType) => SetLayerType(layerType);
}
