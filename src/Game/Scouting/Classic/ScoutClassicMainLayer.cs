namespace Game;

/// <summary>The hall of classics: packs of legends as framed pictures, each of which leads to its page.</summary>
public sealed class ScoutClassicMainLayer : CommonLayer
{
    [Node] Node _goPackSlot = null!;
    [Node] KivSwitch _switchIsFreeAvailable = null!;
    [Node] KivRemainTimer _remainTimerIsFree = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        long next = (long)JsonUtils.GetULong(data, "nextFreeDate");
        // Only a time ahead is waited for: a past one would ask the server again and again.
        bool waits = next > GameData.Instance.ServerTime;
        _switchIsFreeAvailable.SetCase(waits ? "false" : "true");
        if (waits) _remainTimerIsFree.SetInfo((ulong)next, UILobby.Instance.gotoScoutClassic);
        foreach (var pack in JsonUtils.GetList(data, "dispPacks", p => p))
        {
            var copy = _goPackSlot.Copy(_goPackSlot.Parent!);
            copy.Active = true;
            copy.Get<ScoutPlayerPackageClassic>()!.SetInfo(pack);
        }
    }
}
