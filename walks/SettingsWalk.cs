namespace Walks;

/// <summary>Switches the music and a notice off, looks at the terms and the account, and finds the switches as they were left.</summary>
public sealed class SettingsWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Open();
        Set("radioMusic", 0);
        Set("radioEnergyPush", 0);
        Tap("btnTerms");
        Until("the terms are shown", () => Popup.Instance.Contains("agreementPopup"));
        Check("nobody is asked to agree again", Shown("btnAgree") == null);
        Back();
        Tap("btnZund");
        Until("the account is shown", () => Popup.Instance.Contains("AccountPopup"));
        Tap("btnCancel");
        Until("the settings are back", () => Popup.Instance.GetCntPopupList() == 1 && !Indicator.Instance.isVisible());
        Tap("btnOk");
        Check("the music is silent", !BGMPlayer.Instance.m_listAudioSlot.Exists(s => s.audioSource.IsPlaying));
        Check("nobody tells of energy", !PushManager.Instance.isEnergyPushEnabled());
        Open();
        Check("the switches are as they were left", IsSet("radioEffect") && !IsSet("radioMusic") && !IsSet("radioEnergyPush") && IsSet("radioTicketPush"));
        Set("radioMusic", 1);
        Back();
        Check("the music plays", BGMPlayer.Instance.m_listAudioSlot.Exists(s => s.audioSource.IsPlaying));
    }

    void Open()
    {
        if (Shown("btnSideSetting") == null) Tap("btnSideOpenClose");
        Tap("btnSideSetting");
        Until("the settings are there", () => Popup.Instance.Contains("PopupSetting_2"));
    }

    void Set(string radio, int button) => Do($"{radio} {button}", () => Touch(Shown(radio)!.Get<KivRadio>()!.toggleButtons[button].Node));

    bool IsSet(string radio) => Shown(radio)!.Get<KivRadio>()!.PressedButtonKey == "2";
}
