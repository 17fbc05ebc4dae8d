/*
 * Fetches the stored line-ups on a click and opens their popup with Give as callback.
 */
namespace Game;

/// <summary>Opens the stored line-ups.</summary>
public sealed class RosterLayerMenuSaveLoadRoster : CommonRosterLayerMenu
{
    public override void OnClick() => KivNetAPI.GetRosterStorages(this, slots => RosterStoragePopup.create(RosterStorageSlotModel.getList(slots), Give));
}
