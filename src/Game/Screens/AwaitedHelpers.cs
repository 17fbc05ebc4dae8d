// Ways to screens that their features still have to bring. Whoever writes one in a file of its own deletes it here.
namespace Game;

public abstract class AwaitedLayerChangeHelper(string screen) : LayerChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        Init(screen, true, data);
        ProcessSuccess(null);
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        if (gameObject.Get<CommonLayer>() is var layer && layer != null) layer.SetInfo(data!);
    }
}

