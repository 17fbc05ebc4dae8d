namespace Game;

/// <summary>Hears what an offer has brought.</summary>
public interface QmxOfferwallRewardCallback
{
    void onOfferwallRewardCallback(int error, string errorMessage, int result, string eventID, string assetCode, int assetAmount);
}
