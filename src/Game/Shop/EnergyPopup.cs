namespace Game;

/// <summary>Refills energy or tickets.</summary>
public sealed class EnergyPopup : UIPopup
{
    public enum POPUP_TYPE { ENERGY, TICKET }
}
