namespace Game;

/// <summary>Lets the events of a clip change texts and pictures: their number is the place in the list, their text the value.</summary>
public sealed class KivComponentChanger : Component
{
    public List<Label> ListLabel = [];
    public List<string> ListLbValue = [];
    public List<Sprite> ListSprite = [];
    public List<TextureWidget> ListTexture = [];
    /// <summary>Of whose children one is shown at a time.</summary>
    public List<Widget> ListWidget = [];
    /// <summary>Where the others are meanwhile.</summary>
    public Vector3 outVec = new(-1e9f, -1e9f, -9999999);
    /// <summary>Each of the prepared texts is used once.</summary>
    public bool AutoDel_ListLbValue = true;

    protected override void OnStart()
    {
        foreach (var widget in ListWidget) ShowChild(widget, "");
    }

    void ChangeLabel(ClipEvent e)
    {
        if (At(ListLabel, e) is var label && label != null) label.Text = e.Text;
    }

    void ChangeLabelToSetValue(ClipEvent e)
    {
        var label = At(ListLabel, e);
        if (label == null || At(ListLbValue, e) is not { } text) return;
        label.Text = text;
        if (AutoDel_ListLbValue) ListLbValue.RemoveAt(e.Int);
    }

    void ChagneSprite(ClipEvent e)
    {
        if (At(ListSprite, e) is var sprite && sprite != null) sprite.SpriteName = e.Text;
    }

    void ChagneTexture(ClipEvent e)
    {
        if (At(ListTexture, e) is var texture && texture != null) texture.Texture = VResources.Load(e.Text) as Texture;
    }

    void ChangeSubTexture(ClipEvent e)
    {
        if (At(ListWidget, e) is var widget && widget != null) ShowChild(widget, e.Text);
    }

    void ShowChild(Widget widget, string name)
    {
        foreach (var child in widget.Node.Children) child.Shift = child.Name == name ? default : outVec;
    }

    static T? At<T>(List<T> list, ClipEvent e) where T : class => e.Int >= 0 && e.Int < list.Count ? list[e.Int] : null;
}
