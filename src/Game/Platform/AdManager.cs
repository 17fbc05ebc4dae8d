namespace Game;

/// <summary>Advertisements that the player may watch for a reward. One is always kept ready.</summary>
public static class AdManager
{
    sealed class State
    {
        public Action? OnComplete, OnAdClosed, OnNoAdvertising;
        public RewardedAd? rewardedAd;
    }

    const int NotPersonalised = 2;              // what the player may have agreed to

    static State Now => Stage.Current.One<State>();

    public static void Initialize()
    {
        AdConsent.Initialize(CsConfig.AdmobRvAdUnitID, 1);
        LoadAdMobRV();
    }

    /// <summary>Does nothing while one is ready.</summary>
    public static void LoadAdMobRV()
    {
        if (Now.rewardedAd is { IsLoaded: true }) return;
        var ad = Now.rewardedAd = new(CsConfig.AdmobRvAdUnitID);
        ad.OnAdLoaded += () => LegacyLog.Log("advertisement: loaded");
        ad.OnAdFailedToLoad += error => LegacyLog.Log("advertisement: not loaded, " + error);
        ad.OnAdOpening += () => LegacyLog.Log("advertisement: opens");
        ad.OnAdFailedToShow += OnFailedToShow;
        ad.OnUserEarnedReward += OnEarnedReward;
        ad.OnAdClosed += OnClosed;
        ad.LoadAd(AdConsent.State == NotPersonalised ? new() { ["npa"] = "1" } : []);
    }

    public static void ShowAd(Action? CompleteCallback, Action? AdClosedCallback, Action? NoAdvertisingCallback)
    {
        (Now.OnComplete, Now.OnAdClosed, Now.OnNoAdvertising) = (CompleteCallback, AdClosedCallback, NoAdvertisingCallback);
        if (Now.rewardedAd is { IsLoaded: true } ad)
        {
            BGMPlayer.Instance.StopBGM();
            ad.Show();
            return;
        }
        LoadAdMobRV();
        NoAdvertisingCallback?.Invoke();
    }

    static void OnEarnedReward(string type, double amount)
    {
        LegacyLog.Log($"advertisement: {amount} {type}");
        Now.OnComplete?.Invoke();
        PlayMusic();
    }

    static void OnClosed()
    {
        LoadAdMobRV();
        Now.OnAdClosed?.Invoke();
        PlayMusic();
    }

    // Whoever waits hears of it, and the music goes on.
    static void OnFailedToShow(string error)
    {
        LegacyLog.Log("advertisement: not shown, " + error);
        Now.OnNoAdvertising?.Invoke();
        PlayMusic();
    }

    static void PlayMusic() => BGMPlayer.Instance.SetBGM(BGMPlayer.MUSIC_BGM_001, 0, true);
}
