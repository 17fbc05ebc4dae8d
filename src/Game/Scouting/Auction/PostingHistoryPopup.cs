namespace Game;

/// <summary>What the last auctions brought.</summary>
public sealed class PostingHistoryPopup : UIPopup
{
    [Node] Node m_goRow = null!, m_goEmpty = null!, m_goLine = null!;

    public static void create(JsonNode data) => Open<PostingHistoryPopup>("postingHistoryPopup", false).SetInfo(data);

    public void SetInfo(JsonNode data)
    {
        var days = JsonUtils.GetList(data, d => JsonUtils.GetList(d, "slots", s => s));
        m_goEmpty.Active = days.Count == 0;
        foreach (var day in days)
        {
            foreach (var lot in day) Rows.Add<PostingHistoryRow>(m_goRow).SetInfo(lot);
            Rows.Add(m_goLine);
        }
    }
}
