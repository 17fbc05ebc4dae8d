namespace Game;

/// <summary>Both clubs face to face, or the time until the next opponent comes.</summary>
public sealed class ArenaCenterContents : Component
{
    [Node] ArenaPlayerInfoSlot _arenaPlayerInfoSlotAway = null!, _arenaPlayerInfoSlotHome = null!;
    [Node] Node _arenaPlayerInfoSlotEmpty = null!, _animVS = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    ArenaMainLayerData _arenaMainLayerData = null!;
    Action _callbackGoToNextAnimPeriod = null!;

    public string RemainTime => _remainTimer.GetRemainTimeText();

    public void SetInfo(ArenaMainLayerData data, Action? callbackPlayerCheck, Action callbackGoToNextAnimPeriod)
    {
        (_arenaMainLayerData, _callbackGoToNextAnimPeriod) = (data, callbackGoToNextAnimPeriod);
        bool waits = data.IsJoined() && !ArenaUtils.CanPlayGame(data) && !ArenaUtils.IsGameEnd(data) && ArenaUtils.GetCurrentPeriodType(data.arenaMatchData) != ARENA_PERIOD_TYPE.END;
        _arenaPlayerInfoSlotEmpty.Active = waits;
        // Only while there is something to wait for: else it would ask again and again.
        if (waits) _remainTimer.SetInfo(ArenaUtils.GetNextRoundTime(data), true, callbackPlayerCheck);
        _arenaPlayerInfoSlotAway.Node.Active = false;
        _arenaPlayerInfoSlotHome.Node.Active = data.IsJoined();
        _animVS.Active = data.IsJoined() && ArenaUtils.CanPlayGame(data);
        if (data.myTeamNameCard is { } own) _arenaPlayerInfoSlotHome.SetInfo(own, null, true, null);
        if (data.otherTeamNameCard is { } other) _arenaPlayerInfoSlotAway.SetInfo(other, data.listArenaMatches.LastOrDefault()?.spNo ?? 0, true, callbackGoToNextAnimPeriod);
    }

    /// <summary>An opponent flies in when he is seen for the first time.</summary>
    public void PlayerInfoSlotAnimPlay()
    {
        _arenaPlayerInfoSlotAway.Node.Active = true;
        var (store, key) = (KivUserDefault.Instance, ArenaUtils.GetOtherTeamNameCardUserDefaultKey(_arenaMainLayerData, ArenaUtils.GetCurrentRoundNumber(_arenaMainLayerData)));
        int id = _arenaMainLayerData.otherTeamNameCard!.teamId;
        if (store.HasKey(key) && store.GetIntForKey(key) == id)
        {
            _callbackGoToNextAnimPeriod();
            return;
        }
        store.SetIntForKey(key, id);
        _arenaPlayerInfoSlotAway.PlayAnimMatching();
    }

    /// <summary>The run is over: both clubs leave, the first time for all to see.</summary>
    public void PlayFadeOutAnim()
    {
        var (store, key) = (KivUserDefault.Instance, ArenaUtils.GetVSFadeUserDefaultKey(_arenaMainLayerData));
        bool wasSeen = store.GetBoolForKey(key);
        store.SetBoolForKey(key, true);
        _arenaPlayerInfoSlotHome.PlayAnimFadeOut(wasSeen);
        _animVS.Get<ClipPlayer>()!.Play(wasSeen ? "Arena_VS" : "Arena_VS0");
        if (wasSeen) _callbackGoToNextAnimPeriod();
        else GoOn().Forget(this);
    }

    async Task GoOn()
    {
        await Seconds(.5f);
        _callbackGoToNextAnimPeriod();
    }
}

/// <summary>A club in the arena; a tap shows its team.</summary>
public sealed class ArenaPlayerInfoSlot : Component
{
    [Node] KivLogoChanger _logoChanger = null!;
    [Node] Label _lbTeamName = null!, _lbOverall = null!, _lbOverallUp = null!;
    [Node] Node _goOverallUp = null!;
    [Node("lbOverall")] KivExtNumberLabel _extNumberLabelOverall = null!;
    Action? _callbackMatchingEnd;
    TeamNameCard _teamNameCard = null!;
    int? _spNo;
    bool _isClickable;

    public void SetInfo(TeamNameCard card, int? spNo, bool isClickable, Action? callbackMatchingEnd)
    {
        (_teamNameCard, _spNo, _isClickable, _callbackMatchingEnd) = (card, spNo, isClickable, callbackMatchingEnd);
        _logoChanger.SetInfo(card.badgeCode);
        _lbTeamName.Text = card.teamName;
        SetChangeOverall(0);
    }

    /// <summary>With what a tactic card adds.</summary>
    public void SetChangeOverall(int bonus)
    {
        _goOverallUp.Active = bonus > 0;
        _lbOverallUp.Text = $"{bonus}";
        _lbOverall.Node.Get<KivColorChanger>()!.SetColor(bonus > 0 ? 0 : 1);
        if (bonus == 0)
        {
            _extNumberLabelOverall.Enabled = false;
            _extNumberLabelOverall.value = _teamNameCard.overall;
            return;
        }
        Play("tacticCard_select2");
        _extNumberLabelOverall.SetNumber(_teamNameCard.overall);
        _extNumberLabelOverall.SetNewNumber(_teamNameCard.overall + bonus);
    }

    void Play(string clip) => Node.Get<ClipPlayer>()!.Play(clip);
    public void PlayAnimMatching() => Play("tacticCard_in");
    public void PlayAnimFadeOut(bool isAtOnce) => Play(isAtOnce ? "tacticCard_0" : "tacticCard_R");

    void OnClickSlot()
    {
        var arena = ArenaManager.Instance.ArenaMainLayerData;
        if (!_isClickable || arena is null || ArenaUtils.IsGameEnd(arena) || !ArenaUtils.IsEnableEnter(arena.arenaMatchData)) return;
        LayerChangeHelper.Create<ArenaAfterRosterLayerChangeHelper>().ChangeLayer(new() { ["TeamNameCard"] = _teamNameCard, ["spNo"] = _spNo });
    }

    void OnMatchingSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_SLIDE);
    [FromClip] void OnMatchingAnimEnd() => _callbackMatchingEnd?.Invoke();
}
