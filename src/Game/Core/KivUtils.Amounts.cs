namespace Game;

// Amounts on labels.
public sealed partial class KivUtils
{
    const string ApReward = "EVT_AP", CashReward = "EVT_CASH";

    /// <summary>
    /// Writes the text, or the number when there is none, where 0 leaves the labels as they are. With a format it goes into "{0}":
    /// that of the call, of the label's place in the list, or the label's own text.
    /// </summary>
    public static void SetTextUILabelList(List<Label> list, string? msg, int msgInt = 0, bool isStringFormat = false, string? defaultMsg = null, List<string>? listDefaultText = null)
    {
        var value = msg ?? (msgInt == 0 ? null : msgInt.ToString());
        foreach (var (index, label) in list.Index())
        {
            var format = isStringFormat ? defaultMsg ?? listDefaultText?.ElementAtOrDefault(index) ?? label.Text : "{0}";
            if (!format.Contains("{0}")) label.Text = format;
            else if (value is null) return;
            else label.Text = isStringFormat ? TextFormat.Fill(format, value) : value;
        }
    }

    /// <summary>Only more than one is worth a number.</summary>
    public static void SetCntItem(Label label, int cnt, string format)
    {
        label.Node.Active = cnt > 1;
        if (cnt > 1) label.Text = TextFormat.Fill(format, cnt);
    }

    /// <summary>Money stands below the picture; an item's number above it, if there is more than one.</summary>
    public static void SetSwitchRewardQuantity(KivSwitch kivSwitch, string imgPath, int amount, string? bottom = null, string? top = null) =>
        kivSwitch.SetCase(IsMoney(imgPath) ? bottom ?? "bottom" : amount > 1 ? top ?? "top" : null);

    public static void SetLabelRewardQuantity(List<Label> list, int amount, string imgPath, string? defaultFormat = null) =>
        SetLabelRewardQuantity(list, amount, !IsMoney(imgPath), defaultFormat);

    public static void SetLabelRewardQuantity(List<Label> list, int amount, bool isItem, string? defaultFormat = null)
    {
        if (isItem) SetTextUILabelList(list, null, amount, true, defaultFormat);
        else SetTextUILabelList(list, ConvertComma(amount));
    }

    /// <summary>By the path of its picture, or by its code.</summary>
    public static bool IsMoney(string item) => item.Contains(CashReward) || item.Contains(ApReward);

    /// <summary>Counts up or down to a number, in so many seconds altogether.</summary>
    public static void StartLabelNumberAnimation(Label label, int start, int end, float duration) =>
        Instance.Begin(() => Instance.Count(label, start, end, duration));

    async Task Count(Label label, int start, int end, float duration)
    {
        double begin = Stage.Current.Time;
        for (int now = start; ; now = start + (int)((end - start) * Math.Clamp((Stage.Current.Time - begin) / duration, 0, 1)))
        {
            if (label == null) return;
            label.Text = now.ToString();
            if (now == end) return;
            await NextFrame();
        }
    }
}
