namespace Game;

/// <summary>Lets what plays in a slot fade away.</summary>
public sealed class AudioFade
{
    int fades;

    /// <summary>Something else plays in the slot, so the fade has nothing to do any more.</summary>
    public bool isChangedAd;

    /// <summary>From a moment of the clip on, within a time in seconds; without one, as long as it has played since that moment.</summary>
    public async Task FadeOut(AudioSource audio, float fadeStartTime, float fadeApplyTime)
    {
        float startVolume = audio.Volume;
        int fade = ++fades;
        isChangedAd = false;
        if (fadeApplyTime == 0) fadeApplyTime = audio.Position - fadeStartTime;
        if (fadeStartTime < audio.Position) fadeStartTime = 0;
        while (audio.Volume > 0 && audio.IsPlaying)
        {
            if (audio.Position > fadeStartTime) audio.Volume -= fadeApplyTime > 0 ? startVolume * Stage.Current.RealDelta / fadeApplyTime : 1;
            await audio.NextFrame();
            if (isChangedAd || fade != fades) return;           // the volume is the new clip's
        }
        audio.Stop();
        audio.Volume = startVolume;
    }
}
