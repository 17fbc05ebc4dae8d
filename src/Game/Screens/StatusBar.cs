namespace Game;

/// <summary>The bar with the club's money and energy.</summary>
public sealed class StatusBar : SingletonBehaviour<StatusBar>
{
    public enum REFRESH_TYPE { ALL, AP }

    /// <summary>None before they are first asked for.</summary>
    public static PeriodItems? GetPeriodItems => null;

    public void SetRefreshType(REFRESH_TYPE type) => LegacyLog.Log("status bar: follow " + type);
    public void refresh(REFRESH_TYPE type) => LegacyLog.Log("status bar: show " + type);
    public void setEnabled(bool enabled) => Stage.Log($"status bar: enabled {enabled}");
    public void onMsg(Msg msg)
    {
        if (msg is BtnClickMsg { btnId: "mbMainBtn" }) GoToMain();
    }

    /// <summary>0 puts it in view, 1 out of it.</summary>
    public void ResetPosition(int direction) => LegacyLog.Log($"status bar: at rest {direction}");
    public void slideUp() => LegacyLog.Log("status bar: slide away");
    public void ClickOverall() => LegacyLog.Log("status bar: highest overall");

    public void GoToMain() => Stage.Log("status bar: to the main screen");
    public void CreateEnergyPopup(EnergyPopup.POPUP_TYPE popupType, JsonNode? data, bool bForceRechargeTab) =>
        Stage.Log($"status bar: refill {popupType} {bForceRechargeTab} {data?.ToJsonString()}");
}
