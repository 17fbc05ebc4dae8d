namespace Game;

/// <summary>Fireworks over the card of a free agent who has signed. Touches and the back key go to the popup below.</summary>
public sealed class FAFirewarkEffectPopup : UIPopup
{
    public static void create(bool isAccumulated, bool isUpdateBlackBG)
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_APPLAUSE);
        Popup.Instance.Create("FAFirewarkEffectPopup", isAccumulated, isUpdateBlackBG);
    }

    public override void onBackBtnClick()
    {
        if (Popup.Instance.GetSecondTopMost() is var below && below != null) below.GetBelow<UIPopup>()!.onBackBtnClick();
    }
}
