namespace Game;

/// <summary>Opens the club match's ranking at the own ballpark.</summary>
public sealed class ClubStadiumLeaderboardLayerChangeHelper : LayerChangeHelper
{
    public override LAYER_TYPE Kind => LAYER_TYPE.CLAN_STADIUM_LEADERBOARD;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ClubStadiumLeaderboardLayer", true, data);
        Popup.Instance.HideAll();
        KivNetAPI.GetClanWarLeaderboards(null, ProcessSuccess, UILobby.Instance.ProcessClanError);
    }
}
