namespace Game;

/// <summary>A club: its name and badge, its money, and its energy and tickets.</summary>
public sealed class Team
{
    public int teamId;
    public string? teamName;
    /// <summary>The two counters stay the same objects, so that whoever holds one sees each change.</summary>
    public readonly Refillable energy = new(), ticket = new();
    public int grade, highGrade;
    public string? teamCode, badgeCode;
    public int ap, cash, overall, highOverall;
    public string? purchaseYN;

    public Team() { }

    public Team(JsonNode? data) => SetData(data);

    public void SetData(JsonNode? data)
    {
        int Int(string key) => JsonUtils.GetInt(data, key);
        ulong Time(string key) => JsonUtils.GetULong(data, key);
        string Text(string key) => JsonUtils.GetString(data, key);

        (teamId, teamName, teamCode, badgeCode) = (Int("teamId"), Text("teamName"), Text("teamCode"), Text("badgeCode"));
        (energy.currCnt, energy.maxCnt, energy.period) = (Int("energy"), Int("maxEnergy"), Int("energyRefillPeriod"));
        (energy.time, energy.extendTime, energy.extendMaxCnt) = (Time("energyRefillTime"), Time("energyExtendTime"), GameConstant.extendMaxEnergy);
        (ticket.currCnt, ticket.maxCnt, ticket.period) = (Int("ticketCnt"), Int("maxTicketCnt"), Int("ticketCntRefillPeriod"));
        (ticket.time, ticket.extendTime, ticket.extendMaxCnt) = (Time("ticketCntRefillTime"), 0, 0);
        (grade, highGrade, overall, highOverall) = (Int("grade"), Int("highGrade"), Int("overall"), Int("highOverall"));
        (ap, cash, purchaseYN) = (Int("ap"), Int("cash"), Text("purchaseYN"));
    }

    public bool IsPurchase() => purchaseYN == "Y";

    /// <summary>Takes tickets and starts their refill clock if it stands still.</summary>
    public void useTicket(int useTicketCnt)
    {
        ticket.currCnt = Math.Max(0, ticket.currCnt - useTicketCnt);
        if (ticket.currCnt < ticket.maxCnt && ticket.time == 0) ticket.time = (ulong)GameData.Instance.ServerTime;
    }

    public override string ToString() =>
        $"[Team] :  / teamId : [{teamId}] / teamName : [{teamName}] / grade : [{grade}] / highGrade : [{highGrade}] / teamCode : [{teamCode}]"
        + $" / badgeCode : [{badgeCode}] / ap : [{ap}] / cash : [{cash}] / overall : [{overall}] / highOverall : [{highOverall}] / purchaseYN : [{purchaseYN}]"
        + $" / [energy] : {energy} / [ticket] : {ticket}";
}
