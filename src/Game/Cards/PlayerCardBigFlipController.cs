using SkiaSharp;

namespace Game;

/// <summary>
/// Turns a big card over. At rest it lies flat among its neighbours; while it turns, a camera of its own shows it in perspective, in
/// front of everything.
/// </summary>
public sealed class PlayerCardBigFlipController : Component
{
    public delegate void Callback();

    const string CameraName = "Cmr50";
    const int FlipLayer = 50;
    const float FieldOfView = 22, TurnSpeed = 1.5f, SwapPoint = -.7f;

    [Node] Node _goCollider = null!, _flipCameraTarget = null!;
    [Node] RotationTween _tweenRotation = null!;
    [Node] Node _playerCardFront = null!, _playerCardBack = null!;
    Callback? _clickCallback, _flipFinishedCallback;
    Kiv3DUICamera? _camera3D;
    Camera? _cameraDepth50, _cameraDepth20;
    float _fScale = 1, _fRdScale = 1.2f, _fZ = -1276.5f;
    bool _isFront, _isTouchable;

    public void SetClickCallback(Callback? callback) => _clickCallback = callback;
    public void SetFlipFinishedCallback(Callback? callback) => _flipFinishedCallback = callback;
    public bool IsFront() => _isFront;

    /// <summary>Shows its front, at once.</summary>
    public void SetInfo(bool isTouchable)
    {
        (_isFront, _isTouchable) = (true, isTouchable);
        _tweenRotation.Node.LocalAngles = default;
        (_tweenRotation.Enabled, _tweenRotation.Speed) = (false, TurnSpeed);
        _goCollider.Active = isTouchable;
        Show(isFront: true);
        ChangeLayerOriginParent();
        if (isTouchable) MakeCamera();
    }

    /// <summary>Its back, at once.</summary>
    public void ShowBack()
    {
        (_isFront, _tweenRotation.Node.LocalAngles) = (false, new(0, -180, 0));
        Show(isFront: false);
        _flipFinishedCallback?.Invoke();
    }

    public void OnClickCard()
    {
        if (!_isTouchable) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_CARD_TURN);
        float from = _isFront ? 0 : -180;
        (_tweenRotation.From, _tweenRotation.To) = (new(0, from, 0), new(0, from - 180, 0));
        _isFront = !_isFront;
        _tweenRotation.ResetToBeginning();
        _tweenRotation.Enabled = true;
        ChangeLayerFlipByDepth50();
        _clickCallback?.Invoke();
    }

    void OnFinishedFlipTween() => ChangeLayerOriginParent();

    // After the tween: the faces change places while the card stands on its edge.
    protected override void OnLateUpdate()
    {
        Show(isFront: MathF.Sin(_tweenRotation.Node.LocalAngles.Y * MathF.PI / 360) >= SwapPoint);
    }

    void Show(bool isFront) => (_playerCardFront.Active, _playerCardBack.Active) = (isFront, !isFront);

    // ---- the layer and its camera

    void MakeCamera()
    {
        if (_camera3D != null) return;
        var node = new Node(CameraName, Node) { Tag = CameraName };
        _cameraDepth50 = node.Add<Camera>();
        (_cameraDepth50.Layers, _cameraDepth50.Depth, _cameraDepth50.FieldOfView, _cameraDepth50.Viewport) = ([FlipLayer], FlipLayer, FieldOfView, default);
        _camera3D = node.Add<Kiv3DUICamera>();
        var place = Node.GetAbove<KivRefPrefab>();
        if (place != null) _fScale = place.PrefabScale;
    }

    void ChangeLayerOriginParent()
    {
        SetLayer(Node.Parent!.Layer);
        _flipFinishedCallback?.Invoke();
    }

    void ChangeLayerFlipByDepth50()
    {
        if (Node.Layer != FlipLayer) _cameraDepth20 = Stage.Current.CameraOf(Node);
        SetLayer(FlipLayer);
        foreach (var node in Stage.Current.Root.FindTagged(CameraName))
        {
            var card = node.GetAbove<PlayerCardBigFlipController>();
            if (card != null && card != this) card.LeaveCamera();
        }
        _cameraDepth50!.Enabled = true;
        Aim();
    }

    // One card turns in perspective; another that is still turning ends flat.
    void LeaveCamera()
    {
        _cameraDepth50!.Enabled = false;
        SetLayer(Node.Parent!.Layer);
    }

    void SetLayer(int layer)
    {
        foreach (var node in Node.Tree()) node.Layer = layer;
    }

    // The window may reach beyond the stage. So the camera stands right before the card, as far away as shows it at its size.
    void Aim()
    {
        var (main, target) = (_cameraDepth20!, _flipCameraTarget.Position);
        var (own, centre) = (main.ToViewport(Node.Position), main.ToViewport(target));
        var (half, all) = (Vector2.Abs(centre - own) * (_fRdScale / _fScale), main.Viewport);
        _cameraDepth50!.Viewport = SKRect.Create((centre.X - half.X) * all.Width + all.Left, (centre.Y - half.Y) * all.Height + all.Top, 2 * half.X * all.Width, 2 * half.Y * all.Height);
        _fZ = -_cameraDepth50.ScreenRect.Height / 2 / MathF.Tan(FieldOfView * MathF.PI / 360);

        var camera = _cameraDepth50.Node;
        float scale = Node.ToWorldDirection(Vector3.UnitX).Length();
        (camera.LocalScale, camera.LocalPosition) = (new(1 / scale), new(0, 0, _fZ));
        _camera3D!.SetCenter(target);
    }
}
