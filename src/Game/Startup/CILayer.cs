namespace Game;

/// <summary>The intro: the lamps of the ballpark go on. After a patch the start goes on where it was, without it.</summary>
public sealed class CILayer : CommonLayer
{
    [Node] StreamVideo _streamVideo = null!;
    [Node] Node m_ballpark = null!;

    ClipPlayer m_anim => Node.Get<ClipPlayer>()!;

    protected override async Task OnStartAsync()
    {
        if (Stage.Current.Device.HasRestarted)
        {
            onAnimationFinish();
            return;
        }
        await NextFrame();                      // the night has the processors for itself
        await Own(Templates.Current.Prepare(m_ballpark));
        m_ballpark.Active = true;
        if (Stage.Current.Root.Find("CameraDepth20") is var node && node != null) _streamVideo.PlayMovie("", node.Get<Camera>()!, OnFinishedVideo, StreamVideo.SOURCE_TYPE.CLIP);
    }

    void OnFinishedVideo()
    {
        _streamVideo.Node.Active = false;
        m_anim.Play();
    }

    [FromClip] public void onAnimationFinish() => UILobby.Instance.SetLayerType(LAYER_TYPE.TITLELOGING);

    public override void OnClickBack() { }
}
