namespace Game;

/// <summary>Runs messages through the panel above it, one after the other. A text that fits may stand still in the middle.</summary>
public class KivTicker : Component
{
    public float Delay, Speed;                  // seconds before it moves; units a second, to the left
    public bool Center, AutoMove, StartRightPos;
    float m_collapsedTime;
    public List<Widget> m_listWidget = [];      // what moves; unless the template names it, the label
    bool m_isInitialized, m_isFit = true;       // just placed at the right edge, not yet in sight; no wider than the panel
    List<string> m_listMsg = [];
    int m_idxList;
    [Node("message", Optional = true)] public Label? m_label;
    Panel panel = null!;
    UIPopup? popup;                             // the one that it belongs to
    float indent;                               // from the panel's left edge to where the template puts it

    protected override void OnAuthor()
    {
        if (m_listWidget.Count == 0 && m_label != null) m_listWidget.Add(m_label);
    }

    protected override void OnCreate()
    {
        (panel, popup) = (Node.Parent!.GetAbove<Panel>()!, Node.GetAbove<UIPopup>());
        indent = Node.LocalPosition.X - panel.Window.Left;
    }

    // Begins anew: a text that was on its way may fit now, and one that stood still may not.
    protected override void OnReshape()
    {
        Node.LocalPosition = new(panel.Window.Left + indent, 0, 0);
        m_collapsedTime = 0;
        Init();
    }

    protected override void OnUpdate()
    {
        if (m_isFit && !AutoMove || IsCovered()) return;
        float seconds = Stage.Current.Delta;
        m_collapsedTime += seconds;
        if (m_collapsedTime < Delay) return;
        Node.Position -= Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitX, Node.Matrix)) * Speed * seconds;
        if (CheckVisible()) m_isInitialized = false;
        else if (!m_isInitialized)
        {
            ChangeMsg();
            GoRight();
            m_collapsedTime = 0;
        }
    }

    bool IsCovered()
    {
        var top = Popup.Instance.GetTopMost();
        return top != null && (popup == null || popup.Node != top);
    }

    /// <summary>Adds these messages and shows the next one.</summary>
    public void Init(List<string> list)
    {
        SetListMsg(list);
        ChangeMsg();
        Init();
    }

    public void Init()
    {
        float width = GetTotalWidth();
        m_isFit = width <= panel.ClipSize.X;
        bool isStill = m_isFit && !AutoMove;
        if (isStill && Center) Node.LocalPosition = new(-width / 2, 0, 0);
        else if (!isStill && StartRightPos) GoRight();
    }

    public void SetListMsg(List<string> list) => m_listMsg.AddRange(list);

    public void ChangeMsg()
    {
        if (m_listMsg.Count == 0) return;
        if (m_idxList >= m_listMsg.Count) m_idxList = 0;
        if (m_label != null) m_label.Text = m_listMsg[m_idxList];
        m_idxList++;
    }

    public float GetTotalWidth()
    {
        foreach (var widget in m_listWidget) if (widget is Label label) label.TakeNaturalSize();
        return m_listWidget.Sum(w => w.Width);
    }

    /// <summary>Whether any of it is inside the panel.</summary>
    public bool CheckVisible()
    {
        var window = panel.Window;
        foreach (var widget in m_listWidget)
        {
            if (!widget.Node.ActiveInTree) continue;
            var covered = Bounds.Of(widget.Node, panel.Node);
            if (covered.Max.X > window.Left && covered.Min.X < window.Right) return true;
        }
        return false;
    }

    void GoRight()
    {
        m_isInitialized = true;
        Node.LocalPosition = new(panel.ClipSize.X, 0, 0);
    }
}
