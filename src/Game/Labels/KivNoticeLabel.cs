namespace Game;

/// <summary>A line that runs across a strip, again and again. Who derives from it may show another text whenever it has passed.</summary>
public class KivNoticeLabel : Component
{
    public enum ANCHOR_TYPE { LEFT, CENTER, RIGHT }

    [Node] public Label lbNoticeText = null!;
    [Node] public Widget widgetBackground = null!;
    public float delaySecond;                   // before it moves, also after each restart
    public float speed;                         // units a second; below 0 to the left
    [Node] public Node trLabelObject = null!;   // what moves
    public ANCHOR_TYPE anchorType;              // the point of the strip that its position means
    public bool isFixedWhenShortText;
    protected float labelWidth, limitPosX, startPosX, initPosY, collapsedTimeSecond;

    // What fits in the wider strip stands still at its edge.
    protected override void OnReshape()
    {
        Initialize();
        if (IsFixed()) Reposition();
    }

    protected override void OnUpdate()
    {
        if (IsFixed()) return;
        collapsedTimeSecond += Stage.Current.Delta;
        if (collapsedTimeSecond < delaySecond) return;
        trLabelObject.LocalPosition += new Vector3(speed * Stage.Current.Delta, 0, 0);
        if (ComputeLimitPosX() <= trLabelObject.LocalPosition.X + labelWidth) return;
        startPosX = ComputeStartPosX();
        Reposition();
        collapsedTimeSecond = 0;
        ArrivedLimitPos();
    }

    public void InitNoticeLabel(string strText)
    {
        SetText(strText);
        Initialize();
        Reposition();
    }

    public void SetText(string strText)
    {
        lbNoticeText.Text = strText;
        labelWidth = lbNoticeText.Width;
    }

    public void Initialize()
    {
        limitPosX = ComputeLimitPosX();
        startPosX = ComputeStartPosX();
        initPosY = trLabelObject.LocalPosition.Y;
    }

    /// <summary>To the right edge, or to the left one if it stands still.</summary>
    public void Reposition() => trLabelObject.LocalPosition = new(IsFixed() ? limitPosX : startPosX, initPosY, 0);

    /// <summary>The left edge of the strip.</summary>
    public float ComputeLimitPosX() => widgetBackground.Node.LocalPosition.X - widgetBackground.Width * Anchor;

    /// <summary>Its right edge.</summary>
    public float ComputeStartPosX() => ComputeLimitPosX() + widgetBackground.Width;

    public bool IsFixed() => isFixedWhenShortText && CheckShortLabelWidthToBackground();

    public bool CheckShortLabelWidthToBackground() => labelWidth <= widgetBackground.Width;

    /// <summary>The text has passed and stands at the right edge again.</summary>
    public virtual void ArrivedLimitPos() { }

    float Anchor => anchorType switch { ANCHOR_TYPE.LEFT => 0, ANCHOR_TYPE.CENTER => .5f, _ => 1 };
}
