namespace Game;

/// <summary>Holds a game until the player taps.</summary>
public sealed class LivePausePopup : UIPopup
{
    const string Template = "livePausePopup", EffectsDisabled = "effSoundDisabled";
    bool m_prevEffectEnabled, isMuting;

    public static bool IsOpen => Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<LivePausePopup>() != null;

    public static void create(bool isAccumulate) => Open<LivePausePopup>(Template, isAccumulate).SetInfo();

    void SetInfo()
    {
        m_prevEffectEnabled = KivUserDefault.Instance.GetBoolForKey(EffectsDisabled);
        if (m_prevEffectEnabled) return;
        SoundPlayer.Instance.StopAllSound();
        SoundPlayer.Instance.SetDisabled(isMuting = true);
    }

    // Also when somebody else closes it.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        Unmute();
    }

    void Unmute()
    {
        if (isMuting) SoundPlayer.Instance.SetDisabled(isMuting = false);
    }

    public void OnClickBg()
    {
        Popup.Instance.Hide();
        Unmute();
        if (LiveMentEngine.Instance is var engine && engine != null) engine.setPause(false);
    }

    public override void onBackBtnClick() => OnClickBg();
}
