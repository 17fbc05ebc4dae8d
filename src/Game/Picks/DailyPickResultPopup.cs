namespace Game;

/// <summary>The base of the results that are told step by step: they can be left when all is told.</summary>
public abstract class DailyPickResultPopup : UIPopup
{
    protected const string Won = "EF_012", Lost = "EF_119";

    [Node] protected Node btnOk = null!;
    protected Action? callback;

    void OnClickOk()
    {
        if (!btnOk.Active) return;
        SoundPlayer.Instance.Play("EF_009");
        Hide();
        callback?.Invoke();
    }

    public override void onBackBtnClick() => OnClickOk();
}
