namespace Game;

/// <summary>The bar above every lobby screen: the club, its money, energy and tickets, and the way to the main screen.</summary>
public sealed partial class StatusBar : SingletonBehaviour<StatusBar>
{
    public enum REFRESH_TYPE { ALL, AP }

    sealed class Kept
    {
        public PeriodItems? periodItems;
    }

    /// <summary>None before they are first asked for.</summary>
    public static PeriodItems? GetPeriodItems
    {
        get => Stage.Current.One<Kept>().periodItems;
        set => Stage.Current.One<Kept>().periodItems = value;
    }

    public void SetRefreshType(REFRESH_TYPE type) => LegacyLog.Log("status bar: follow " + type);
    public void refresh(REFRESH_TYPE type) => LegacyLog.Log("status bar: show " + type);
    public void setEnabled(bool enabled) => LegacyLog.Log($"status bar: enabled {enabled}");
    public void onMsg(Msg msg)
    {
        if (msg is BtnClickMsg { btnId: "mbMainBtn" }) GoToMain();
    }

    /// <summary>0 puts it in view, 1 out of it.</summary>
    public void ResetPosition(int direction) => LegacyLog.Log($"status bar: at rest {direction}");
    public void slideUp() => LegacyLog.Log("status bar: slide away");
    public void slideDown() => LegacyLog.Log("status bar: slide into view");
    public void ClickOverall() => LegacyLog.Log("status bar: highest overall");
    public void OnLogoClick(bool clicked) => GoToMain();
    public void GoToMain() => Stage.Log("status bar: to the main screen");
    public void StartMainInfo() => Stage.Log("status bar: to the main screen");
    public void CreateEnergyPopup(EnergyPopup.POPUP_TYPE popupType, JsonNode? data, bool bForceRechargeTab) =>
        Stage.Log($"status bar: refill {popupType} {bForceRechargeTab} {data?.ToJsonString()}");
}
