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
        _lbChangerTmStatus.Node.Active = status is { IsAvailable: true } or { IsResult: true };
        if (_lbChangerTmStatus.Node.Active) _lbChangerTmStatus.SetLabel(status!.IsResult ? 1 : 0);
    }

    void OnClickDailyPick()
    {
        Popup.Instance.HideAll();
        KivNetAPI.GetDailyPickLobby(UILobby.Instance, UILobby.Instance.ProcessDailyPick);
    }
}
