namespace Game;

/// <summary>A dealt card: it flies in, lies face down, and turns. Rare ones come forward for it.</summary>
public sealed class PremiumDraftCardSlot : Component
{
    const string Clip = "PremiumDraftCardSlot_";
    const int Above = 200;

    [Node] KivSwitch switchCard = null!, switchEffect = null!, switchCondition = null!, switchFirstPickShowAnimation = null!;
    [Node] KivSpriteChanger spriteChangerCardBackBg = null!;
    [Node] PlayerCardLarge playerCardLarge = null!;
    [Node] Node goWish = null!, goFrontEffect = null!, goCondition = null!, goFirstPickPlayer = null!, tweenPositionAppear = null!, tweenPositionOpenIn = null!, tweenPositionOpenOut = null!;
    [Node] Particles particleSystemBackMonster = null!;
    PremiumDraftCardSelectLayer layer = null!;
    Vector3 rest;
    bool isRare, isWish, isLanded, isForward;
    EmptyPopup? blocker;

    public Player Player { get; private set; } = null!;
    public bool IsOpened { get; private set; }
    public bool IsTurning { get; private set; }

    ClipPlayer Clips => Node.Get<ClipPlayer>()!;

    public void SetInfo(Player player, bool isFirstPick, bool isOpen, PremiumDraftCardSelectLayer layer)
    {
        (Player, this.layer, IsOpened, IsTurning, isLanded) = (player, layer, isOpen, isOpen, isOpen);
        isWish = PremiumDraftManager.IsWishPlayer(player.playerId);
        isRare = player.playerType is PlayerType.MONSTER or PlayerType.ULTIMATE;
        playerCardLarge.SetInfo(new(player, CardMode.Native));
        spriteChangerCardBackBg.SetSprite(isRare ? "monster" : "special");
        switchCard.SetCase(isOpen ? "FRONT" : "APPEAR");
        switchEffect.SetCase(null);
        switchCondition.SetCase(PremiumDraftManager.IsOwnedPlayer(player.playerId) ? "HAVE" : isWish ? "WISH" : null);
        (goCondition.Active, goFrontEffect.Active, goWish.Active) = (isOpen, !isOpen, false);
        switchFirstPickShowAnimation.SetCase(isFirstPick ? "off" : null);
        if (isOpen) Node.LocalAngles = new(0, 180, 0);
        else Node.LocalScale = default;                 // until it flies
    }

    // ---- flying in

    public void StartTweenAppear()
    {
        rest = Node.LocalPosition;
        Node.LocalScale = Vector3.One;
        var place = tweenPositionAppear.Get<PositionTween>()!;
        Move(place, rest + place.From, rest + place.To);
        Play<RotationTween>(tweenPositionAppear);
    }

    // As one of the template's tweens, which also says what follows.
    void Move(PositionTween like, Vector3 from, Vector3 to)
    {
        var own = Node.Get<PositionTween>()!;
        own.CopyFrom(like);
        (own.From, own.To) = (from, to);
        own.ResetToBeginning();
        own.PlayForward();
    }

    void Play<T>(Node like) where T : Tween
    {
        var own = Node.Get<T>()!;
        own.CopyFrom(like.Get<T>()!);
        own.ResetToBeginning();
        own.PlayForward();
    }

    void OnFinishedTweenAppear()
    {
        if (isLanded) return;
        isLanded = true;
        switchCard.SetCase("BACK");
        goFrontEffect.Active = false;
        SoundPlayer.Instance.Play(isRare ? SoundPlayer.SOUND_DRAFT_RARE : SoundPlayer.SOUND_DRAFT_SPECIAL);
        switchEffect.SetCase(isRare ? "MONSTER" : "SPECIAL");
        if (isRare) particleSystemBackMonster.Play();
        Clips.Play(Clip + (isRare ? "appeared_monster" : "appeared_special"));
        layer.OnFinishedCardSlotAppear();
    }

    public void LandAtOnce()
    {
        if (isLanded) return;
        foreach (var tween in Node.Components.OfType<Tween>()) tween.Enabled = false;
        if (rest != default) Node.LocalPosition = rest;
        (Node.LocalAngles, Node.LocalScale, isLanded) = (default, Vector3.One, true);
        switchCard.SetCase("BACK");
        switchEffect.SetCase(isRare ? "MONSTER" : null);
        goFrontEffect.Active = false;
    }

    [FromClip] void OnFinishedAnimationAppeared() { }
    [FromClip] void SoundPlayCardSlotAppeared() { }

    // ---- turning

    void OnClickCardSlotBack()
    {
        if (isLanded) Turn(isSkipping: false);
    }

    public void Turn(bool isSkipping)
    {
        if (IsTurning) return;
        IsTurning = true;
        if (isSkipping || !isRare)
        {
            Clips.Play(Clip + (isRare ? "skip_monster" : "open_special"));
            return;
        }
        isForward = true;
        blocker = EmptyPopup.create();                      // a rare card has the stage to itself
        rest = Node.LocalPosition;
        Node.Get<Panel>()!.Depth += Above;
        var forward = tweenPositionOpenIn.Get<PositionTween>()!;
        Move(forward, rest, forward.To);
        Play<ScaleTween>(tweenPositionOpenIn);
    }

    void OnFinishedTweenOpenIn() => Clips.Play(Clip + (isWish ? "open_monster_wish" : "open_monster"));

    [FromClip] void OnChangeCardSlotStatus() => switchCard.SetCase("FRONT");
    [FromClip] void OnShakeCamera() => VibrationPlayer.Instance.PlayVibration(0);

    [FromClip] void OnFinishedAnimationOpenIn()
    {
        if (!isForward)
        {
            OnFinishedCardOpen();
            return;
        }
        isForward = false;
        Move(tweenPositionOpenOut.Get<PositionTween>()!, Node.LocalPosition, rest);
        Play<ScaleTween>(tweenPositionOpenOut);
    }

    void OnFinishedTweenOpenOut()
    {
        Node.Get<Panel>()!.Depth -= Above;
        blocker!.Dispose();
        OnFinishedCardOpen();
    }

    protected override void OnDestroy()
    {
        if (blocker != null) blocker.Dispose();
    }

    void OnFinishedCardOpen()
    {
        IsOpened = goCondition.Active = true;
        layer.OnFinishedCardSlotOpen();
    }

    // ---- face up

    void OnClickCardSlotFront()
    {
        if (!IsOpened) return;
        if (GameContext.Instance.availablePremiumFirstPickPlayer) PremiumDraftBigPlayerCardPopup.create(Player, layer);
        else BigPlayerCardPopup.create(new(Player, CardMode.All), null, null, false, false);
    }

    /// <summary>The seal falls onto the card.</summary>
    public void OnShowFirstPickPlayer(bool isFirstPick)
    {
        switchFirstPickShowAnimation.SetCase(isFirstPick ? "on" : null);
        if (!isFirstPick) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_FIRST_PICK);
        goFirstPickPlayer.Get<ClipPlayer>()!.Play("firstPick");
    }
}
