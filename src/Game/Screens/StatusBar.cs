namespace Game;

/// <summary>The bar with the club's money and energy.</summary>
public sealed class StatusBar : SingletonBehaviour<StatusBar>
{
    public enum REFRESH_TYPE { ALL, AP }

    public void SetRefreshType(REFRESH_TYPE type) => LegacyLog.Log("status bar: follow " + type);
    public void refresh(REFRESH_TYPE type) => LegacyLog.Log("status bar: show " + type);
}
