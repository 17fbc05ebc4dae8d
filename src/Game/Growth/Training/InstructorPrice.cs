namespace Game;

/// <summary>What it costs to upgrade a card.</summary>
public sealed class InstructorPrice(JsonNode? data)
{
    public readonly string ticketImgPath = JsonUtils.GetString(data, "ticketImgPath");
    public readonly int ticketCnt = JsonUtils.GetInt(data, "ticketCnt"), cash = JsonUtils.GetInt(data, "cash"), tryTicketCnt = JsonUtils.GetInt(data, "tryTicketCnt");
    public readonly string tryTicketImgPath = JsonUtils.GetString(data, "tryTicketImgPath");
    public readonly int franchiseTicketCnt = JsonUtils.GetInt(data, "aceTicketCnt");
    public readonly string franchiseTicketImgPath = JsonUtils.GetString(data, "aceTicketImgPath");
}
