using System.Globalization;

namespace Game;

/// <summary>A number pad for a count from 0 to a maximum.</summary>
public sealed class CommonCalculatorPopup : NumberPadPopup
{
    public delegate void CalculatorSuccessCallback(int count);

    const string MaxKey = "max", BackKey = "back";

    [Node] Label labelCount = null!;
    int currentCount, maxCurrentCount;
    string countString = "0";
    bool isTouched;
    CalculatorSuccessCallback? successCallback;

    public static void create(int currentCount, int maxCurrentCount, CalculatorSuccessCallback? successCallback, PopupCloseCallback? popupCloseCallback) =>
        Open<CommonCalculatorPopup>("commonCalculatorPopup", isAccumulate: true).SetInfo(currentCount, maxCurrentCount, successCallback, popupCloseCallback);

    public void SetInfo(int currentCount, int maxCurrentCount, CalculatorSuccessCallback? successCallback, PopupCloseCallback? closeCallback)
    {
        (this.currentCount, this.maxCurrentCount, this.successCallback, popupCloseCallback) = (currentCount, maxCurrentCount, successCallback, closeCallback);
        isTouched = false;
        Show(currentCount.ToString());
    }

    void Show(string count) => labelCount.Text = countString = count;

    protected override void Enter(string key)
    {
        Show(After(key));
        isTouched = true;
    }

    string After(string key)
    {
        if (key.Equals(MaxKey, StringComparison.OrdinalIgnoreCase)) return maxCurrentCount.ToString();
        if (key.Equals(BackKey, StringComparison.OrdinalIgnoreCase)) return countString.Length > 1 ? countString[..^1] : countString == "" ? "" : "0";
        if (key is not [>= '0' and <= '9' and var digit]) return countString;
        int typed = digit - '0';
        long next = (!isTouched || Count == maxCurrentCount ? 0 : Count * 10L) + typed;          // the first digit, and one at the maximum, begins a new number
        return Math.Min(next, maxCurrentCount).ToString();
    }

    int Count => int.TryParse(countString, CultureInfo.InvariantCulture, out int count) ? count : 0;

    public void OnClickConfirm()
    {
        successCallback?.Invoke(Count);
        Hide();
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "count"), JsonUtils.GetInt(data, "max"), null, null);
}
