namespace Game;

// One value for many widgets, and chores of lists.
public sealed partial class KivUtils
{
    /// <summary>Out of every view.</summary>
    public static readonly Vector3 hidePos = new(99999);

    public static void SetSprChangerList(List<KivSpriteChanger> list, string? sprName) => list.ForEach(c => c.SetSprite(sprName));
    public static void SetSwitchList(List<KivSwitch> list, string? caseValue) => list.ForEach(s => s.SetCase(caseValue));
    public static void SetColorChangerList(List<KivColorChanger> list, int colorIndex) => list.ForEach(c => c.SetColor(colorIndex));
    public static void SetKivColorWrapperList(List<KivColorWrapper> list, Colour color) => list.ForEach(w => w.color = color);
    public static void SetTableList(List<Table> list) => list.ForEach(t => t.Reposition());

    public static void SetTexChangerList(List<KivTextureChanger> list, string texName)
    {
        foreach (var changer in list) if (changer != null) changer.SetTexture(texName);
    }

    public static void SetTexList(List<TextureWidget> list, string imgPath)
    {
        foreach (var texture in list) if (texture != null) SetTexture(imgPath, texture);
    }

    // ---- nodes

    public static void SetActiveListGo(List<Node> list, bool isActive) => list.ForEach(n => n.Active = isActive);
    public static void HideGoList(List<Node> list) => list.ForEach(HideGO);
    public static void ChangeZeroSizeGoList(List<Node> list) => list.ForEach(n => n.LocalScale = default);

    public static void HideGO(Node node) => node.LocalPosition = hidePos;

    public static void ClearGoList(List<Node> list)
    {
        foreach (var node in list) if (node != null) node.DestroyNow();
        list.Clear();
    }

    /// <summary>A copy of the template, at the place, angle and size of its parent.</summary>
    public static Node InitSlot(Node template, Node parent)
    {
        var slot = template.Copy(parent);
        (slot.LocalPosition, slot.LocalAngles, slot.LocalScale) = (default, default, Vector3.One);
        return slot;
    }

    public static void removeAllChildrenTable(Table table)
    {
        foreach (var child in table.Node.Children.ToArray()) child.DestroyNow();
    }

    /// <summary>Puts the active children first; otherwise their order stays.</summary>
    public static void SetTransformChildsSiblingReArrange(Node parent)
    {
        foreach (var (index, child) in parent.Children.OrderBy(c => !c.Active).ToArray().Index()) child.Index = index;
    }

    /// <summary>Back to the place where the player left a list.</summary>
    public static void MoveRelativeScrollView(ScrollView sc, Panel pn, Vector3 posSc) => MoveTo(sc, pn, -posSc, posSc);
    public static void MoveRelativeScrollView(KivFastScrollView sc, Panel pn, Vector3 posSc, int yGab) => MoveTo(sc, pn, new Vector3(0, yGab, 0) - posSc, posSc);

    static void MoveTo(ScrollView view, Panel panel, Vector3 place, Vector3 window)
    {
        view.Node.LocalPosition = place;
        panel.ClipOffset = new(window.X, window.Y);
        view.UpdateScrollbars(true);
    }

    // ---- the speed that the player chose for games

    public static void setAnimationSpeed(ClipPlayer animation) => animation.Speed = AppContext.Instance.getAniSpeed();
    public static void setKivAnimationMaxSpeed(KivAnimationSpeed animation) => animation.m_fMaxSpeed = AppContext.Instance.getAniSpeed();
}
