namespace Game;

/// <summary>Celebrates the start of the energy time.</summary>
public sealed class EnergyTimeFxPopup : UIPopup
{
    JsonNode _data = null!;
    EnergyInfo.Callback? _callback;

    public static void create(JsonNode data, EnergyInfo.Callback? callback, bool isAccumulate)
    {
        var popup = Open<EnergyTimeFxPopup>("EnergyTimeFxPopup", isAccumulate);
        (popup._data, popup._callback) = (data, callback);
    }

    [FromClip] void OnFinishedFxFeverTime()
    {
        if (JsonUtils.GetNode(_data, "team") is { } team) GameContext.Instance.SetTeam(new(team));
        _callback?.Invoke(GameContext.Instance.GetTeam());
        Hide();
    }

    // it ends by itself
    public override void onBackBtnClick() { }
}
