namespace Game;

/// <summary>The two ways to greater cards.</summary>
public sealed class PlayerAdvanceLobbyLayer : CommonLayer
{
    public override void SetInfo(JsonNode? data) { }

    void OnClickGoToAdvance()
    {
        SoundPlayer.Instance.Play("EF_009");
        KivNetAPI.GetPlayerAdvanceLobby(this, UILobby.Instance.ProcessPlayerAdvanceMain, UILobby.Instance.ProcessErrorPlayerAdvance);
    }

    void OnClickGoToMaxLvUp()
    {
        SoundPlayer.Instance.Play("EF_009");
        LayerChangeHelper.Create<PlayerMaxLvUpUpgradeLayerChangeHelper>().ChangeLayer(null);
    }
}
