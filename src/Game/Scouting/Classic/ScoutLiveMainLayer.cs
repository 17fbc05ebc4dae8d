namespace Game;

/// <summary>Packs of this season's cards.</summary>
public sealed class ScoutLiveMainLayer : CommonLayer
{
    [Node] Node m_goPackSlot = null!;
    readonly List<ScoutPlayerPackageLive> slots = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        foreach (var slot in slots) slot.Node.Destroy();
        slots.Clear();
        foreach (var pack in JsonUtils.GetList(data, p => new LivePackInfo(p)))
        {
            var copy = m_goPackSlot.Copy(m_goPackSlot.Parent!);
            copy.Active = true;
            slots.Add(copy.Get<ScoutPlayerPackageLive>()!);
            slots[^1].SetInfo(pack, this);
        }
    }

    internal void Buy(LivePackInfo pack) => KivNetAPI.PreviewScoutPlayer(this, pack.packId, data =>
    {
        ScoutShow.Account(data);
        ScoutShow.Present(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), null);
        KivNetAPI.PreviewScout(this, SetInfo, UILobby.Instance.ProcessErrorPreview);
    }, UILobby.Instance.ProcessErrorPreview);
}
