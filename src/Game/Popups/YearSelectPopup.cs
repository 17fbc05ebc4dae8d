namespace Game;

/// <summary>Asks from which seasons the players of a reward may come.</summary>
public sealed class YearSelectPopup : UIPopup
{
    const string IsWanted = "INVALID_PLAYER_YEAR_OPTION";

    [Node] YearRanges m_years = null!;
    YearSelectOption years = null!;
    Action<YearSelectOption>? confirm;

    /// <summary>Opens when a claim was refused because the server wants the years first; the caller then claims again.</summary>
    public static bool Answers(string errorCode, Action<YearSelectOption> claimAgain)
    {
        if (errorCode != IsWanted) return false;
        create(claimAgain, true);
        return true;
    }

    public static void create(Action<YearSelectOption> confirm, bool isAccumulate) => Open<YearSelectPopup>("yearSelectPopup", isAccumulate).SetInfo(confirm);

    public void ShowSample(JsonNode data) => SetInfo((Action<YearSelectOption>?)null);

    void SetInfo(Action<YearSelectOption>? confirm)
    {
        (this.confirm, years) = (confirm, new());
        if (!years.Validate()) years.SetAllSelect();
        m_years.SetInfo(years);
    }

    void OnClickConfirm()
    {
        Hide();
        confirm?.Invoke(years);
    }

    public override void onBackBtnClick() => OnClickConfirm();
}
