namespace Game;

/// <summary>Another login screen, which nothing opens; its buttons have no action.</summary>
public sealed class NexoLoginLayer : CommonLayer
{
    int m_nextSceneIdx;

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    protected override void OnStart()
    {
        SetCurrLayer();
        m_anim.Play("fade_in_NexoLogin");
    }

    void OnClickFB() { }
    void OnClickGoogle() { }
    void OnClickGuest() { }

    public override void OnClickBack() => QuitConfirm.create(false);

    public void StartFadeOut(int index)
    {
        m_nextSceneIdx = index;
        m_anim.Play("fade_out_NexoLogin");
    }

    [FromClip] public void OnFadeOutFinished()
    {
        if (m_nextSceneIdx != 0) KivUtils.startLoadLevel(m_nextSceneIdx).Forget(this);
    }
}
