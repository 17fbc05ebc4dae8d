namespace Game;

/// <summary>Hears when a board opens and closes.</summary>
public interface IZUNDPromotionViewCallback
{
    void onZUNDPromotionViewResult(int result, int resultType);
}
