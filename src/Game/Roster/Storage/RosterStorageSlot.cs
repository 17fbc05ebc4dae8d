namespace Game;

/// <summary>A locker with its line-up's deck and a note.</summary>
public sealed class RosterStorageSlot : Component
{
    const string Extend = RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_EXTENDABLE;

    [Node] KivSwitch m_switchType = null!, m_switchSlotType = null!;
    /// <summary>Of the locker without a note, then with one.</summary>
    [Node] List<KivSpriteChanger> m_listSprChangerRank = [];
    [Node] List<KivLabelChangerParser> m_listLbChangerDeckName = [];
    [Node] Label m_lbMemo = null!, _lbNo = null!, _lbExtendCash = null!;
    [Node] Node m_objSelect = null!, m_goBgNormal = null!, m_goBgDual = null!, _over = null!;
    RosterStorageSlotModel m_rosterSlot = null!;

    public RosterStoragePopup RosterStoragePopup = null!;

    public void SetInfo(RosterStorageSlotModel model)
    {
        m_rosterSlot = model;
        _lbNo.Text = model.no.ToString();
        m_switchSlotType.SetCase(model.status == Extend ? "extend" : "deck");
        if (model.status == Extend)
        {
            _lbExtendCash.Text = KivUtils.ConvertComma(model.extendCash);
            return;
        }
        int variant = model.name == "" ? 0 : 1;
        m_switchType.SetCase(variant == 0 ? "normal" : "memo");
        m_lbMemo.HasMarks = false;
        m_lbMemo.Text = model.name;
        _over.Active = model.isOver;
        var deck = model.status == RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_OK ? model.deck : new();
        if (deck.exist()) DeckManager.Instance.SetDeckInfo(deck);
        (m_goBgNormal.Active, m_goBgDual.Active) = (!deck.isDual(), deck.isDual());
        m_listSprChangerRank[variant].SetSprite(deck.exist() ? deck.getTeamDeckGrade() : null);
        var name = m_listLbChangerDeckName[variant];
        if (deck.exist()) name.SetLabel(deck.name);
        else if (model.status == RosterStorageSlotModel.ROSTER_STORAGE_SLOT_STATUS_OK) name.SetLabel(1, model.no.ToString());
        else name.SetLabel(0);
    }

    public void ActiveSelect(bool isActive) => m_objSelect.Active = isActive && m_rosterSlot.status != Extend;

    void OnClickSlot()
    {
        RosterStoragePopup.OnSelectSlot(m_rosterSlot.no);
        if (m_rosterSlot.status == Extend) RosterStoragePopup.AskToExtend(m_rosterSlot.extendCash);
    }
}
