namespace Game;

/// <summary>A card out of a pack of live cards; it can be looked at once all are dealt.</summary>
public sealed class CommonRecvPackSlot : Component
{
    public delegate void Callback();

    const string ANIMATION_NAME = "livePackGetCard_01";

    [Node] Node _goOwned = null!, _goWished = null!, _goCard = null!;
    [Node] PlayerCardLarge _playerCardLarge = null!;
    Callback? _nextAnimationCallback;
    Player _player = null!;
    bool _isTouchable;

    public void SetInfo(Player player, bool isOwned, bool isWished)
    {
        (_player, _isTouchable) = (player, false);
        _playerCardLarge.SetInfo(new(player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_NATIVE));
        (_goOwned.Active, _goWished.Active, _goCard.Active) = (isOwned, isWished, false);
    }

    public void SetTouchable(bool isTouchable) => _isTouchable = isTouchable;

    public void StartAnimation(Callback next)
    {
        (_nextAnimationCallback, _goCard.Active) = (next, true);
        Node.Get<ClipPlayer>()!.Play(ANIMATION_NAME);
    }

    [FromClip] void OnNextAnimation() => _nextAnimationCallback?.Invoke();

    void OnClickCardSlot()
    {
        if (_isTouchable) BigPlayerCardPopup.create(new(_player, CardMode.All, 0, true, true), null, null, false, true);
    }
}
