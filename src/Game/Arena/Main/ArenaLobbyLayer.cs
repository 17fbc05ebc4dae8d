namespace Game;

/// <summary>The arenas of these days, each on its poster.</summary>
public sealed class ArenaLobbyLayer : CommonLayer
{
    [Node] ArenaLobbyMatchSlot _goArenaLobbyMatchSlot = null!;
    [Node] Node goEmpty = null!, goNextArena = null!;
    [Node] KivRemainTimer timerNextArena = null!;
    readonly List<ArenaLobbyMatchSlot> _listArenaLobbyMatchSlots = [];

    public override void SetInfo(JsonNode data)
    {
        NuMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.ARENA_VISIT));
        Show(data);
    }

    void Show(JsonNode data)
    {
        ArenaManager.Instance.ArenaList = new(data);
        Rows.Fill(_listArenaLobbyMatchSlots, _goArenaLobbyMatchSlot, ArenaManager.Instance.ArenaList.arenaMainLayerDatas, (slot, arena) => slot.SetInfo(arena, AskAgain));
        goEmpty.Active = !_listArenaLobbyMatchSlots.Exists(s => s.Node.Active);
        ulong next = ArenaManager.Instance.ArenaList.arenaMainLayerDatas.Select(a => ArenaUtils.GetPeriodEndTimeToTimer(ARENA_PERIOD_TYPE.FINISH, a.arenaMatchData)).DefaultIfEmpty().Max();
        goNextArena.Active = !KivUtils.IsEndRemainTime(next);
        if (goEmpty.Active && goNextArena.Active) timerNextArena.SetInfo(next, AskAgain);
    }

    void AskAgain() => KivNetAPI.GetArenaLobby(this, Show).Forget(this);
}

/// <summary>An arena's poster; it follows the arena through its periods and goes with it.</summary>
public sealed class ArenaLobbyMatchSlot : Component
{
    [Node] Label _lbTitle = null!;
    [Node] TextureWidget _texLogo = null!;
    [Node] KivRemainTimer _listRemainTimerPeriod = null!;
    [Node] List<KivLabelChangerParser> _listLbChangerParsersStatus = [];
    [Node] KivLabelChangerParser _lbChangerParserPeriod = null!;
    [Node] KivSwitch _switchStatus = null!;
    [Node] KivSpriteChanger _sprChangerBG = null!;
    [Node] Node _goSelect = null!;
    ArenaMainLayerData arena = null!;
    Action ended = null!;

    public void SetInfo(ArenaMainLayerData arena, Action ended)
    {
        (this.arena, this.ended) = (arena, ended);
        _lbTitle.Text = arena.arenaMatchData.name;
        KivUtils.SetTexture(arena.arenaMatchData.imgPath, _texLogo);
        Show();
        FollowRound().Forget(this);
    }

    bool WaitsForRound => ArenaUtils.GetCurrentPeriodType(arena.arenaMatchData) == ARENA_PERIOD_TYPE.PLAY && arena.IsJoined() && !ArenaUtils.IsMatchedTime(arena);

    async Task FollowRound()
    {
        await Until(() => !WaitsForRound);
        Show();
    }

    void Show()
    {
        var period = ArenaUtils.GetCurrentPeriodType(arena.arenaMatchData);
        Node.Active = period != ARENA_PERIOD_TYPE.END && (period != ARENA_PERIOD_TYPE.FINISH || arena.IsJoined());
        if (!Node.Active) return;
        _lbChangerParserPeriod.SetLabel((int)period);
        _listRemainTimerPeriod.SetInfo(ArenaUtils.GetPeriodEndTimeToTimer(period, arena.arenaMatchData), true, GoOn);
        bool isOver = arena.IsJoined() && ArenaUtils.IsGameEnd(arena);
        int status = period == ARENA_PERIOD_TYPE.READY ? 1 : period == ARENA_PERIOD_TYPE.PLAY && !isOver ? 2 : 0;
        var look = new[] { "end", "ready", "start" }[status];
        _switchStatus.SetCase(look);
        _sprChangerBG.SetSprite(look);
        _listLbChangerParsersStatus[status].SetLabel(status == 0 ? !isOver ? 0 : ArenaUtils.IsClear(arena) ? 2 : 1 : !arena.IsJoined() ? 1 : WaitsForRound ? 2 : 0);
    }

    void GoOn()
    {
        Show();
        if (!Node.Active) ended();
    }

    void OnPress(bool isPressed) => _goSelect.Active = isPressed;

    void OnClickSlot() => LayerChangeHelper.Create<ArenaMainLayerChangeHelper>().ChangeLayer(new() { ["arenaId"] = arena.arenaMatchData.arenaId });
}
