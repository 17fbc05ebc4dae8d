namespace Game;

/// <summary>Hands the touches of its node, and of all that lies in it, on to a scroll view that measures its content.</summary>
public sealed class KivDragScrollView : Component
{
    /// <summary>The one it drives, and an older way to name it.</summary>
    public ScrollView? scrollView, draggablePanel;
    ScrollView? mScroll;                        // in use
    bool mAutoFind, mStarted, mPressed;

    protected override void OnEnable()
    {
        if (scrollView == null) (scrollView, draggablePanel) = (draggablePanel, null);
        if (mStarted && (mAutoFind || mScroll == null)) FindScrollView();
    }

    protected override void OnStart()
    {
        mStarted = true;
        FindScrollView();
    }

    protected override void OnDisable()
    {
        if (!mPressed || mScroll == null) return;
        mPressed = false;
        mScroll.Press(false);
        mScroll = null;
    }

    void FindScrollView()
    {
        var found = Node.GetAbove<ScrollView>();
        if (scrollView == null || mAutoFind && found != scrollView) (scrollView, mAutoFind) = (found, true);
        else if (scrollView == found) mAutoFind = true;
        mScroll = scrollView;
    }

    void OnPressBelow(bool pressed) => OnPress(pressed);

    public void OnPress(bool pressed)
    {
        mPressed = pressed;
        if (mAutoFind && mScroll != scrollView) (mScroll, mAutoFind) = (scrollView, false);
        if (scrollView == null || !IsOn) return;
        scrollView.Press(pressed);
        if (pressed) return;
        if (mAutoFind) mScroll = scrollView = Node.GetAbove<ScrollView>();
        if (scrollView != null)
            scrollView.RestrictWithinBounds(scrollView.dragEffect == ScrollView.DragEffect.None, scrollView.canMoveHorizontally, scrollView.canMoveVertically);
    }

    public void OnDrag(Vector2 delta)
    {
        if (scrollView != null && IsOn) scrollView.Drag();
    }

    public void OnScroll(float delta)
    {
        if (scrollView != null && IsOn) scrollView.Scroll(delta);
    }

    /// <summary>A shift by two fingers on a touch pad.</summary>
    public void OnPan(Vector2 delta)
    {
        if (scrollView != null && IsOn) scrollView.Pan(delta);
    }
}
