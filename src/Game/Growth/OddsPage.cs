namespace Game;

/// <summary>The publisher's page with the odds of a draw. There isn't one for each.</summary>
static class OddsPage
{
    /// <summary>Shows the button only where there is a page behind it.</summary>
    public static void Offer(Node button, PROB_URL_TYPE type) => button.Active = AddressOf(type) is not null;

    public static void Show(PROB_URL_TYPE type)
    {
        if (AddressOf(type) is { } address) ActiveUser.Instance.showReturnPolicyTermsUI(address);
    }

    static string? AddressOf(PROB_URL_TYPE type) => KivUtils.GetProbUrl(type) is var address && address.Contains("://") ? address : null;
}
