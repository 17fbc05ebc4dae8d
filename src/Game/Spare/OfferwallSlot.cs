namespace Game;

/// <summary>The place in a shop that would open the wall of offers. It only marks itself.</summary>
public sealed class OfferwallSlot : Component
{
    public Node m_goSelect = null!;

    public void OnSelectSlot() => m_goSelect.Active = true;
    public void OffSelect() => m_goSelect.Active = false;

    public void onClick()
    {
        Offerwall.Instance?.showOfferwall();
        OffSelect();
    }
}
