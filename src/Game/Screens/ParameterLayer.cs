namespace Game;

/// <summary>A value kept for a screen.</summary>
public sealed class ParameterLayer(LAYER_TYPE layerType, object? objParam)
{
    public readonly LAYER_TYPE layerType = layerType;
    public readonly object? objParam = objParam;
}
