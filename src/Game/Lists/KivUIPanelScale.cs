namespace Game;

/// <summary>Lays a template out at another scale: places and windows follow, what is drawn is scaled, and the root keeps its scale.</summary>
public static class KivUIPanelScale
{
    public enum SCALE_TYPE { MULTIPLY, DIVISION }

    public static void SetMultiplyScale(Node go, float s) => Set(go, s, SCALE_TYPE.MULTIPLY);
    public static void SetDivisionScale(Node go, float s) => Set(go, s, SCALE_TYPE.DIVISION);

    /// <summary>Either way, what is drawn is multiplied. By 0 nothing can be divided.</summary>
    public static void Set(Node go, float s, SCALE_TYPE type)
    {
        if (type == SCALE_TYPE.MULTIPLY) FindChild(go, s, s);
        else if (s != 0) FindChild(go, s, 1 / s);
    }

    static void FindChild(Node root, float s, float places)
    {
        foreach (var child in root.Children)
        {
            child.LocalPosition *= places;
            var panel = child.Get<Panel>();
            if (panel != null)
            {
                if (panel.Clips) child.SetSize(child.Width * places, child.Height * places);
                FindChild(child, s, places);
            }
            else if (KivIgnoreBounds.Contains(child))
            {
                if (child.Children.Count > 0) child.LocalScale *= s;
            }
            else if (child.Children.Count > 0) FindChild(child, s, places);
            else child.LocalScale = new(s);
        }
    }
}
