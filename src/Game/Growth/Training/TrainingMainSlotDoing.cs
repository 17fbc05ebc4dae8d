namespace Game;

/// <summary>A player who trains, with the time that is left.</summary>
public sealed class TrainingMainSlotDoing : Component
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] KivSwitch m_switchBtnType = null!, m_switchIsComplete = null!;
    [Node] Label m_lbApNormal = null!, m_lbRemainTime = null!;
    [Node] ClipPlayer m_anims = null!;
    PlayerCardBig m_playerCard = null!;
    InstructInfo m_infoData = null!;
    InstructSlot? m_slotData;
    int prePrice = -1, shownMinutes;

    protected override void OnCreate() => m_refCard.OnCreate += card => m_playerCard = card.Get<PlayerCardBig>()!;

    public void SetInfo(InstructInfo info, InstructSlot slot)
    {
        (m_infoData, m_slotData, prePrice, shownMinutes) = (info, slot, -1, 0);
        if ((info.roster ?? GameContext.Instance.GetRoster()).GetPlayer(slot.playerId) is { } player) m_playerCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, false));
        if (slot.status == InstructInfo.INSTRUCT_SLOT_STATUS_INSTRUCTED || (long)slot.endDate <= GameData.Instance.ServerTime)
        {
            SetCompleteSlot();
            return;
        }
        m_switchBtnType.SetCase("ongoing");
        m_switchIsComplete.SetCase("false");
        m_anims.Play("ActiveTrainingFX_watch_slot");
        SetApplyTime();
    }

    protected override void OnUpdate()
    {
        if (m_slotData is not null) SetApplyTime();
    }

    void SetApplyTime()
    {
        int minutes = (int)Math.Ceiling(((long)m_slotData!.endDate - GameData.Instance.ServerTime) / 60_000.0);
        if (minutes > 60) ShowHours(minutes);
        else if (KivUtils.IsEndRemainTime(m_slotData.endDate, m_lbRemainTime))
        {
            SetCompleteSlot();
            return;
        }
        int price = m_infoData.getFinishPrice(m_slotData, (ulong)GameData.Instance.ServerTime);
        if (price == prePrice) return;
        prePrice = price;
        m_lbApNormal.Text = KivUtils.ConvertComma(price);
        if (price == 0) m_switchBtnType.SetCase("complete");
    }

    // Two hours that have just begun aren't one.
    void ShowHours(int minutes)
    {
        if (minutes == shownMinutes) return;
        shownMinutes = minutes;
        m_lbRemainTime.Node.Get<KivColorChanger>()!.SetColor(0);
        m_lbRemainTime.Text = minutes % 60 == 0 ? Texts.Of("Training_Hours", minutes / 60) : Texts.Of("Training_Left", minutes / 60, minutes % 60);
    }

    public void SetCompleteSlot()
    {
        m_slotData = null;
        m_switchBtnType.SetCase("complete");
        m_switchIsComplete.SetCase("true");
        m_anims.Play("CompleteTrainingFX_watch_slot");
    }
}
