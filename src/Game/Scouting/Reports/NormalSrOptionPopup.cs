namespace Game;

/// <summary>Chooses the ticket for the next report.</summary>
public sealed class NormalSrOptionPopup : UIPopup
{
    [Node] KivRadio m_radioTicket = null!;
    [Node] List<Label> m_lbCnt = [];
    Action<int>? m_onOk;
    int m_ticket;

    public static void create(NormalScoutingReport report, NormalSrOption option, Action<int> onOk) => Open<NormalSrOptionPopup>("normalSrOptionPopup", false).SetInfo(report, option, onOk);

    public void ShowSample(JsonNode data) => SetInfo(new(data), new(), null);

    void SetInfo(NormalScoutingReport report, NormalSrOption option, Action<int>? onOk)
    {
        m_onOk = onOk;
        m_radioTicket.SetToggle($"{option.TicketFor(report)}");
        for (int i = 1; i < report.tickets.Length; i++)
        {
            m_lbCnt[i - 1].Text = $"× {report.tickets[i]}";
            if (report.tickets[i] == 0) m_radioTicket.toggleButtons[i - 1].SetDisabled(true);       // the others keep their looks
        }
    }

    void OnPressTicket() => m_ticket = int.Parse(m_radioTicket.PressedButtonKey);

    void OnClickOk()
    {
        Hide();
        // While none is pressed, the best ticket stays chosen, whichever that will be.
        if (m_ticket > 0) m_onOk?.Invoke(m_ticket);
    }
}
