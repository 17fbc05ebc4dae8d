namespace Game;

/// <summary>Hears of notices that arrive while the game runs, and how many are still to come.</summary>
public interface QmxPushCallback
{
    void onReceivedGCMPush(int pushID, int remainPushCallback);
    void onReceivedLocalPush(int pushID, int remainPushCallback);
}
