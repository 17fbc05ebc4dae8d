namespace Game;

/// <summary>Gets the player's own invitation.</summary>
public interface IZUNDPromotionAppInvitationDataCallback
{
    void onZUNDPromotionAppInvitationDataResult(int result, string jsonData);
}
