namespace Game;

/// <summary>Opens a pack of several cards: one slot after the other reveals its card, then the pack can be bought again.</summary>
public sealed partial class CardPackGetPopup : PopupNotifyReceiver<CardPackGetPopupSlot>, INotifier<CardPackGetPopupSlot>
{
    public enum CardPackSequence { NONE, APPEAR, RESULT, FINISHED }

    const int MostBeforeScrolling = 6;          // so many cards share the screen
    const int MostWithPauses = 4;               // in a larger pack the cards come at once
    const float SlotWidth = 220, Margin = 40, BeforeSlot = .2f, Glide = .25f;

    readonly List<PlayerGet> playerGets = [];
    readonly List<CardPackGetPopupSlot> slotList = [];
    CardPackGetPopupSlot? currentSlot;
    int currentIndex, lastAP;
    CardPackSequence currentSequence;
    [Node] Node packArea = null!, packSlot = null!, packGrid_Card = null!, packBackground = null!, packGrid_BG = null!, purse = null!, opening = null!;
    [Node("pack")] SealedPack sealedPack = null!;
    [Node] KivExtNumberLabel lbPurse = null!;
    [Node] ScrollView scrollViewCards = null!;
    Vector3 gridLocalPosition_Original, bgGridLocalPosition_Original;

    public int CurrentIndex => currentIndex;
    /// <summary>What the club has when all refunds have arrived.</summary>
    public int LastAp => lastAP;

    public CardPackSequence CurrentSequence
    {
        get => currentSequence;
        set
        {
            if (currentSequence == value) return;
            currentSequence = value;
            CheckSequenceState();
        }
    }

    /// <summary>The screen, if there is one, sells the pack again. A pack whose code is given is torn open before the first card.</summary>
    public static CardPackGetPopup Create(List<PlayerGet> playerGets, ScoutCardPackInfo? cardPackInfo, string itemID, ScoutCardPackPlayerListLayer? playerListLayer, string? pack = null)
    {
        var popup = Open<CardPackGetPopup>("CardPackGetPopup", isAccumulate: false);
        if (pack is { Length: > 0 })
        {
            popup.sealedPack.Show(pack);
            popup.opening.Active = true;
        }
        popup.SetInfo(playerGets, cardPackInfo, itemID, playerListLayer);
        return popup;
    }

    public void SetInfo(List<PlayerGet> playerGetList, ScoutCardPackInfo? cardPackInfo, string itemID, ScoutCardPackPlayerListLayer? playerListLayer)
    {
        (this.playerListLayer, lastCardPackInfo) = (playerListLayer, cardPackInfo);
        IsSkipMode = true;
        playerGets.AddRange(playerGetList);
        // rows that code has placed no longer move as they grow
        packGrid_Card.LocalPosition = gridLocalPosition_Original = packGrid_Card.LocalPosition;
        packGrid_BG.LocalPosition = bgGridLocalPosition_Original = packGrid_BG.LocalPosition;
        scrollViewCards.Enabled = packBackground.Active = buttonGameObject.Active = packSlot.Active = false;
        OnReshape();
        lastAP = GameContext.getAp();
        PlayerGetPopup.ShowAp(Math.Max(0, lastAP - playerGets.Sum(p => p.refundAp)));
        // The status bar lies in the dark below, so refunds arrive here.
        purse.Active = playerGets.Exists(p => p.refundAp > 0);
        lbPurse.value = GameContext.getAp();
        CurrentSequence = playerGets.Count == 0 ? CardPackSequence.FINISHED : CardPackSequence.APPEAR;
        UISettings();
    }

    protected override void OnReshape() =>
        packArea.LocalScale = Vector3.One * Math.Min(1, Stage.Current.Width / (Math.Min(playerGets.Count, MostBeforeScrolling) * SlotWidth + Margin));

    public void ShowSample(JsonNode data) =>
        SetInfo(JsonUtils.GetList(data, "playerGets", p => new PlayerGet(p)), new(JsonUtils.GetNode(data, "item")), "", null);

    // Closed early, the refunds that were still to be shown are there all the same.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (currentSequence is CardPackSequence.APPEAR or CardPackSequence.RESULT) PlayerGetPopup.ShowAp(lastAP);
    }

    // ---- one card after the other

    public async Task GenerateSlot()
    {
        if (opening.Active) await TearPack();
        var background = Rows.Add(packBackground, packGrid_BG);
        if (playerGets.Count <= MostWithPauses) await Seconds(BeforeSlot);
        var copy = Rows.Add(packSlot, packGrid_Card);
        MakeRoom();
        currentSlot = copy.Get<CardPackGetPopupSlot>()!;
        currentSlot.controller = this;
        slotList.Add(currentSlot);
        await NextFrame();
        currentSlot.SetInfo(playerGets[currentIndex], lastAP);
    }

    async Task TearPack()
    {
        var clips = opening.Get<ClipPlayer>()!;
        clips.Play("tear");
        await Until(() => !clips.IsPlaying);
        opening.Active = false;
    }

    // The row stays in the middle; one that is too long shows its end.
    void MakeRoom()
    {
        int before = packGrid_Card.Children.Count - 1, hidden = Math.Max(0, before - MostBeforeScrolling + 1);
        var way = new Vector3(-SlotWidth / 2 * (before + hidden), 0, 0);
        LegacyLog.LogWarning($"[GenerateSlot] packGrid Position : {packGrid_Card.LocalPosition} offsetCount : {before} original : {gridLocalPosition_Original} offset : {way} ");
        Move(packGrid_Card, gridLocalPosition_Original + way);
        Move(packGrid_BG, bgGridLocalPosition_Original + way);

        static void Move(Node row, Vector3 place) => Tween.Begin<PositionTween>(row, Glide).To = place;
    }

    public override void Notify(CardPackGetPopupSlot slot)
    {
        if (slot.CurrentState == CardPackGetPopupSlot.SlotState.FINISHED_APPEAR) CurrentSequence = CardPackSequence.RESULT;
        else if (slot.CurrentState == CardPackGetPopupSlot.SlotState.FINISHED_RESULT)
        {
            if (playerGets[currentIndex].refundAp > 0) lbPurse.SetNewNumber(GameContext.getAp());
            CurrentSequence = ++currentIndex < playerGets.Count ? CardPackSequence.APPEAR : CardPackSequence.FINISHED;
        }
    }

    void CheckSequenceState()
    {
        if (currentSequence == CardPackSequence.APPEAR) GenerateSlot().Forget(this);
        if (currentSequence != CardPackSequence.FINISHED) return;
        buttonGameObject.Active = true;
        if (playerGets.Count > MostBeforeScrolling) LetScroll();
        Node.Get<ClipPlayer>()!.Play(ConfirmButton);
    }

    // The view measures the area: it takes the size of the whole row, whose end stays where it is.
    void LetScroll()
    {
        packArea.SetSize(playerGets.Count * SlotWidth + Margin, packSlot.Height);
        Vector3 start = new(-playerGets.Count * SlotWidth / 2, 0, 0);
        packGrid_Card.LocalPosition = gridLocalPosition_Original with { X = start.X };
        packGrid_BG.LocalPosition = bgGridLocalPosition_Original with { X = start.X };
        scrollViewCards.Enabled = true;
        scrollViewCards.SetDragAmount(1, 0, false);
    }
}
