namespace Game;

/// <summary>A card seen up close, with a back to turn to.</summary>
public sealed class PlayerCardBig : PlayerCard
{
    public const string BIG_PLAYER_CARD_MODE_ALL = "ALL", BIG_PLAYER_CARD_MODE_NATIVE = "NATIVE", BIG_PLAYER_CARD_MODE_NATIVE_OVERALL = "NATIVE_OVERALL",
        BIG_PLAYER_CARD_MODE_DECK = "DECK", BIG_PLAYER_CARD_MODE_BEFORE_ARENA = "BEFORE_ARENA", BIG_PLAYER_CARD_MODE_AFTER_ARENA = "AFTER_ARENA",
        BIG_PLAYER_CARD_MODE_STANDARD = "STANDARD";
    const string UpgradeCount = "UpgradeCount";

    [Node] Node _goFront = null!, _goBack = null!;
    [Node] PlayerCardBigFlipController _playerCardBigFlipController = null!;

    public void SetInfo(PlayerCardInfo playerCardInfo)
    {
        bool isSeen = Node.Active && _cardComponents.Count > 0;
        playerCardInfo.Parent = _goFront;
        InitCardComponents(CARD_SIZE_TYPE.BIGFRONT, playerCardInfo);
        if (playerCardInfo.IsTouchable)
        {
            playerCardInfo.Parent = _goBack;
            AddCardComponents(CARD_SIZE_TYPE.BIGBACK, playerCardInfo);
        }
        _playerCardBigFlipController.SetInfo(playerCardInfo.IsTouchable);
        Refresh(false);
        if (isSeen) Node.Active = true;         // a card that changes in sight doesn't blink
        LegacyLog.LogWarning("[Panel] " + string.Concat(_goFront.All<Panel>().Select((panel, i) => $" ({i}) [{panel.Node.Name}] : [{panel.Depth}] / ")));
    }

    public void ClickCard() => _playerCardBigFlipController.OnClickCard();
    public void ShowBack() => _playerCardBigFlipController.ShowBack();
    public bool IsFront() => _playerCardBigFlipController.IsFront();
    public void SetClickCallback(PlayerCardBigFlipController.Callback callback) => _playerCardBigFlipController.SetClickCallback(callback);
    public void SetFlipFinishedCallback(PlayerCardBigFlipController.Callback callback) => _playerCardBigFlipController.SetFlipFinishedCallback(callback);

    /// <summary>A mark that lies over the card, and would cover ratings on its back.</summary>
    public void StampFront(Node stamp)
    {
        SetClickCallback(() => stamp.Active = false);
        SetFlipFinishedCallback(() => stamp.Active = IsFront());
    }

    /// <summary>For those who count the upgrades up themselves.</summary>
    public void HideUpgrade()
    {
        var count = _cardComponents.Find(c => c.Node.Name.Contains(UpgradeCount));
        if (count != null) count.Node.Active = false;
    }
}
