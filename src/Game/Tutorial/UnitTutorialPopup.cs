namespace Game;

/// <summary>A tip at the first visit: all is dark but one or two places, and the coach says what they are for.</summary>
public sealed class UnitTutorialPopup : UIPopup
{
    const float Dark = 1300, Frame = 8;

    [Node] List<Widget> m_listTexBlack = [], m_listTexEmpty = [];
    readonly List<Node> focuses = [];
    Action? m_callback;

    /// <summary>The targets are for tips that have words beside them.</summary>
    public static void create(string popupName, Node? goFocus01, Node? goFocus02, List<Node> listTarget, Action callback, bool isAccumulate)
    {
        if (!UILobby.Exists) return;                // a screen is shown alone
        var popup = Open<UnitTutorialPopup>(popupName, isAccumulate);
        popup.m_callback = callback;
        foreach (var focus in new[] { goFocus01, goFocus02 }) if (focus != null) popup.focuses.Add(focus);
        popup.Reposition();
    }

    /// <summary>For previews: the names of the nodes that are lit.</summary>
    public void ShowSample(JsonNode data)
    {
        foreach (var key in new[] { "first", "second" })
            if (data[key] is { } name) focuses.AddRange(Stage.Current.Root.Tree(false).Where(n => n.IsCalled($"{name}") && n.GetAbove<UIPopup>() == null).TakeLast(1));
        Reposition();
    }

    // What it points at may still be on its way.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        for (int i = 0; i < focuses.Count; i++)
            if (focuses[i] != null && Vector3.DistanceSquared(m_listTexEmpty[i].Node.Position, GMTutorialPopup.Seen(focuses[i]).Middle) > 1)
            {
                Reposition();
                return;
            }
    }

    // Sides around each place, from the left to the right.
    void Reposition()
    {
        for (int i = 0; i < m_listTexEmpty.Count; i++)
        {
            var hole = m_listTexEmpty[i].Node;
            hole.Active = i < focuses.Count;
            if (!hole.Active || focuses[i] == null) continue;
            var (middle, width, height) = GMTutorialPopup.Seen(focuses[i]);
            hole.SetSize(MathF.Round(width) + Frame, MathF.Round(height) + Frame);
            hole.Position = middle;
        }
        foreach (var side in m_listTexBlack) side.Node.Active = false;
        if (focuses.Count == 0)
        {
            Put(0, Vector3.Zero, 0, 0, 2 * Dark, Dark);
            return;
        }
        Node first = m_listTexEmpty[0].Node;
        Around(0, first);
        float edge = first.LocalPosition.X + first.Width / 2;
        if (focuses.Count == 1)
        {
            Put(3, new(edge, first.LocalPosition.Y, 0), 1, 0, Dark, Dark);
            return;
        }
        var second = m_listTexEmpty[1].Node;
        float gap = MathF.Round(second.LocalPosition.X - second.Width / 2 - edge);      // as widgets round, so that the sides meet
        second.LocalPosition = second.LocalPosition with { X = edge + gap + second.Width / 2 };
        Put(3, new(edge, first.LocalPosition.Y, 0), 1, 0, gap, Dark);
        Put(4, second.LocalPosition + new Vector3(0, second.Height / 2, 0), 0, 1, second.Width, Dark);
        Put(5, second.LocalPosition - new Vector3(0, second.Height / 2, 0), 0, -1, second.Width, Dark);
        Put(6, second.LocalPosition + new Vector3(second.Width / 2, 0, 0), 1, 0, Dark, Dark);
    }

    void Around(int from, Node hole)
    {
        var at = hole.LocalPosition;
        Put(from, at - new Vector3(hole.Width / 2, 0, 0), -1, 0, Dark, Dark);
        Put(from + 1, at + new Vector3(0, hole.Height / 2, 0), 0, 1, hole.Width, Dark);
        Put(from + 2, at - new Vector3(0, hole.Height / 2, 0), 0, -1, hole.Width, Dark);
    }

    void Put(int side, Vector3 edge, int x, int y, float width, float height)
    {
        var node = m_listTexBlack[side].Node;
        node.Active = true;
        node.SetSize(width, height);
        node.LocalPosition = edge + new Vector3(x * width / 2, y * height / 2, 0);
    }

    void OnPressCheck()
    {
        var then = m_callback;
        m_callback = null;
        then?.Invoke();
    }

    public override void onBackBtnClick() => OnPressCheck();
}
