namespace Game;

/// <summary>What goes on live: the ways to the tournament, the arena and the daily pick.</summary>
public sealed class LiveContentsPopup : UIPopup
{
    [Node] TournamentControllerMainLayer _tournamentControllerMainLayer = null!;
    [Node] ArenaControllerMainLayer _arenaControllerMainLayer = null!;
    [Node] DailypickControllerMainLayer dailypickControllerMainLayer = null!;

    public static void create(bool isAccumulate) => Open<LiveContentsPopup>("liveContentsPopup", isAccumulate).SetInfo();

    void SetInfo()
    {
        _tournamentControllerMainLayer.SetInfo();
        _arenaControllerMainLayer.SetInfo();
        dailypickControllerMainLayer.SetInfo();
        dailypickControllerMainLayer.Node.Active = DailypickControllerMainLayer.IsOpenDailyPick;
    }

    public void ShowSample(JsonNode data)
    {
        GameContext.Instance.setMainInfo(new(data));
        SetInfo();
    }
}

/// <summary>The way to the arena, once the club is strong enough.</summary>
public sealed class ArenaControllerMainLayer : Component
{
    [Node] KivButton _btnArena = null!;
    [Node] Label _lbStatus = null!;

    static bool IsOpenArena() => GameContext.Instance.GetRoster().highOverall >= GameConstant.arenaMinOverall;

    // As far as the player has seen his run.
    static bool IsOver => ArenaManager.Instance.ArenaMainLayerData is { } run && run.IsJoined() && ArenaUtils.GetCurrentPeriodType(run.arenaMatchData) != ARENA_PERIOD_TYPE.END && ArenaUtils.IsGameEnd(run);

    public void SetInfo()
    {
        _btnArena.SetEnable(IsOpenArena());
        if (IsOpenArena()) _lbStatus.Id = IsOver ? "Contest_ArenaRunOver" : "Contest_ArenaOpen";
        else _lbStatus.Fill(KivUtils.ConvertComma(GameConstant.arenaMinOverall));
    }

    void OnClickArenaButton()
    {
        if (!IsOpenArena()) return;
        Popup.Instance.HideAll();
        LayerChangeHelper.Create<ArenaLobbyLayerChangeHelper>().ChangeLayer(null);
    }
}
