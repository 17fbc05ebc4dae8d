namespace Game;

/// <summary>
/// An advertisement that rewards who watches it to its end. Here the ballpark's sponsors show themselves, without any network; each of
/// them can be shown once.
/// </summary>
public sealed class RewardedAd(string adUnitId)
{
    public event Action? OnAdLoaded, OnAdOpening, OnAdClosed;
    public event Action<string>? OnAdFailedToLoad, OnAdFailedToShow;
    public event Action<string, double>? OnUserEarnedReward;

    public bool IsLoaded { get; private set; }

    public void LoadAd(Dictionary<string, string> extras) => OffManager.Instance.AddFun(_ =>
    {
        if (adUnitId == "")
        {
            OnAdFailedToLoad?.Invoke("there is no such place for advertisements");
            return;
        }
        IsLoaded = true;
        OnAdLoaded?.Invoke();
    });

    public void Show()
    {
        if (!IsLoaded)
        {
            OnAdFailedToShow?.Invoke("nothing is loaded");
            return;
        }
        IsLoaded = false;
        AdPopup.Create(isWatched =>
        {
            if (isWatched) OnUserEarnedReward?.Invoke("reward", 1);
            OnAdClosed?.Invoke();
        });
        OnAdOpening?.Invoke();
    }
}
