namespace Game;

/// <summary>The hall of classics: packs of legends as framed pictures, each of which can be looked into and bought.</summary>
public sealed class ScoutClassicMainLayer : CommonLayer
{
    [Node] Node _goPackSlot = null!;
    [Node] KivSwitch _switchIsFreeAvailable = null!;
    [Node] KivRemainTimer _remainTimerIsFree = null!;

    readonly List<Node> slots = [];
    bool isBuying;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        foreach (var slot in slots) slot.Destroy();
        slots.Clear();
        long next = (long)JsonUtils.GetULong(data, "nextFreeDate");
        // Only a time ahead is waited for: a past one would ask the server again and again.
        bool waits = next > GameData.Instance.ServerTime;
        _switchIsFreeAvailable.SetCase(waits ? "false" : "true");
        if (waits) _remainTimerIsFree.SetInfo((ulong)next, UILobby.Instance.gotoScoutClassic);
        foreach (var pack in JsonUtils.GetList(data, "dispPacks", p => p))
        {
            var copy = Rows.Add(_goPackSlot);
            copy.Get<ScoutPlayerPackageClassic>()!.SetInfo(pack, this);
            slots.Add(copy);
        }
    }

    internal void Buy(string code, int count)
    {
        if (isBuying) return;
        isBuying = true;
        KivNetAPI.Watch(() => isBuying = false, () =>
        {
            KivNetAPI.ClassicScoutPackBuyRequest(this, code, count, data =>
            {
                isBuying = false;
                GameContext.Instance.updateTeamByAccount(new(JsonUtils.GetNode(data, "team")), false);
                SetInfo(JsonUtils.GetNode(data, "playerPacks")!);
                ScoutShow.Present(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), null);
            }, UILobby.Instance.ProcessErrorClassic);
        });
    }
}
