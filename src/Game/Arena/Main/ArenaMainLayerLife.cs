namespace Game;

/// <summary>The lives of a run; those lost since the last visit fly off.</summary>
public sealed class ArenaMainLayerLife : Component
{
    [Node] ArenaLifeSlot _goLifeSlot = null!;
    readonly List<ArenaLifeSlot> _listArenaLifeSlots = [];
    int _currLifeCnt, _prevLifeCnt;
    Action _callbackLoseAnimEnd = null!;

    public void SetInfo(ArenaMainLayerData data, Action callbackLoseAnimEnd)
    {
        var (store, key) = (KivUserDefault.Instance, ArenaUtils.GetLifeUserDefaultKey(data));
        int most = data.arenaMatchData.maxLife;
        (_callbackLoseAnimEnd, _currLifeCnt, _prevLifeCnt) = (callbackLoseAnimEnd, data.currLifeCnt, store.HasKey(key) ? store.GetIntForKey(key) : most);
        Rows.Fill(_listArenaLifeSlots, _goLifeSlot, Enumerable.Range(0, most), (slot, index) => slot.SetState(index < _currLifeCnt));
        store.SetIntForKey(key, _currLifeCnt);
    }

    public bool IsLostLife() => _currLifeCnt < _prevLifeCnt;

    /// <summary>Goes on once, after the last of them.</summary>
    public void PlayAnimLoseLife()
    {
        int last = Math.Min(_prevLifeCnt, _listArenaLifeSlots.Count) - 1;
        for (int i = _currLifeCnt; i <= last; i++) _listArenaLifeSlots[i].PlayAnimation(i == last ? _callbackLoseAnimEnd : null);
        if (last < _currLifeCnt) _callbackLoseAnimEnd();
    }
}

/// <summary>A life, or its empty place.</summary>
public sealed class ArenaLifeSlot : Component
{
    [Node] KivSwitch _switchLifeState = null!;
    Action? _callbackLoseAnimEnd;

    public void SetState(bool isLeft) => _switchLifeState.SetCase(isLeft ? "have" : "empty");

    public void PlayAnimation(Action? end)
    {
        _callbackLoseAnimEnd = end;
        Node.Get<ClipPlayer>()!.Play("ef_lifeLost");
    }

    [FromClip] void AnimEventLoseLife() => _callbackLoseAnimEnd?.Invoke();
    void OnLifeLoseSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_LIFE_LOST);
}
