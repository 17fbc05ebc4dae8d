namespace Game;

/// <summary>Asks the server where the game can be rated, and leads there.</summary>
public sealed class ReviewConfirm_Union : Component
{
    public void RequestReview() => KivNetAPI.RequestReview(this, processReview);

    public void processReview(JsonNode data)
    {
        KivUtils.openURL(JsonUtils.GetString(data, "reviewUrl").Trim());
        Popup.Instance.Hide();
    }
}
