namespace Game;

/// <summary>The last step of an attack: one item of each kind may help.</summary>
public sealed class ClanMatchUpItemPopup : UIPopup
{
    const int WithText = 3;                     // items whose effect is told

    [Node] List<ClanMatchUpItemSlot> m_listEquipSlot = [], m_listBoostSlot = [];
    [Node] KivLabelChangerParser m_lbChangerEquip = null!, m_lbChangerBoost = null!;
    [Node] ClipPlayer m_animEquipFx = null!, m_animBoostFx = null!;
    int m_otherTeamId, m_otherSp, m_mySp, m_equipNo, m_boosterNo;

    /// <summary>What was chosen before a look at the shop. A new attack begins without, as all of it is used up.</summary>
    sealed record Kept(int EquipNo, int BoosterNo);

    public static void create(CvCMatchAttackInfo info, int otherSp, int mySp) => Open<ClanMatchUpItemPopup>("clanMatchUpItemPopup", isAccumulate: false).SetInfo(info, otherSp, mySp);

    public void SetInfo(CvCMatchAttackInfo info, int otherSp, int mySp)
    {
        (m_otherTeamId, m_otherSp, m_mySp) = (info.otherMatchTeam.teamId, otherSp, mySp);
        foreach (var (slot, item) in m_listEquipSlot.Zip(info.equipItems)) slot.SetInfo(item, no => ShowChoice(m_equipNo == no ? 0 : no, m_boosterNo));
        foreach (var (slot, item) in m_listBoostSlot.Zip(info.boosterItems)) slot.SetInfo(item, no => ShowChoice(m_equipNo, m_boosterNo == no ? 0 : no));
        var kept = StackContext2.Instance.FindParam(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER, typeof(Kept)) as Kept;
        ShowChoice(kept?.EquipNo ?? 0, kept?.BoosterNo ?? 0);
        StackContext2.Instance.DelParam(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER, typeof(Kept));
    }

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data)
    {
        SetInfo(new(data), 1, 1);
        ShowChoice(1, 0);
    }

    // A second tap takes the choice back.
    void ShowChoice(int equipNo, int boosterNo)
    {
        if (equipNo != m_equipNo) ShowEffect(m_animEquipFx, equipNo, "clan_item_buff_01");
        if (boosterNo != m_boosterNo) ShowEffect(m_animBoostFx, boosterNo, boosterNo <= WithText ? $"clan_item_buff_0{boosterNo + 1}" : "");
        (m_equipNo, m_boosterNo) = (equipNo, boosterNo);
        foreach (var slot in m_listEquipSlot) slot.SetSelected(equipNo > 0 && slot.No == equipNo);
        foreach (var slot in m_listBoostSlot) slot.SetSelected(boosterNo > 0 && slot.No == boosterNo);
        m_lbChangerEquip.SetLabel(equipNo <= WithText ? equipNo : 0);
        m_lbChangerBoost.SetLabel(boosterNo <= WithText ? boosterNo : 0);
    }

    static void ShowEffect(ClipPlayer effect, int itemNo, string animation)
    {
        effect.Node.Active = itemNo > 0;
        if (itemNo > 0 && animation != "") effect.Play(animation);
    }

    void OnClickStart()
    {
        var screen = UILobby.Instance.GetCurrentLayer();
        KivNetAPI.MatchCvC(null, m_otherTeamId, m_otherSp, m_mySp, m_equipNo, m_boosterNo, UILobby.Instance.processCvCMatch, (code, values) =>
        {
            // Somebody of the clan was quicker, the battle is over, or an attack has begun whose answer was lost.
            if (code is "INVALID_CVC_STATUS" or "INVALID_CVC_PLAY_TIME" or "NOT_EXIST_CVC_MATCH_TEAM" or "ALREADY_PLAYING_CVC" && screen != null) screen.OnRefused();
            return UILobby.Instance.ProcessClanError(code, values);
        });
    }

    void OnClickClanShop() => UILobby.Instance.GetCurrentLayer()!.Leave(() => DataParameter.PushParam("FromCvcMatch", true, () =>
    {
        StackContext2.Instance.PushParam(LAYER_TYPE.CLAN_MATCH_ATTACK_LAYER, new Kept(m_equipNo, m_boosterNo));
        if (KivUtils.IsClanVersionChange()) LayerChangeHelper.Create<NewClanShopLayerChangeHelper>().ChangeLayer(null);
        else LayerChangeHelper.Create<ClanShopLayerChangeHelper>().ChangeLayer(null);
    }));
}
