namespace Game;

// The deal: a short film of the night, a flash, cards flying in under a camera at the table's edge, its flight above them, and the turning. A touch or the
// back key goes on to the next of these at once.
public sealed partial class PremiumDraftCardSelectLayer
{
    public enum STATUS { NONE, MOVIE, CARD_IN, CARD_IN_END, CARD_ALL_OPEN }

    const string CameraName = "PremiumDraftCamera3D";

    [Node] AnimationEventFinished animationWhiteBg = null!;
    [Node] Particles particleWhiteBg = null!;
    [Node] StreamVideo _streamVideo = null!;
    Node? camera3D;
    Vector3 seat;                               // where its camera begins
    Camera? camera2D;
    STATUS status;
    int started, landed, turning;
    bool isFlying;

    void BeginDeal()
    {
        status = STATUS.MOVIE;
        ShowButtons(false);
        _goButtonHelp.Active = _goButtonShowFirstPickPlayer.Node.Active = false;
        _streamVideo.Node.Active = true;
        NextFrame(() =>
        {
            _streamVideo.PlayMovie(deal.draft.clientVideoPath, Stage.Current.CameraOf(Node), OnFinishedMovie, StreamVideo.SOURCE_TYPE.URL);
            if (_streamVideo.Node.GetBelow<Label>() is var night && night != null) night.Id = deal.draft.title;
        });
    }

    void OnFinishedMovie()
    {
        if (status != STATUS.MOVIE) return;
        status = STATUS.CARD_IN;
        _streamVideo.Node.Active = false;
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.DRAFT_VISIT));
        camera2D = Stage.Current.CameraOf(Node);
        var template = AssetLoader.Instance.LoadFromFile(CameraName);
        if (template != null)
        {
            camera3D = template.Copy(Node.Parent!);
            camera3D.Active = true;
            seat = camera3D.GetBelow<CameraShake>()!.Node.LocalPosition;
            camera2D.Enabled = false;
        }
        animationWhiteBg.callback = () => Node.Get<ClipPlayer>()!.Play("PremiumDraftCardSelectLayer_appear");
        animationWhiteBg.Node.Get<ClipPlayer>()!.Play("PremiumDraftCardSelectLayerWhiteBg_fadeOut");
        particleWhiteBg.Play();
    }

    [FromClip] void OnCardSlotAppear()
    {
        if (status == STATUS.CARD_IN && started < _listCardSlot.Count) _listCardSlot[started++].StartTweenAppear();
    }

    internal void OnFinishedCardSlotAppear()
    {
        if (camera3D != null) VibrationPlayer.Instance.Shake(camera3D.GetBelow<CameraShake>()!);
        if (++landed < _listCardSlot.Count || isFlying) return;
        isFlying = true;
        if (camera3D == null) OnFinishedAnimation3DCamera();
        else
        {
            var shake = camera3D.GetBelow<CameraShake>()!;
            shake.StopShakeCamera();
            shake.Node.LocalPosition = seat;
            camera3D.Get<AnimationEventFinished>()!.callback = OnFinishedAnimation3DCamera;
            camera3D.Get<ClipPlayer>()!.Play("flight");
        }
    }

    void OnFinishedAnimation3DCamera()
    {
        if (status != STATUS.CARD_IN) return;
        status = STATUS.CARD_IN_END;
        UseFlatCamera();
        _goSkipButton.Active = true;
    }

    void UseFlatCamera()
    {
        if (camera2D != null) camera2D.Enabled = true;
        if (camera3D == null) return;
        camera3D.Destroy();
        camera3D = null;
        AssetLoader.Instance.UnloadAssetBundle(ContentLayout.BundleFor(CameraName));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UseFlatCamera();
        if (Now.latest == this && StatusBar.Instance is var bar && bar != null) bar.Node.Active = true;
    }

    /// <summary>A card lies face up.</summary>
    internal void OnFinishedCardSlotOpen()
    {
        if (status != STATUS.CARD_ALL_OPEN && _listCardSlot.TrueForAll(s => s.IsOpened)) FinishCardOpen();
    }

    // First the cards land, then they turn.
    void OnClickSkip()
    {
        if (status == STATUS.MOVIE) OnFinishedMovie();
        else if (status == STATUS.CARD_IN)
        {
            Node.Get<ClipPlayer>()!.Stop();
            animationWhiteBg.Node.Get<ClipPlayer>()!.Reset();
            foreach (var slot in _listCardSlot) slot.LandAtOnce();
            OnFinishedAnimation3DCamera();
        }
        else if (status == STATUS.CARD_IN_END && turning == 0) Node.Get<ClipPlayer>()!.Play("PremiumDraftCardSlot_openSkip");
    }

    [FromClip] void OnCardSlotOpenSkip()
    {
        while (turning < _listCardSlot.Count && _listCardSlot[turning].IsTurning) turning++;
        if (turning >= _listCardSlot.Count) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP, noDupli: true);        // the first turns with the press
        _listCardSlot[turning++].Turn(isSkipping: true);
    }

    protected override void OnUpdate()
    {
        if (status is STATUS.MOVIE or STATUS.CARD_IN && Stage.Current.Touch.WentDown) OnClickSkip();
    }
}
