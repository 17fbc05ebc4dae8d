namespace Game;

/// <summary>Owns a text with style marks and two labels that show it together, one for each weight.</summary>
public sealed class KivLabelMng : Widget
{
    /// <summary>The font of each weight; without one it is that of the body text.</summary>
    public string? m_NormalTrueTypeFont, m_BoldTrueTypeFont;
    public string? m_NormalFont, m_BoldFont;    // bitmap fonts, which layouts may name and nothing shows
    public string m_Text = "@{N,42,255,255,255,255,24,10}Kiv @{B,46,217,171,12,255,24,10}Label";
    public Node? mGameObjChild;
    public KivLabel? mLabel_Normal, mLabel_Bold;
    public Pivot m_Pivot2;

    protected override void OnCreate()
    {
        if (mGameObjChild == null || mLabel_Normal == null || mLabel_Bold == null) Reset();
    }

    protected override void OnDestroy()
    {
        if (mGameObjChild != null) mGameObjChild.DestroyNow();
    }

    public void SetText(string t)
    {
        m_Text = t;
        SetRect();
    }

    public void SetRect()
    {
        Node.MovePivot(Pivot.TopLeft);
        Update(mLabel_Normal, FontStyle.Normal);
        Update(mLabel_Bold, FontStyle.Bold);
    }

    /// <summary>Gives a child this rectangle.</summary>
    public void SetRect(KivLabel lb)
    {
        lb.SetSize(Width, Height);
        lb.m_Pivot2 = m_Pivot2;
        lb.Node.LocalPosition = Vector3.Zero;
        lb.Node.LocalScale = Vector3.One;
        lb.Depth = Depth;
        lb.FontStyle = FontStyle.Normal;
    }

    /// <summary>Makes both labels anew.</summary>
    public void Reset()
    {
        if (mGameObjChild != null) mGameObjChild.DestroyNow();
        mGameObjChild = new("_kivlable_", Node) { Layer = Node.Layer };
        mLabel_Normal = AddLabel("_normal_", m_NormalTrueTypeFont);
        mLabel_Bold = AddLabel("_bold_", m_BoldTrueTypeFont);
        SetRect();
    }

    KivLabel AddLabel(string name, string? font)
    {
        var label = new Node(name, mGameObjChild) { Layer = Node.Layer }.Add<KivLabel>();
        (label.mKivLabelMng, label.mIsInspector) = (this, false);
        if (font is not null) label.Font = font;
        return label;
    }

    void Update(KivLabel? label, FontStyle weight)
    {
        if (label == null) return;
        SetRect(label);
        label.mDrawStyle = weight;
        label.Text = m_Text;
    }
}
