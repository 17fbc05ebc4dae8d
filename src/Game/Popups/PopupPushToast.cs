namespace Game;

/// <summary>Tells on which day an agreement was changed, for two seconds.</summary>
public sealed class PopupPushToast : UIPopup
{
    const float Length = 2;                     // seconds

    [Node] Label m_lbText = null!;

    public static void create(string text, bool isAccumulate) => Open<PopupPushToast>("PopupPushToast", isAccumulate).SetInfo(text);

    public void SetInfo(string text) => m_lbText.Text = TextFormat.Fill(text, Clock.Now.Year, Clock.Now.Month, Clock.Now.Day);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetString(data, "text"));

    protected override async Task OnStartAsync()
    {
        await RealSeconds(Length);
        Hide();
    }
}
