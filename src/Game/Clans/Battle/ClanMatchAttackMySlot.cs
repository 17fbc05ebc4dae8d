namespace Game;

/// <summary>One of the user's own starters.</summary>
public sealed class ClanMatchAttackMySlot : Component
{
    [Node] KivSwitch m_switchState = null!;
    [Node] Node m_sprMarking = null!, m_sprMarking01 = null!;
    [Node] KivRefPrefab refPlayerCard = null!;
    ClanMatchAttackMyClan _clanMatchAttackMyClan = null!;
    CvCMatchAttackSpInfo m_info = new(null);

    public int Sp => m_info.sp;

    public void SetInfo(CvCMatchAttackSpInfo info, ClanMatchAttackMyClan owner)
    {
        (m_info, _clanMatchAttackMyClan) = (info, owner);
        ClanMatchAttackSide.ShowCard(refPlayerCard, info);
        m_switchState.SetCase(info.IsOut ? "after" : "before");
        ButtonTouch.Enable(Node, info.IsOpen);
    }

    public void SetMarking(bool isActive) => m_sprMarking.Active = m_sprMarking01.Active = isActive;

    void OnClickSpSlot() => _clanMatchAttackMyClan.Choose(m_info.sp);
}
