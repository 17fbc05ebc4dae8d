namespace Game;

/// <summary>Announces that a pack holds an ultimate card. The presentation that follows takes its place.</summary>
public sealed class PlayerGetPopup_hint_ultimate : UIPopup
{
    public delegate void Callback();

    [Node("pack")] SealedPack sealedPack = null!;
    Callback? callback;

    public static void create(Callback callback, bool isAccumulate, string pack)
    {
        var popup = Open<PlayerGetPopup_hint_ultimate>("playerGetPopup_hint_ultimate", isAccumulate);
        popup.sealedPack.Show(pack);
        popup.SetInfo(callback);
    }

    public void SetInfo(Callback callback) => this.callback = callback;

    protected override void OnStart()
    {
        IsSkipMode = true;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_EF_ULTIMATE_PRESHOW);
    }

    [FromClip] public void OnAnimationFinished() => callback?.Invoke();

    public override void onBackBtnClick() { }
}
