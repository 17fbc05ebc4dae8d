namespace Game;

/// <summary>Both rows of the corner.</summary>
public sealed class MainLayerRightTopContents : Component
{
    [Node] public MainLayerRightTopFirstLine firstLine = null!;
    [Node] public MainLayerRightTopSecondLine secondLine = null!;

    public void Init()
    {
        firstLine.SetFirstLine();
        secondLine.SetSecondLine();
    }
}
