namespace Game;

/// <summary>Chooses the ticket for the next report.</summary>
public sealed class NormalSrOptionPopup : UIPopup
{
    [Node] KivRadio m_radioTicket = null!;
    [Node] List<Label> m_lbCnt = [];
    Action<int>? m_onOk;
    string shown = "";

    public static void create(NormalScoutingReport report, NormalSrOption option, Action<int> onOk) => Open<NormalSrOptionPopup>("normalSrOptionPopup", false).SetInfo(report, option, onOk);

    public void ShowSample(JsonNode data) => SetInfo(new(data), new(), null);

    void SetInfo(NormalScoutingReport report, NormalSrOption option, Action<int>? onOk)
    {
        m_onOk = onOk;
        m_radioTicket.SetToggle(shown = $"{option.TicketFor(report)}");
        for (int i = 1; i < report.tickets.Length; i++)
        {
            m_lbCnt[i - 1].Text = $"x {report.tickets[i]}";
            if (report.tickets[i] == 0) m_radioTicket.toggleButtons[i - 1].SetDisabled(true);       // the others keep their looks
        }
    }

    void OnClickOk()
    {
        Hide();
        // Left as it is, the best ticket stays chosen, whichever that will be.
        if (m_radioTicket.PressedButtonKey != shown && int.TryParse(m_radioTicket.PressedButtonKey, out int ticket)) m_onOk?.Invoke(ticket);
    }
}
