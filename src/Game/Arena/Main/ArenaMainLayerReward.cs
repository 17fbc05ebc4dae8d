namespace Game;

/// <summary>The road of rounds with their rewards. A round that was won pays on the next visit.</summary>
public sealed class ArenaMainLayerReward : Component
{
    [Node] ArenaRewardSlot _goRewardSlot = null!;
    readonly List<ArenaRewardSlot> _listArenaRewardSlots = [];
    ArenaMainLayerData _arenaMainLayerData = null!;
    Action _callbackCursorAnimEnd = null!;
    int _prevReceived;

    List<RoundRewardInfo> Rewards => _arenaMainLayerData.listRoundRewards;
    int Received => Rewards.Count(r => r.received);

    public void SetInfo(ArenaMainLayerData data, Action callbackCursorAnimEnd)
    {
        (_arenaMainLayerData, _callbackCursorAnimEnd) = (data, callbackCursorAnimEnd);
        Rows.Fill(_listArenaRewardSlots, _goRewardSlot, Rewards, (slot, reward) => slot.SetInfo(reward, reward == Rewards[^1] && !data.IsJoined(), RequestRecvReward, PlayRecvRewardAnim));
        _prevReceived = Received;
        ShowCurrent(!CanRecvReward());
    }

    // The next reward to win; while a won one still has to be taken, nothing points at it. After the run none is next.
    bool ShowCurrent(bool isNext)
    {
        if (!_arenaMainLayerData.IsJoined() || ArenaUtils.GetCurrentPeriodType(_arenaMainLayerData.arenaMatchData) == ARENA_PERIOD_TYPE.FINISH || Received == Rewards.Count) return false;
        bool isOver = ArenaUtils.IsGameEnd(_arenaMainLayerData), canBeWon = isNext && !isOver;
        if (isOver && !CanRecvReward()) return false;
        _listArenaRewardSlots[Received].ShowCurrent(canBeWon);
        return canBeWon;
    }

    public bool CanRecvReward() => Received < ArenaUtils.GetCurrentRoundNumber(_arenaMainLayerData) - 1;
    public bool IsAllReceived() => Received == Rewards.Count;
    public bool IsReceived() => _prevReceived < Received;

    public void PlayGetAnimRewardSlot() => _listArenaRewardSlots[Received].PlayItemGetAnimation();

    // Until it is there, nothing else on the screen can be used.
    void RequestRecvReward() => KivNetAPI.ArenaReward(this, $"{_arenaMainLayerData.arenaMatchData.arenaId}", data => CommonRecvRewardPopup.create("DEFAULT", data, OnRecvRewardClose),
        ProcessError, msg =>
        {
            if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) RequestRecvReward();
        });

    // Paid already, with an answer that was lost: the road goes on.
    bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "ALREADY_RECV_REWARD") return ArenaManager.ProcessErrorInArena(errorCode, errorParams);
        OnRecvRewardClose();
        return true;
    }

    void OnRecvRewardClose()
    {
        var slot = _listArenaRewardSlots[Received];
        Rewards[Received].received = true;
        slot.PlayItemCheckAnimation();
    }

    void PlayRecvRewardAnim()
    {
        if (ShowCurrent(true)) _listArenaRewardSlots[Received].PlayRecvCurrentAnimation(_callbackCursorAnimEnd); else _callbackCursorAnimEnd();
    }
}

/// <summary>A round on the road: taken, the current one, or still ahead.</summary>
public sealed class ArenaRewardSlot : Component
{
    [Node] KivSwitch _switchRewardState = null!;
    [Node("sprItem")] KivSpriteChanger _sprChangerItem = null!;
    [Node] Node _sprRewardIcon = null!, _goCurrent = null!, _goLastItemEff = null!, _tooltipParent = null!;
    Action _callbackGetAnimEnd = null!, _callbackCheckAnimEnd = null!, _callbackCursorAnimEnd = null!;

    /// <summary>What the whole road leads to shines for those who could still enter.</summary>
    public void SetInfo(RoundRewardInfo reward, bool shines, Action getAnimEnd, Action checkAnimEnd)
    {
        (_callbackGetAnimEnd, _callbackCheckAnimEnd) = (getAnimEnd, checkAnimEnd);
        _sprChangerItem.SetSprite(reward.itemAttr.thumbnailCode);
        _switchRewardState.SetCase(reward.received ? "reward" : "normal");
        _sprRewardIcon.Active = reward.received;
        _goCurrent.Active = false;
        _goLastItemEff.Active = shines;
        Node.GetOrAdd<TooltipToggle>().SetInfo(new(reward.itemAttrCode, reward.itemAttr.name, reward.itemAttr.descr, reward.amount), _tooltipParent);
    }

    public void ShowCurrent(bool canBeWon)
    {
        _switchRewardState.SetCase("current");
        _goCurrent.Active = canBeWon;
        if (canBeWon) Node.Get<ClipPlayer>()!.Play("ef_reward");
    }

    /// <summary>The cursor comes over from the round that was paid.</summary>
    public void PlayRecvCurrentAnimation(Action arrived)
    {
        _callbackCursorAnimEnd = arrived;
        Node.Get<ClipPlayer>()!.Play("ef_reward0");
    }

    public void PlayItemGetAnimation() => Node.Get<ClipPlayer>()!.Play("Arena_item_get");

    public void PlayItemCheckAnimation()
    {
        _switchRewardState.SetCase("reward");
        (_sprRewardIcon.Active, _goCurrent.Active) = (true, false);
        Node.Get<ClipPlayer>()!.Play("Arena_item_check");
    }

    [FromClip] void OnAnimEventRecvReward() => _callbackGetAnimEnd();
    [FromClip] void OnAnimEventCheckEnd() => _callbackCheckAnimEnd();
    [FromClip] void AnimEventMatchingOther()
    {
        Node.Get<ClipPlayer>()!.Play("ef_reward");
        _callbackCursorAnimEnd();
    }
    void OnGetSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_REWARD);
    void OnCheckSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_LOSS);
}
