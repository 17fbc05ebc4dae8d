namespace Game;

/// <summary>Opens the club match's main screen. Who comes back to it may have changed his line-up, so it asks anew.</summary>
public sealed class ClubMatchInfoMainLayerChangeHelper : ClubMatchChangeHelper
{
    public override void ChangeLayer(DataContext? data)
    {
        if (LayerBackHelper.Instance.IsGoingBack()) KivNetAPI.GetClanWar(null, answer =>
        {
            GameData.Instance.CurrentClubMatchData = answer;
            base.ChangeLayer(data);
        }, UILobby.Instance.ProcessClanError);
        else base.ChangeLayer(data);
    }
}
