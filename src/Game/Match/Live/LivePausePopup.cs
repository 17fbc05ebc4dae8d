namespace Game;

/// <summary>Holds a game until the player taps.</summary>
public sealed class LivePausePopup : UIPopup
{
    const string Template = "livePausePopup", EffectsDisabled = "effSoundDisabled";
    bool m_prevEffectEnabled;

    public static bool IsOpen => Popup.Instance.GetTopMost() is var top && top != null && top.GetBelow<LivePausePopup>() != null;

    public static void create(bool isAccumulate) => Open<LivePausePopup>(Template, isAccumulate).SetInfo();

    void SetInfo()
    {
        m_prevEffectEnabled = KivUserDefault.Instance.GetBoolForKey(EffectsDisabled);
        if (m_prevEffectEnabled) return;
        SoundPlayer.Instance.StopAllSound();
        SoundPlayer.Instance.SetDisabled(true);
    }

    public void OnClickBg()
    {
        SoundPlayer.Instance.Play("EF_009");
        Popup.Instance.Hide();
        if (!m_prevEffectEnabled) SoundPlayer.Instance.SetDisabled(false);
        if (LiveMentEngine.Instance is var engine && engine != null) engine.setPause(false);
    }

    public override void onBackBtnClick() => OnClickBg();
}
