namespace Game;

/// <summary>Resets a player's training with an item or for AP.</summary>
public sealed class PopupTrainingResetConfirmUseItem : PayOrItemPopup
{
    [Node] KivSwitch m_switchIsSpcReset = null!;

    public static void create(InstructInfo info, bool isSpcReset, InstructItem item, Action<bool> reset, bool isAccumulate)
    {
        var popup = Open<PopupTrainingResetConfirmUseItem>("popup_trainingResetConfirm_useItem", isAccumulate);
        popup.m_switchIsSpcReset.SetCase(isSpcReset ? "special" : "normal");
        if (info.isEvent) popup.CloseAtMidnight();
        int price = info.calcEventAP(isSpcReset ? info.specialResetAp : info.resetAp, info.trainingSaleRatio, info.isEvent);
        popup.SetInfo(price, item.count, item.imgPath, () => reset(false), () => reset(true));
    }

    public override void ShowSample(JsonNode data)
    {
        base.ShowSample(data);
        m_switchIsSpcReset.SetCase("normal");
    }
}
