namespace Game;

// The bar slides out of view for games and back. Direction 0 leads up, 1 down; at rest it stands where that way begins.
public sealed partial class StatusBar
{
    public enum TP_STATUS { NONE, UP_ING, UP_WAIT, DOWN_ING }
    public enum SlideTween { GO_UP, GO_DOWN }

    const float HiddenHeight = 74;

    PositionTween m_tweenPosition = null!;
    TP_STATUS m_tpStatus;

    /// <summary>Puts it in view (0) or out of it (1).</summary>
    public void ResetPosition(int direction)
    {
        ResetTweenPosition(direction);
        bool isHidden = direction == (int)SlideTween.GO_DOWN;
        Node.LocalPosition = new(0, isHidden ? HiddenHeight : 0, 0);
        m_tpStatus = isHidden ? TP_STATUS.UP_WAIT : TP_STATUS.NONE;
    }

    /// <summary>Takes it away before a game.</summary>
    public static void Leave()
    {
        if (Instance == null) return;
        Instance.setEnabled(false);
        Instance.slideUp();
    }

    /// <summary>Brings it back after a game.</summary>
    public static void Return()
    {
        if (Instance == null) return;
        Instance.setEnabled(true);
        Instance.ResetPosition((int)SlideTween.GO_UP);
    }

    public void ResetTweenPosition(int direction)
    {
        if (direction == (int)SlideTween.GO_DOWN) m_tweenPosition.PlayForward(); else m_tweenPosition.PlayReverse();
        m_tweenPosition.ResetToBeginning();
        StopTween();
    }

    public void StopTween() => m_tweenPosition.Enabled = false;

    public void slideUp() => Slide(SlideTween.GO_UP, 0, TP_STATUS.UP_ING);
    public void slideDown() => Slide(SlideTween.GO_DOWN, HiddenHeight, TP_STATUS.DOWN_ING);

    void Slide(SlideTween direction, float from, TP_STATUS status)
    {
        if (Node.LocalPosition.Y != from) return;
        ResetPosition((int)direction);
        Node.Active = true;
        Node.LocalScale = Vector3.One;
        if (direction == SlideTween.GO_DOWN) m_tweenPosition.PlayForward(); else m_tweenPosition.PlayReverse();
        m_tpStatus = status;
    }

    /// <summary>The tween has come to its end.</summary>
    public void FinishedTp()
    {
        if (m_tpStatus is TP_STATUS.UP_ING or TP_STATUS.DOWN_ING) Settle();
    }

    void Settle() => ResetPosition(m_tpStatus is TP_STATUS.UP_ING or TP_STATUS.UP_WAIT ? 1 : 0);

    protected override void OnFocus(bool focused) => Settle();
    protected override void OnPause(bool paused) => Settle();

    public void setScale(bool isShown) => Node.LocalScale = isShown ? Vector3.One : default;

    public void ShowSample(JsonNode data) => setScale(true);
}
