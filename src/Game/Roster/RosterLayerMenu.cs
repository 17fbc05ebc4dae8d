/*
 * Hands the same data and callback to the listed menus, so they work on one shared context.
 */
namespace Game;

/// <summary>The menus of a roster screen.</summary>
public sealed class RosterLayerMenu : Component
{
    [Node] List<CommonRosterLayerMenu> _listMenu = [];

    public void SetInfo(DataContext dataContext, CommonRosterLayerMenu.Callback callback)
    {
        foreach (var menu in _listMenu) menu.SetInfo(dataContext, callback);
    }
}
