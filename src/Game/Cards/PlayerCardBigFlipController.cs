namespace Game;

/// <summary>Turns a big card over.</summary>
public sealed class PlayerCardBigFlipController : Component
{
    public delegate void Callback();

    [Node] Node _goFront = null!, _goBack = null!;
    Callback? clicked, flipFinished;
    bool isTouchable;

    public void SetInfo(bool touchable)
    {
        isTouchable = touchable;
        Show(true);
    }

    public void SetClickCallback(Callback callback) => clicked = callback;
    public void SetFlipFinishedCallback(Callback callback) => flipFinished = callback;
    public bool IsFront() => _goFront.Active;

    public void OnClickCard()
    {
        if (!isTouchable) return;
        clicked?.Invoke();
        Show(!IsFront());
        flipFinished?.Invoke();
    }

    void Show(bool front) => (_goFront.Active, _goBack.Active) = (front, !front);
}
