namespace Game;

/// <summary>Hears whether an invitation was shared.</summary>
public interface IZUNDPromotionShareCallback
{
    void onZUNDPromotionShareResult(int result);
}
