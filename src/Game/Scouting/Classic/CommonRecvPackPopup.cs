namespace Game;

/// <summary>An opened pack of live cards: its picture, then one card after the other. Wishes that came true, and what became of the cards that the club had already, follow at the end.</summary>
public sealed class CommonRecvPackPopup : UIPopup
{
    public delegate void Callback();

    const string ANIMATION_NAME = "livePackGetPopup";
    const float TwoLines = .58f;                // so large they leave room for the pack

    [Node] Node _texturePack = null!, _goSlot = null!, _goBtnOk = null!;
    [Node] KivUIGrid _grid = null!;
    readonly List<CommonRecvPackSlot> _listSlot = [];
    List<PlayerGet> _playerGets = [];
    Callback? _callback;
    bool _isFinishedAnimation;
    int _currentAnimationSlotIndex;

    public static void create(List<PlayerGet> playerGets, string imgPath, Callback? callback, bool isAccumulate) =>
        Open<CommonRecvPackPopup>("CommonRecvPackPopup", isAccumulate).SetInfo(playerGets, imgPath, callback);

    public void SetInfo(List<PlayerGet> playerGets, string imgPath, Callback? callback)
    {
        (_playerGets, _callback, IsSkipMode) = (playerGets, callback, true);
        RewardPicture.Show(_texturePack, imgPath);
        Rows.Fill(_listSlot, _goSlot, playerGets, (slot, got) => slot.SetInfo(got.player!, IsOwned(got), got.isWish));
        if (playerGets.Count > _grid.maxPerLine) _grid.Node.LocalScale = new(TwoLines, TwoLines, 1);
        _grid.Reposition();
        _goBtnOk.Active = false;
        Node.Get<ClipPlayer>()!.Play(ANIMATION_NAME);
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), JsonUtils.GetString(data, "imgPath"), null);

    static bool IsOwned(PlayerGet got) => got.type is PlayerGet.PLAYER_GET_TYPE_UPGRADE or PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP or PlayerGet.PLAYER_GET_TYPE_REFUND;

    // ---- one card after the other

    [FromClip] void OnFinishedAnimation() => OnStartSlotAnimation();

    void OnStartSlotAnimation()
    {
        if (_currentAnimationSlotIndex < _listSlot.Count) _listSlot[_currentAnimationSlotIndex++].StartAnimation(OnStartSlotAnimation);
        else OnFinishedAllAnimation();
    }

    void OnFinishedAllAnimation()
    {
        _isFinishedAnimation = _goBtnOk.Active = true;
        foreach (var slot in _listSlot) slot.SetTouchable(true);
    }

    // ---- the way out

    void OnClickOk() => OnCreatePlayerGetPopup();

    void OnCreatePlayerGetPopup()
    {
        if (!_isFinishedAnimation) return;
        _isFinishedAnimation = false;
        if (_playerGets.FindAll(g => g.isWish || IsOwned(g)) is not { Count: > 0 } special) OnFinishedPlayerGetPopup();
        else PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, special, OnFinishedPlayerGetPopup, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, null, true, PlayerGetPopup_Appear.NoPack);
    }

    void OnFinishedPlayerGetPopup()
    {
        Hide();
        _callback?.Invoke();
    }

    public override void onBackBtnClick() => OnCreatePlayerGetPopup();
}
