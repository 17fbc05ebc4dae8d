namespace Game;

/// <summary>Opens the club's equipment; once by itself when the screen was opened for that. It warns while nobody wears any.</summary>
public sealed class RosterLayerMenuEquip : CommonRosterLayerMenu
{
    [Node] Node _goNotify = null!;
    bool hasOpened;

    public override void SetInfo(DataContext dataContext, Callback? callback)
    {
        base.SetInfo(dataContext, callback);
        _goNotify.Active = Roster.itemBufStats.Equals(new Stats());
        if (hasOpened || dataContext["isEquipPopup"] is not true) return;
        hasOpened = true;
        Ask();
    }

    public override void OnClick() => Ask();

    void Ask() => KivNetAPI.GetRosterInventory(this, inventory => EquipItemPopupVer2.create(new(inventory), OnEquipped, false, false));

    void OnEquipped(TeamRoster roster)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.EQUIPMENT_MODIFY));
        Give(roster);
    }
}
