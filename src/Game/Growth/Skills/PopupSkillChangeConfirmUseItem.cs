namespace Game;

/// <summary>The ways to pay for a new skill: cash, tickets, and the ticket for a skill of one's choice.</summary>
public sealed class PopupSkillChangeConfirmUseItem : UIPopup
{
    const int SlotWidth = 210, Margin = 100, WithoutLimit = 392;

    [Node] KivSwitch _switchPlayerType = null!;
    [Node] Label _lbLimitLvFranchise = null!, lbHow = null!;
    [Node] PopupSkillChangeConfirmUseItemSlot itemSlot = null!;
    [Node] Node itemSlotRoot = null!, frame = null!;
    PlayerSkillController m_target = null!;
    SkillPrice m_pPrice = null!;

    public PlayerSkillController SkillController => m_target;

    public static void create(string name, SkillPrice price, PlayerSkillController target, bool isAccumulate)
    {
        var popup = Open<PopupSkillChangeConfirmUseItem>(name, isAccumulate);
        popup.m_target = target;
        popup.SetInfo(price);
        SkillChangeConfirmPaid.ShowTeamLimit(target, popup._switchPlayerType, popup._lbLimitLvFranchise);
    }

    public void ShowSample(JsonNode data)
    {
        SetInfo(new SkillPrice(data));
        _switchPlayerType.SetCase(null);
    }

    void SetInfo(SkillPrice price)
    {
        m_pPrice = price;
        var sale = m_target == null ? null : m_target.Sale;
        if (sale is not null) CloseAtMidnight();
        NewSlot().ShowPrice(price, sale);
        foreach (var item in price.items) NewSlot().ShowTicket(item);
        if (price.ownSelectTicket) NewSlot().ShowWish(); else lbHow.Id = "Skill_PayText";
        itemSlot.Node.Active = false;
        int slots = 1 + price.items.Count + (price.ownSelectTicket ? 1 : 0);
        frame.SetSize(Margin + slots * SlotWidth, m_target != null && m_target.IsSelectTeamSkill() ? frame.Height : WithoutLimit);
    }

    PopupSkillChangeConfirmUseItemSlot NewSlot()
    {
        var slot = Rows.Add<PopupSkillChangeConfirmUseItemSlot>(itemSlot.Node, itemSlotRoot);
        slot.parentPopup = this;
        return slot;
    }

    public void OnPay() => SkillChangeConfirmPaid.create("skillChangeConfirm_paid", m_target, m_pPrice, () => m_target.onSkillChangeConfirm(0), null, true, true);
    public void OnTicket(SkillPriceItem ticket) => m_target.onSkillChangeConfirm(ticket.no);
    public void OnWish() => m_target.showSelectSkillPopup();

    public override void onCloseClick()
    {
        if (m_target != null) m_target.checkSelectSkillItem(); else Hide();
    }

    public override void onBackBtnClick() => onCloseClick();
}
