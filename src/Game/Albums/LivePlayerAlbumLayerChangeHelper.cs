namespace Game;

/// <summary>Opens the live album: at a club whose badge can be taken, else where the player looked last.</summary>
public sealed class LivePlayerAlbumLayerChangeHelper : LayerChangeHelper
{
    const string StoreKey = "PlayerAlbumSearchPopupLive_TeamCode", StoreYear = "PlayerAlbumSearchPopupLive_Year", Complete = "completedTeamCode";

    public static DataContext At(string? teamCode) => new() { [Complete] = teamCode };

    public static void Remember(string teamCode, int year)
    {
        KivUserDefault.Instance.SetStringForKey(StoreKey, teamCode);
        KivUserDefault.Instance.SetIntForKey(StoreYear, year);
    }

    public override void ChangeLayer(DataContext? data)
    {
        var complete = data?[Complete] as string;
        Init("LivePlayerAlbumLayer", true, null);
        var (teamCode, year) = complete is null ? (KivUserDefault.Instance.GetStringForKey(StoreKey), KivUserDefault.Instance.GetIntForKey(StoreYear)) : (complete, GameConstant.previewYear);
        if (teamCode == "" || year == 0) KivNetAPI.GetPreviewAlbumInfo(null, ProcessSuccess, UILobby.Instance.ProcessErrorPreview);
        else KivNetAPI.GetPreviewAlbumInfo(null, year, teamCode, ProcessSuccess, UILobby.Instance.ProcessErrorPreview);
    }
}
