namespace Game;

/// <summary>Packs of this season's cards.</summary>
public sealed class ScoutLiveMainLayer : CommonLayer
{
    [Node] Node m_goPackSlot = null!;
    readonly List<ScoutPlayerPackageLive> slots = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Rows.Fill(slots, m_goPackSlot, JsonUtils.GetList(data, p => new LivePackInfo(p)), (slot, pack) => slot.SetInfo(pack, this));
    }

    internal void Buy(LivePackInfo pack) => KivNetAPI.PreviewScoutPlayer(this, pack.packId, data =>
    {
        ScoutShow.Account(data);
        ScoutShow.Present(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), null);
        KivNetAPI.PreviewScout(this, SetInfo, UILobby.Instance.ProcessErrorPreview);
    }, UILobby.Instance.ProcessErrorPreview);
}
