namespace Game;

/// <summary>A tip at the first visit: all is dark but one or two places, and the coach says what they are for.</summary>
public sealed class UnitTutorialPopup : UIPopup
{
    const float Dark = 1300, Frame = 8;

    [Node] List<Widget> m_listTexBlack = [], m_listTexEmpty = [];
    /// <summary>Frames with words beside them, one for each target.</summary>
    [Node(Optional = true)] List<Node> m_listGoExplain = [];
    readonly List<Node> focuses = [], targets = [];
    Action? m_callback;

    /// <summary>The targets are for tips that have words beside them.</summary>
    public static void create(string popupName, Node? goFocus01, Node? goFocus02, List<Node> listTarget, Action callback, bool isAccumulate)
    {
        if (!UILobby.Exists) return;                // a screen is shown alone
        var popup = Open<UnitTutorialPopup>(popupName, isAccumulate);
        popup.m_callback = callback;
        foreach (var focus in new[] { goFocus01, goFocus02 }) if (focus != null) popup.focuses.Add(focus);
        popup.targets.AddRange(listTarget);
        popup.Reposition();
    }

    /// <summary>For previews: the names of the nodes that are lit, and of the targets.</summary>
    public void ShowSample(JsonNode data)
    {
        IEnumerable<Node> Called(string key) =>
            data[key] is { } name ? Stage.Current.Root.Tree(false).Where(n => n.IsCalled($"{name}") && n.GetAbove<UIPopup>() == null) : [];
        foreach (var key in new[] { "first", "second" }) focuses.AddRange(Called(key).TakeLast(1));
        targets.AddRange(Called("targets"));
        Reposition();
    }

    // What it points at may still be on its way.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool hasMoved = false;
        for (int i = 0; i < focuses.Count; i++) hasMoved |= IsAway(m_listTexEmpty[i].Node, focuses[i]);
        for (int i = 0; i < Math.Min(targets.Count, m_listGoExplain.Count); i++) hasMoved |= IsAway(m_listGoExplain[i], targets[i]);
        if (hasMoved) Reposition();
    }

    // What stretches with the window stays where it is, but grows.
    protected override void OnReshape() => Reposition();

    static bool IsAway(Node frame, Node place) => place != null && Vector3.DistanceSquared(frame.Position, Lit(place).Middle) > 1;

    // The frame closes within the window, also around what reaches its edge.
    static (Vector3 Middle, float Width, float Height) Lit(Node focus)
    {
        var (middle, width, height) = GMTutorialPopup.Seen(focus);
        var half = new Vector3(width, height, 0) / 2;
        var edge = new Vector3(Stage.Current.Width - Frame, Engine.Stage.Height - Frame, 0) / 2;
        Vector3 low = Vector3.Max(middle - half, -edge), high = Vector3.Min(middle + half, edge);
        return ((low + high) / 2, high.X - low.X, high.Y - low.Y);
    }

    void Reposition()
    {
        for (int i = 0; i < m_listTexEmpty.Count; i++) Surround(m_listTexEmpty[i].Node, focuses, i);
        for (int i = 0; i < m_listGoExplain.Count; i++) Surround(m_listGoExplain[i], targets, i);
        foreach (var side in m_listTexBlack) side.Node.Active = false;
        if (focuses.Count == 0) Put(0, Vector2.Zero, 0, 0, 2 * Dark, 2 * Dark, false);
        else Darken([.. m_listTexEmpty.Take(focuses.Count).Select(h => h.Node)]);
    }

    static void Surround(Node frame, List<Node> places, int no)
    {
        frame.Active = no < places.Count;
        if (!frame.Active || places[no] == null) return;
        var (middle, width, height) = Lit(places[no]);
        frame.SetSize(MathF.Round(width) + Frame, MathF.Round(height) + Frame);
        frame.Position = middle;
    }

    // Sides around each place, from the left to the right; from below to above where one place lies over the other.
    void Darken(List<Node> holes)
    {
        bool isUpright = holes.Count > 1 && Math.Abs(holes[0].LocalPosition.X - holes[1].LocalPosition.X) < (holes[0].Width + holes[1].Width) / 2;
        int side = 0;
        Vector2 end = default;
        foreach (var hole in holes.OrderBy(h => isUpright ? h.LocalPosition.Y : h.LocalPosition.X))
        {
            var at = Turned(new(hole.LocalPosition.X, hole.LocalPosition.Y), isUpright);
            var half = Turned(new(hole.Width, hole.Height), isUpright) / 2;
            if (side == 0) Put(side++, at with { X = at.X - half.X }, -1, 0, Dark, 2 * Dark, isUpright);
            else
            {
                float gap = MathF.Round(at.X - half.X - end.X);             // as widgets round, so that the sides meet
                at.X = end.X + gap + half.X;
                var moved = Turned(at, isUpright);
                hole.LocalPosition = new(moved.X, moved.Y, hole.LocalPosition.Z);
                Put(side++, end, 1, 0, gap, 2 * Dark, isUpright);
            }
            Put(side++, at with { Y = at.Y + half.Y }, 0, 1, 2 * half.X, Dark, isUpright);
            Put(side++, at with { Y = at.Y - half.Y }, 0, -1, 2 * half.X, Dark, isUpright);
            end = at with { X = at.X + half.X };
        }
        Put(side, end, 1, 0, Dark, 2 * Dark, isUpright);
    }

    void Put(int side, Vector2 edge, int x, int y, float width, float height, bool isUpright)
    {
        var node = m_listTexBlack[side].Node;
        var (size, at) = (Turned(new(width, height), isUpright), Turned(edge + new Vector2(x * width, y * height) / 2, isUpright));
        node.Active = true;
        node.SetSize(size.X, size.Y);
        node.LocalPosition = new(at.X, at.Y, 0);
    }

    static Vector2 Turned(Vector2 v, bool isUpright) => isUpright ? new(v.Y, v.X) : v;

    void OnPressCheck()
    {
        var then = m_callback;
        m_callback = null;
        then?.Invoke();
    }

    public override void onBackBtnClick() => OnPressCheck();
}
