namespace Game;

/// <summary>The upper right corner of the main screen: small buttons in two rows, and banners of what is on.</summary>
public sealed class MainLayerRightTopButton : Component
{
    [Node] MainLayerRightTopContents rightTopContents = null!;

    public void SetInfo(JsonNode? data) => InitContents();
    public void InitContents() => rightTopContents.Init();
    public void SetActiveSNSButton(bool isActive) => rightTopContents.secondLine.SetActiveSNSButton(isActive);
}
