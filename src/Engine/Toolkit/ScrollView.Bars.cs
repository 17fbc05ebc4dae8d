/*
 * Keeps the optional scroll bars and the view in step, both ways. Moves of the view and changes of
 * the content reach the bars through UpdateScrollbars, and a bar's own change comes back through
 * OnScrollBar to SetDragAmount. The flag mIgnoreCallbacks keeps the first path from setting off
 * the second.
 */
using SkiaSharp;

namespace Engine;

// Its scroll bars, and the size of its content.
public partial class ScrollView
{
    public enum ShowCondition { Always, OnlyIfNeeded, WhenDragging }

    const float FadeIn = 6, FadeOut = 3;        // alpha a second
    [Node(Optional = true)] public ScrollBar? horizontalScrollBar, verticalScrollBar;
    public ShowCondition showScrollBars = ShowCondition.OnlyIfNeeded;
    bool mIgnoreCallbacks;
    int measured = -1;
    SKRect shown;                               // the window that the bars know

    protected override void OnStart()
    {
        // Comes before the handlers are attached, so that placing the bars doesn't move the
        // content.
        UpdateScrollbars(true);
        foreach (var (bar, isNeeded) in ((ScrollBar?, bool)[])[(horizontalScrollBar, shouldMoveHorizontally), (verticalScrollBar, shouldMoveVertically)])
        {
            if (bar == null) continue;
            bar.Changed += OnScrollBar;
            bar.Alpha = showScrollBars == ShowCondition.Always || isNeeded ? 1 : 0;
        }
    }

    void OnScrollBar()
    {
        // Passing false leaves the bars alone, as they are the source here.
        if (!mIgnoreCallbacks) SetDragAmount(horizontalScrollBar == null ? 0 : horizontalScrollBar.Value, verticalScrollBar == null ? 0 : verticalScrollBar.Value, false);
    }

    public virtual void UpdateScrollbars(bool recalculateBounds)
    {
        if (horizontalScrollBar == null && verticalScrollBar == null) return;
        if (recalculateBounds)
        {
            bounds = Measure();
            // Has to follow the measuring, since shouldMove reads bounds.
            mShouldMove = shouldMove;
        }
        Vector2 half = panel.ClipSize / 2 - panel.SoftEdge, centre = panel.ClipCentre + panel.ClipOffset;
        // Setting Value raises Changed, which would scroll the view while the second bar is still
        // out of date.
        mIgnoreCallbacks = true;
        Show(horizontalScrollBar, centre.X - half.X - bounds.Min.X, bounds.Max.X - half.X - centre.X, bounds.Size.X);
        Show(verticalScrollBar, bounds.Max.Y - half.Y - centre.Y, centre.Y - half.Y - bounds.Min.Y, bounds.Size.Y);
        mIgnoreCallbacks = false;
    }

    // The hidden lengths before and after the window.
    static void Show(ScrollBar? bar, float before, float after, float length)
    {
        // With 60 of 400 hidden before and 240 after, the shares are .15 and .6, so BarSize is .25
        // and Value .15 / .75 = .2.
        if (bar == null || length <= 0) return;
        (before, after) = (Math.Clamp(before / length, 0, 1), Math.Clamp(after / length, 0, 1));
        bar.BarSize = 1 - (before + after);
        bar.Value = before + after > .001f ? before / (before + after) : 0;
    }

    void FadeScrollbars(float seconds)
    {
        if (showScrollBars == ShowCondition.Always) return;
        bool areWanted = showScrollBars != ShowCondition.WhenDragging || mDragID != NoDrag || mMomentum.Length() > .01f * HalfScreen;
        Fade(horizontalScrollBar, areWanted && shouldMoveHorizontally, seconds);
        Fade(verticalScrollBar, areWanted && shouldMoveVertically, seconds);
    }

    static void Fade(ScrollBar? bar, bool isShown, float seconds)
    {
        if (bar != null) bar.Alpha = Math.Clamp(bar.Alpha + seconds * (isShown ? FadeIn : -FadeOut), 0, 1);
    }

    /// <summary>Looks at the content and the window again if something in the scene was placed, sized or hidden since.</summary>
    void FollowContent()
    {
        int now = Stage.Current.Placements;
        if (measured == now) return;
        measured = now;
        var (content, window) = (Measure(), panel.Window);
        if (content == bounds && window == shown) return;
        // Plain scrolling only shifts the window, so it refreshes the bars but doesn't pull the
        // content back.
        bool isOther = content != bounds || window.Size != shown.Size;
        (bounds, shown) = (content, window);
        // Needs the new bounds stored above, and waits while a finger holds the content.
        if (isOther && !mPressed) RestrictWithinBounds(true, true, true);
        UpdateScrollbars(true);
    }

    protected virtual Bounds Measure() => Bounds.Inside(Node);
}
