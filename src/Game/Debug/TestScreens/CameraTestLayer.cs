namespace Game;

/// <summary>Deals cards before a camera in perspective that flies up to where the flat one, which takes over, sees the same.</summary>
public sealed class CameraTestLayer : Component
{
    public enum CAMERA_TYPE { ORTHOGRAPHIC_2D, PERSPECTIVE_3D }

    [Node] Camera _camera2D = null!, _camera3D = null!;
    [Node] Label _labelCameraType = null!;
    [Node] ClipPlayer _animationCamera3D = null!, _animationCreateCards = null!;
    [Node] KivAnimationReceiver _animationReceiver = null!;
    [Node] List<PlayerCardLarge> m_card = [];

    CAMERA_TYPE CameraType
    {
        set
        {
            _camera3D.Enabled = value == CAMERA_TYPE.PERSPECTIVE_3D;
            _camera2D.Enabled = !_camera3D.Enabled;
            _labelCameraType.Fill(_camera3D.Enabled ? "3D" : "2D", "camera");
        }
    }

    protected override void OnStart()
    {
        PlayerType[] kinds = [PlayerType.NORMAL, PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.ACE, PlayerType.ULTIMATE];
        for (int i = 0; i < m_card.Count; i++)
        {
            var player = CardRenewalTestLayer.CreatePlayer();
            player.playerType = kinds[i];
            m_card[i].SetInfo(new(player));
        }
        _animationReceiver.SetCallback(OnFinishedAnimation, isClearList: true);
        OnClickStartAnimation();
    }

    void OnClickStartAnimation()
    {
        CameraType = CAMERA_TYPE.PERSPECTIVE_3D;
        _animationCamera3D.Play();
        _animationCreateCards.Play();
    }

    void OnFinishedAnimation()
    {
        LegacyLog.Log("<<--- OnFinishedAnimation()");
        CameraType = CAMERA_TYPE.ORTHOGRAPHIC_2D;
    }

    void OnClickGotoMovieTest() => Node.GetAbove<TestScreens>()!.Show(nameof(MovieTestLayer));
}
