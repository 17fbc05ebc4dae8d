namespace Game;

/// <summary>Shows one part of a reward. Its clip or its button closes it, and so does the back key, whatever lies over it by then.</summary>
public abstract class RewardPartPopup : UIPopup
{
    bool isFinished;

    public delegate void FinishedCall();

    public event FinishedCall? OnFinished;

    /// <summary>Called when something has closed it before its end.</summary>
    internal Action? Abandoned { get; set; }

    protected void Finish()
    {
        if (isFinished) return;
        isFinished = true;
        Hide();
        OnFinished?.Invoke();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!isFinished) Abandoned?.Invoke();
    }

    public override void onBackBtnClick() => Finish();
}
