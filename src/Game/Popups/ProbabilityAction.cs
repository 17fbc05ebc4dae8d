namespace Game;

/// <summary>A button to the published odds; without their address it isn't there.</summary>
public sealed class ProbabilityAction : Component
{
    /// <summary>Seconds until another press counts.</summary>
    public float _fDelayTimeOpenUrl = 1.5f;
    bool _isDelayOpenUrl;

    protected override void OnCreate() => Node.Active = GameConstant.korCommonProbUrl.StartsWith("http", StringComparison.Ordinal);

    async Task OnClickProb()
    {
        if (_isDelayOpenUrl) return;
        ActiveUser.Instance.showReturnPolicyTermsUI(KivUtils.GetLanguage() == "KO" ? GameConstant.korCommonProbUrl : GetSplitEnUrl(GameConstant.korCommonProbUrl));
        _isDelayOpenUrl = true;
        Indicator.Instance.show();
        try
        {
            await Seconds(_fDelayTimeOpenUrl);
        }
        finally
        {
            Indicator.Instance.hide();
            _isDelayOpenUrl = false;
        }
    }

    /// <summary>All but the Korean page are in English: odds.html becomes odds_en.html.</summary>
    public static string GetSplitEnUrl(string url)
    {
        var end = Path.GetExtension(url);
        return $"{url[..^end.Length]}_en{end}";
    }
}
