namespace Game;

/// <summary>Holds a game until the player taps.</summary>
public sealed class LivePausePopup : UIPopup
{
    const string Template = "livePausePopup", EffectsDisabled = "effSoundDisabled";
    bool m_prevEffectEnabled, isMuting, isPlaying;

    public static bool IsOpen => Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<LivePausePopup>() != null;

    public static void create(bool isAccumulate) => Open<LivePausePopup>(Template, isAccumulate).SetInfo();

    void SetInfo()
    {
        m_prevEffectEnabled = KivUserDefault.Instance.GetBoolForKey(EffectsDisabled);
        if (m_prevEffectEnabled) return;
        SoundPlayer.Instance.StopAllSound();
        SoundPlayer.Instance.SetDisabled(isMuting = true);
    }

    // Also when another popup takes its place.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        PlayOn();
    }

    void PlayOn()
    {
        if (isMuting) SoundPlayer.Instance.SetDisabled(isMuting = false);
        if (isPlaying) return;
        isPlaying = true;
        if (LiveMentEngine.Instance is var engine && engine != null) engine.setPause(false);
    }

    public void OnClickBg()
    {
        Popup.Instance.Hide();
        PlayOn();
    }

    public override void onBackBtnClick() => OnClickBg();
}
