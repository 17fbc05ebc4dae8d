namespace Game;

/// <summary>The two ways to greater cards.</summary>
public sealed class PlayerAdvanceLobbyLayer : CommonLayer
{
    public override void SetInfo(JsonNode? data) { }

    void OnClickGoToAdvance() => KivNetAPI.GetPlayerAdvanceLobby(this, UILobby.Instance.ProcessPlayerAdvanceMain, UILobby.Instance.ProcessErrorPlayerAdvance);

    void OnClickGoToMaxLvUp() => LayerChangeHelper.Create<PlayerMaxLvUpUpgradeLayerChangeHelper>().ChangeLayer(null);
}
