namespace Game;

/// <summary>A banner for the winner of each season.</summary>
public sealed class TotalRankingChampLayer : CommonLayer
{
    [Node] TotalRankingChampSlot _goChampSlot = null!;
    [Node] Node m_emptyLabelObject = null!;
    [Node] ScrollView _scrollView = null!;
    readonly List<TotalRankingChampSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var teams = JsonUtils.GetList(data, "teams", t => new TotalRankBoardteam(t));
        m_emptyLabelObject.Active = teams.Count == 0;
        Rows.Fill(slots, _goChampSlot, teams, (slot, team) => slot.SetInfo(team));
        KeepPlace(_scrollView);
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // a season may have ended
    }
}
