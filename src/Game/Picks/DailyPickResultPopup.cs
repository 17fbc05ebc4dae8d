namespace Game;

/// <summary>The base of the results that are told step by step: they can be left when all is told.</summary>
public abstract class DailyPickResultPopup : UIPopup
{
    protected const string Won = SoundPlayer.SOUND_WIN, Lost = SoundPlayer.SOUND_LOSS;

    [Node] protected Node btnOk = null!;
    protected Action? callback;

    void OnClickOk()
    {
        if (!btnOk.Active) return;
        Hide();
        callback?.Invoke();
    }

    public override void onBackBtnClick() => OnClickOk();
}
