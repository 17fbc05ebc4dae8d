namespace Game;

/// <summary>One card of an opened pack: its reveal, then what it did for the club. Tells the popup when each is over.</summary>
public sealed partial class CardPackGetPopupSlot : BaseButton<CardPackGetPopupSlot>
{
    public enum SlotState { NONE, START_APPEAR, FINISHED_APPEAR, START_RESULT, FINISHED_RESULT }

    /// <summary>What the slot keeps of its card.</summary>
    public sealed class SlotData(PlayerGet playerGet, int lastAP)
    {
        public bool isLockCurrent;
        public readonly Player targetPlayer = playerGet.player!;
        public readonly TeamPlayer? newPlayer = playerGet.newPlayer, oldPlayer = playerGet.oldPlayer;
        public readonly string playerGetType = playerGet.type ?? "", refundImgPath = playerGet.imgPath;
        public readonly bool playerIsWish = playerGet.isWish;
        public readonly int lastAP = lastAP, refundAP = playerGet.refundAp;

        /// <summary>Another copy of a card that the club has.</summary>
        public bool IsMerged => playerGetType is PlayerGet.PLAYER_GET_TYPE_UPGRADE or PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP;
        public bool IsRefund => playerGetType == PlayerGet.PLAYER_GET_TYPE_REFUND;
    }

    /// <summary>The clips of the template, by name.</summary>
    public string animClipAppear_Special = "", animClipAppear_Monster = "", animClipAppear_Ace = "", animClipAppear_Live = "", animClipAppear_Classic = "", animClipAppear_Ultimate = "",
        animClipResult_Wish = "", animClipResult_Upgrade = "", animClipResult_Upgrade_Classic = "", animClipResult_Upgrade_Preview = "", animClipResult_Upgrade_Ultimate = "",
        animClipResult_Refund_AP = "", animClipResult_Refund_Item = "", animClipResult_maxLv = "", animClipResult_maxLV_Classic = "", animClipResult_maxLV_Preview = "";
    public float ShakeDuration = 1, ShakeAmount = 2.5f;
    [Node] Node AlreadyHave_Icon = null!, Wish_Icon = null!;
    [Node(Optional = true)] Node? effectGameObject;
    SlotData? data;
    SlotState currentState;

    ClipPlayer animationComponent => Node.Get<ClipPlayer>()!;

    public SlotState CurrentState
    {
        get => currentState;
        set
        {
            if (currentState == value) return;
            currentState = value;
            CheckState();
        }
    }

    // Whatever becomes of a clip, the pack goes on.
    protected override void OnUpdate()
    {
        if (data is null || animationComponent.IsPlaying) return;
        if (currentState is SlotState.NONE or SlotState.START_APPEAR) CurrentState = SlotState.FINISHED_APPEAR;
        else if (currentState == SlotState.START_RESULT) CurrentState = SlotState.FINISHED_RESULT;
    }

    public void CheckState()
    {
        switch (currentState)
        {
            case SlotState.START_APPEAR: PlayAppear(data!.targetPlayer.playerType); break;
            case SlotState.FINISHED_APPEAR:
                NotifyToController();
                CurrentState = SlotState.START_RESULT;
                break;
            case SlotState.START_RESULT:
                if (ResultClip() is { } clip) PlayAnimation(clip);
                else CurrentState = SlotState.FINISHED_RESULT;
                break;
            case SlotState.FINISHED_RESULT:
                AlreadyHave_Icon.Active = data!.IsMerged;
                Wish_Icon.Active = data.playerIsWish;
                if (effectGameObject != null) effectGameObject.Active = false;
                if (data.IsRefund) PlayerGetPopup.ShowAp(Math.Min(GameContext.getAp() + data.refundAP, data.lastAP));
                NotifyToController();
                break;
        }
    }

    void PlayAppear(PlayerType type)
    {
        if (type is PlayerType.MONSTER or PlayerType.ULTIMATE or PlayerType.CLASSIC) VibrationPlayer.Instance.Shake(ShakeDuration, ShakeAmount);
        switch (type)
        {
            case PlayerType.SPECIAL: PlayAnimation(animClipAppear_Special); break;
            case PlayerType.MONSTER: PlayAnimation(animClipAppear_Monster); break;
            case PlayerType.ULTIMATE: PlayAnimation(animClipAppear_Ultimate); break;
            case PlayerType.LIVE or PlayerType.PREVIEW: PlayAnimation(animClipAppear_Live); break;
            case PlayerType.CLASSIC: PlayAnimation(animClipAppear_Classic); break;
            default:
                if (type is not (PlayerType.ACE or PlayerType.FRANCHISE)) LegacyLog.LogWarning("Added player type: " + type);
                PlayAnimation(animClipAppear_Ace);
                break;
        }
    }

    string? ResultClip() => (data!.playerGetType, data.targetPlayer.playerType) switch
    {
        (PlayerGet.PLAYER_GET_TYPE_NEW, _) => data.playerIsWish ? animClipResult_Wish : null,
        (PlayerGet.PLAYER_GET_TYPE_UPGRADE, PlayerType.CLASSIC) => animClipResult_Upgrade_Classic,
        (PlayerGet.PLAYER_GET_TYPE_UPGRADE, PlayerType.PREVIEW) => animClipResult_Upgrade_Preview,
        (PlayerGet.PLAYER_GET_TYPE_UPGRADE, PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA) => animClipResult_Upgrade_Ultimate,
        (PlayerGet.PLAYER_GET_TYPE_UPGRADE, _) => animClipResult_Upgrade,
        (PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP, PlayerType.CLASSIC) => animClipResult_maxLV_Classic,
        (PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP, PlayerType.PREVIEW) => animClipResult_maxLV_Preview,
        (PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP, _) => animClipResult_maxLv,
        (PlayerGet.PLAYER_GET_TYPE_REFUND, _) => data.refundAP > 0 || data.refundImgPath == "" ? animClipResult_Refund_AP : animClipResult_Refund_Item,
        _ => null,
    };

    public void PlayAnimation(string clip) => animationComponent.Play(clip);

    // ---- what the clips call

    [FromClip] public void OnAnimationFinishedAPPEAR() => CurrentState = SlotState.FINISHED_APPEAR;
    [FromClip] public void OnAnimationFinishedRESULT() => CurrentState = SlotState.FINISHED_RESULT;
    [FromClip] public void OnAnimationSwitchUpgradeLevel() => ShowTarget(data!.newPlayer!);

    [FromClip] public void PlayUpgradeSound()
    {
        if (data!.newPlayer is { } card) SoundPlayer.Instance.Play(PlayerGetPopup_Result_Merged.BlowOf(card.upgradeCnt));
    }
}
