namespace Game;

// The card in the slot, and its lock.
public sealed partial class CardPackGetPopupSlot
{
    const int MostMarks = 2;

    [Node] KivRefPrefab m_refCardTarget = null!;
    [Node(Optional = true)] KivRefPrefab? m_refCardSource, m_refMarks;
    [Node] Label AP1_Label = null!, AP2_Label = null!, maxLV_before = null!, maxLV_after = null!, lbItemCount = null!;
    [Node] TextureWidget itemTexture = null!;
    [Node] KivSwitch upgradePlayerType = null!;
    [Node] KivSpriteChanger Upgrade_Sprite = null!, Upgrade_Sprite_Classic = null!, Upgrade_Sprite_Preview = null!, Upgrade_Sprite_Ultimate = null!;
    [Node] KivToggleButton lockSlotToggleButton = null!;
    [Node(Optional = true)] CardShow? m_show;
    PlayerCardBig? playerCardBig_Source, playerCardBig_Target;
    PlayerMarkPopular? playerMarkPopular;

    protected override void OnCreate()
    {
        m_refCardTarget.OnCreate += OnCreateBigPlayerCardTarget;
        if (m_refCardSource != null) m_refCardSource.OnCreate += OnCreateBigPlayerCardSource;
        if (m_refMarks != null) m_refMarks.OnCreate += OnCreatePlayerMarkPopular;
    }

    public void OnCreateBigPlayerCardTarget(Node card) => playerCardBig_Target = card.Get<PlayerCardBig>();
    public void OnCreateBigPlayerCardSource(Node card) => playerCardBig_Source = card.Get<PlayerCardBig>();
    public void OnCreatePlayerMarkPopular(Node marks) => playerMarkPopular = marks.Get<PlayerMarkPopular>();

    public void SetInfo(PlayerGet playerGet, int lastap)
    {
        data = new(playerGet, lastap);
        if (playerMarkPopular != null) playerMarkPopular.SetInfo(data.targetPlayer, MostMarks);
        AP1_Label.Text = AP2_Label.Text = KivUtils.ConvertComma(data.refundAP);
        RewardPicture.Show(itemTexture.Node, data.refundImgPath);
        PlayerGetPopup_Result_Refund.ShowCount(lbItemCount, playerGet.itemCnt);
        ShowLock();
        if (data.IsMerged) ShowMerged();
        else
        {
            ShowTarget(data.newPlayer ?? data.targetPlayer);
            if (playerCardBig_Source != null && data.IsRefund) Show(playerCardBig_Source, data.targetPlayer);
            else if (m_refCardSource != null) m_refCardSource.Node.Active = false;
        }
        CurrentState = SlotState.START_APPEAR;
    }

    static void Show(PlayerCardBig card, Player player) => card.SetInfo(Info(player, false));

    // The club's own cards also tell what the team adds to them.
    static PlayerCardInfo Info(Player player, bool isUpClose) =>
        player is TeamPlayer own ? new(PlayerGetPopup_Result.InTeam(own), CardMode.Native, 0, isUpClose, isUpClose) : new(player, CardMode.All, 0, isUpClose, isUpClose);

    // The plate that counts lies over the card's own.
    void ShowTarget(Player player)
    {
        Show(playerCardBig_Target!, player);
        if (m_show != null) m_show.SetInfo(player);
    }

    // Once the last card is there, each can be looked at up close.
    void OnClickCard()
    {
        if (controller is not CardPackGetPopup { CurrentSequence: CardPackGetPopup.CardPackSequence.FINISHED }) return;
        BigPlayerCardPopup.create(Info(data!.newPlayer ?? data.targetPlayer, true), null, null, false, true);
    }

    void ShowMerged()
    {
        var (before, after) = (data!.oldPlayer!, data.newPlayer!);
        ShowTarget(before);
        if (playerCardBig_Source != null) Show(playerCardBig_Source, after);
        var (kind, count) = data.targetPlayer.playerType switch
        {
            PlayerType.CLASSIC => ("classic", Upgrade_Sprite_Classic),
            PlayerType.PREVIEW => ("preview", Upgrade_Sprite_Preview),
            PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA => ("ultimate", Upgrade_Sprite_Ultimate),
            _ => ("default", Upgrade_Sprite),
        };
        upgradePlayerType.SetCase(kind);
        count.SetSprite($"{after.upgradeCnt}");
        count.Node.LocalScale = Vector3.Zero;
        (maxLV_before.Text, maxLV_after.Text) = ($"{before.maxLv + before.bonusMaxLv}", $"{after.maxLv + after.bonusMaxLv}");
        if (data.playerGetType == PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP) LegacyLog.Log($"NewPlayer MAX LV : {after.maxLv} +  Bonus LV : {after.bonusMaxLv}");
    }

    // ---- the lock

    void ShowLock()
    {
        int playerId = data!.targetPlayer.playerId;
        if (GameContext.Instance.GetRoster().FindPlayer(playerId) is { } own) lockSlotToggleButton.SetState(data.isLockCurrent = own.isLock);
        if (data.playerIsWish)
        {
            lockSlotToggleButton.SetState(data.isLockCurrent = true);
            KivNetAPI.LockPlayer(this, playerId, true, ProcessLock);
        }
        var missions = GuideMissionManager.Instance;
        if (!missions.IsEndMissions() && missions.IsCorePlayer(playerId)) lockSlotToggleButton.Node.Active = false;
    }

    public void OnLockBtnClick(Node lockButton)
    {
        var toggle = lockButton.Get<KivToggleButton>();
        if (toggle == null || toggle.IsSelected == data!.isLockCurrent) return;
        bool isLock = toggle.IsSelected;
        var roster = GameContext.Instance.GetRoster();
        Lock(roster, isLock);
        // Without the server's word, card and roster show again what it has.
        KivNetAPI.Watch(() => Lock(roster, !isLock), () => KivNetAPI.LockPlayer(this, data.targetPlayer.playerId, isLock, _ => Lock(roster, isLock)));
    }

    public void ProcessLock(JsonNode answer) { }

    void Lock(TeamRoster roster, bool isLock)
    {
        roster.LockPlayer(data!.targetPlayer.playerId, isLock);
        if (this != null) ShowLockOfCopies(isLock);
    }

    // Several copies out of one pack are one card of the club.
    void ShowLockOfCopies(bool isLock)
    {
        foreach (var slot in Node.Parent!.All<CardPackGetPopupSlot>())
        {
            if (slot.data is not { } copy || copy.targetPlayer.playerId != data!.targetPlayer.playerId) continue;
            copy.isLockCurrent = isLock;
            slot.lockSlotToggleButton.SetState(isLock);
        }
    }
}
