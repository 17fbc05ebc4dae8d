namespace Game;

/// <summary>Shows an item's tooltip above what it belongs to, or beside it where there is no room.</summary>
public sealed class TooltipManager : SingletonBehaviour<TooltipManager>
{
    public enum QUADRANT_TYPE { FIRST, SECOND, THIRD, FOURTH }

    [Node] Node _goTooltip = null!;
    public float _tooltipDistance;
    ItemTooltip? _itemTooltip;

    public static new TooltipManager Instance => GetOrCreateInstance();

    public void ShowTooltip(Node parent, TooltipData tooltipData)
    {
        if (_itemTooltip == null) _itemTooltip = _goTooltip.Copy(Node).Get<ItemTooltip>()!;
        var tooltip = _itemTooltip.Node;
        tooltip.Active = true;
        _itemTooltip.SetInfo(tooltipData);
        Bounds anchor = Bounds.Of(parent, parent), own = Bounds.Of(tooltip, tooltip);
        MoveToTooltip(parent, new(0, anchor.Max.Y + own.Max.Y + _tooltipDistance, 0));
        if (!IsInside(tooltip)) MoveToTooltip(parent, PlaceFor(GetQuadrant(Bounds.Of(tooltip).Centre), anchor, own));
    }

    public void ShowSample(JsonNode data) => ShowTooltip(Node.Find("goTooltip")!, new(JsonUtils.GetText(data, "code"), JsonUtils.GetString(data, "title"), JsonUtils.GetString(data, "info"), 1));

    public void HideTooltip()
    {
        if (_itemTooltip != null) _itemTooltip.Node.Active = false;
    }

    // Placed as its child, but left outside, so that no list cuts it off.
    void MoveToTooltip(Node parent, Vector3 place)
    {
        var tooltip = _itemTooltip!.Node;
        tooltip.Position = parent.ToWorld(place);
        tooltip.LocalScale = Vector3.One;
    }

    static bool IsInside(Node tooltip)
    {
        var camera = Stage.Current.CameraOf(tooltip);
        var box = Bounds.Of(tooltip);
        Vector3 max = camera.ToScreen(box.Max), min = camera.ToScreen(box.Min);
        return max.X <= GameData.Instance.Width && max.Y <= GameData.Instance.Height && min is { X: >= 0, Y: >= 0 };
    }

    static QUADRANT_TYPE GetQuadrant(Vector3 centre) => centre.Y > 0
        ? centre.X > 0 ? QUADRANT_TYPE.FIRST : QUADRANT_TYPE.SECOND
        : centre.X > 0 ? QUADRANT_TYPE.FOURTH : QUADRANT_TYPE.THIRD;

    // In the upper half beside the parent with their tops in line, in the lower half above it with their sides in line.
    Vector3 PlaceFor(QUADRANT_TYPE quadrant, Bounds anchor, Bounds own)
    {
        float d = _tooltipDistance;
        return quadrant switch
        {
            QUADRANT_TYPE.FIRST => new(anchor.Min.X - d + own.Min.X, anchor.Max.Y + own.Min.Y, 0),
            QUADRANT_TYPE.SECOND => new(anchor.Max.X + d + own.Max.X, anchor.Max.Y + own.Min.Y, 0),
            QUADRANT_TYPE.THIRD => new(anchor.Min.X + own.Max.X, anchor.Max.Y + d + own.Max.Y, 0),
            _ => new(anchor.Max.X + own.Min.X, anchor.Max.Y + d + own.Max.Y, 0),
        };
    }
}
