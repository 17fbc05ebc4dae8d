namespace Game;

/// <summary>The hall of classics: packs of legends as framed pictures, each of which can be looked into and bought.</summary>
public sealed class ScoutClassicMainLayer : CommonLayer
{
    [Node] Node _goPackSlot = null!;
    [Node] KivSwitch _switchIsFreeAvailable = null!;
    [Node] KivRemainTimer _remainTimerIsFree = null!;

    readonly List<ScoutPlayerPackageClassic> slots = [];
    bool isBuying;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        long next = (long)JsonUtils.GetULong(data, "nextFreeDate");
        // Only a time ahead is waited for: a past one would ask the server again and again.
        bool waits = next > GameData.Instance.ServerTime;
        _switchIsFreeAvailable.SetCase(waits ? "false" : "true");
        if (waits) _remainTimerIsFree.SetInfo((ulong)next, UILobby.Instance.gotoScoutClassic);
        Rows.Fill(slots, _goPackSlot, JsonUtils.GetList(data, "dispPacks", p => p), (slot, pack) => slot.SetInfo(pack, this));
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
                // The card packs of the shop have the same free one.
                if (_switchIsFreeAvailable.Case == "true") GameContext.Instance.RefreshTokenInventory(null).Forget();
                SetInfo(JsonUtils.GetNode(data, "playerPacks")!);
                ScoutShow.Present(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), () => Reopen(code));
            }, UILobby.Instance.ProcessErrorClassic);
        });
    }

    // The next card may come out of the same pack.
    void Reopen(string code)
    {
        foreach (var slot in slots) if (slot.Code == code) slot.Open();
    }
}
