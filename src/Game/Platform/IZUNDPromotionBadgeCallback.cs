namespace Game;

/// <summary>Hears what is new on the boards.</summary>
public interface IZUNDPromotionBadgeCallback
{
    void onZUNDPromotionBadgeResult(int result, string jsonData);
}
