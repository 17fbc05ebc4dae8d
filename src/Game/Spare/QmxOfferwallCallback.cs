namespace Game;

/// <summary>Hears what happens to the wall of offers.</summary>
public interface QmxOfferwallCallback
{
    void onOfferwallCallback(int result);
}
