namespace Game;

/// <summary>Which ticket the next report costs.</summary>
public sealed class NormalSrOption : YearSelectOption
{
    const string Key = "nsrOptTicketNo";

    /// <summary>0 takes the best one that is left.</summary>
    public int ticketNo = KivUserDefault.Instance.GetIntForKey(Key);

    public override void save() => KivUserDefault.Instance.SetIntForKey(Key, ticketNo);

    /// <summary>The ticket that will be used, none without any. A chosen kind that has run out is forgotten.</summary>
    public int TicketFor(NormalScoutingReport report)
    {
        if (ticketNo > 0 && report.tickets[ticketNo] == 0)
        {
            ticketNo = 0;
            save();
        }
        return ticketNo > 0 ? ticketNo : Array.FindLastIndex(report.tickets, t => t > 0) is var best and > 0 ? best : 0;
    }
}
