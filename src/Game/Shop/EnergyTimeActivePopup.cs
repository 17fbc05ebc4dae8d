namespace Game;

/// <summary>Asks before the energy time starts.</summary>
public sealed class EnergyTimeActivePopup : UIPopup
{
    const string EnergyTimeItem = "ENERGY_FEVER";

    EnergyInfo.Callback? _callback;

    public static void create(EnergyInfo.Callback? callback, bool isAccumulate) => Open<EnergyTimeActivePopup>("EnergyTimeActivePopup", isAccumulate)._callback = callback;

    public void OnClickConfirm() => KivNetAPI.ActivePeriodItem(this, EnergyTimeItem, true, ProcessEnergyTime, ProcessErrorEnergyTime);

    void ProcessEnergyTime(JsonNode data)
    {
        StatusBar.GetPeriodItems = new(data);
        if (StatusBar.Instance != null) StatusBar.Instance.refresh(StatusBar.REFRESH_TYPE.ALL);
        EnergyTimeFxPopup.create(data, _callback, true);
        Popup.Instance.HideSecondTopMost();
    }

    bool ProcessErrorEnergyTime(string errorCode, JsonNode? errorParams)
    {
        switch (errorCode)
        {
            case "CANNOT_USE_ENERGY_FEVER": KivUtils.CreateCommonOkPopup(LOCALIZINGID.E_CANNOT_USE_ENERGY_FEVER, GiveUp); return true;
            case "NOT_EXIST_TEAM_PERIOD_ITEM": CommonOKPopup.create(Texts.Of("Energy_NoExtension"), GiveUp, true); return true;
            default: return false;
        }
    }

    void GiveUp()
    {
        _callback?.Invoke(null);
        Popup.Instance.Hide();
    }
}
