namespace Game;

/// <summary>Hears what a board would show.</summary>
public interface IZUNDPromotionInfoCallback
{
    void onZUNDPromotionInfoResult(int result, string jsonData);
}
