namespace Game;

/// <summary>Opens the club match's ranking: once at the ballpark chosen last, else at the own one. Who comes back to it finds the same one.</summary>
public sealed class ClubStadiumLeaderboardLayerChangeHelper : LayerChangeHelper
{
    const int parks = 6;
    int stadium;

    public override LAYER_TYPE Kind => LAYER_TYPE.CLAN_STADIUM_LEADERBOARD;

    public override void ChangeLayer(DataContext? data)
    {
        Init("ClubStadiumLeaderboardLayer", true, data);
        Popup.Instance.HideAll();
        int chosen = KivUserDefault.Instance.GetIntForKey(PopupClanLeaderboardFilter.ChosenKey);
        if (chosen is >= 1 and <= parks) stadium = chosen;
        if (stadium > 0) KivNetAPI.GetClanWarLeaderboards(null, stadium, ProcessSuccess, UILobby.Instance.ProcessClanError);
        else KivNetAPI.GetClanWarLeaderboards(null, ProcessSuccess, UILobby.Instance.ProcessClanError);
    }

    public override void SetInfo(Node gameObject, JsonNode? data)
    {
        KivUserDefault.Instance.Clear(PopupClanLeaderboardFilter.ChosenKey);
        base.SetInfo(gameObject, data);
    }
}
