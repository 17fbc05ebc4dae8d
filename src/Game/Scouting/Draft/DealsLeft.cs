namespace Game;

/// <summary>Free deals that are left, else the tickets for one.</summary>
public sealed class DealsLeft : Component
{
    [Node] KivSwitch m_switchRemainCount = null!;
    [Node] Label m_lbRemainRefreshCount = null!, m_lbRemainRefreshItemCount = null!;

    public void SetInfo(int free, int tickets)
    {
        m_switchRemainCount.SetCase(free > 0 ? "Free" : "Item");
        m_lbRemainRefreshCount.Fill(free);
        m_lbRemainRefreshItemCount.Fill(tickets);
    }
}
