namespace Game;

/// <summary>Gets the banners.</summary>
public interface IZUNDPromotionBannerCallback
{
    void onZUNDPromotionBannerResult(int result, string jsonData);
}
