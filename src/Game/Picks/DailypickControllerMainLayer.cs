namespace Game;

/// <summary>The way to the daily pick, with what waits there.</summary>
public sealed class DailypickControllerMainLayer : Component
{
    [Node] KivButton _btnDailyPick = null!;
    [Node] KivSwitch _switchDailyPickNoti = null!;
    [Node] KivLabelChangerParser _lbChangerTmStatus = null!;
    [Node] KivSpriteChanger _sprChangerDailyPicks = null!;

    static MainInfo? Info => GameContext.Instance.getMainInfo();

    public static bool IsOpenDailyPick => Info?.liveStatus is "OPEN" or "DISABLED";

    public void SetInfo()
    {
        _btnDailyPick.SetEnable(IsOpenDailyPick);
        _sprChangerDailyPicks.SetSprite(MainRightTopBannerSlot.IsPostSeason() ? "PS" : "W");
        _switchDailyPickNoti.SetCase(!IsOpenDailyPick ? null : Info!.isLiveAvailableReward ? "reward" : Info.isLivePickEvent ? "event" : null);
        var status = IsOpenDailyPick ? Info!.wtpStatus : null;
        int line = status switch
        {
            { IsResult: true } => 1,
            not null when Info!.prpStatus is { IsResult: true } => 1,
            { IsAvailable: true } => 0,
            not null when Info!.IsPicked => Info.prpStatus is { IsAvailable: true } ? 4 : 2,
            not null when KivUtils.IsTodayEvent(status.endDate) => 3,           // closed until the day is over
            _ => -1
        };
        _lbChangerTmStatus.Node.Active = line >= 0;
        if (line >= 0) _lbChangerTmStatus.SetLabel(line);
    }

    void OnClickDailyPick()
    {
        Popup.Instance.HideAll();
        KivNetAPI.GetDailyPickLobby(UILobby.Instance, UILobby.Instance.ProcessDailyPick);
    }
}
