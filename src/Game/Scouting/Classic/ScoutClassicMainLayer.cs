namespace Game;

/// <summary>The hall of classics: packs of legends as framed pictures, each of which can be looked into and bought.</summary>
public sealed class ScoutClassicMainLayer : CommonLayer
{
    const string Unpaid = "unpaid";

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
        var packs = JsonUtils.GetList(data, "dispPacks", p => p);
        _switchIsFreeAvailable.SetCase(packs.Exists(HasFreeUnit) ? "true" : waits ? "false" : null);
        if (waits) _remainTimerIsFree.SetInfo((ulong)next, () => WhenFree(UILobby.Instance.gotoScoutClassic));
        Rows.Fill(slots, _goPackSlot, packs, (slot, pack) => slot.SetInfo(pack, this));
        if (GetPreObj(Unpaid, true) is string code) Reopen(code);                   // back from the shop
        SetUpdateJob();
    }

    internal override void OnRewarded() => WhenFree(() => KivNetAPI.ClassicScout(this, SetInfo, UILobby.Instance.ProcessErrorClassic));

    // A pack that is looked at or bought belongs to this screen, so the next one waits.
    protected internal override bool IsBusy => isBuying;

    internal static bool HasFreeUnit(JsonNode? pack) => JsonUtils.GetList(pack, "dispPlayerPackPrices", u => JsonUtils.GetBool(u, "freeAvailable")).Contains(true);

    internal void Buy(string code, int count)
    {
        if (isBuying) return;
        isBuying = true;
        KivNetAPI.Watch(() => isBuying = false, () =>
        {
            KivNetAPI.ClassicScoutPackBuyRequest(this, code, count, data =>
            {
                isBuying = false;
                ScoutCardPackUtils.CountPurchase(ScoutCardPackUtils.Classic + code);
                if (JsonUtils.GetNode(data, "team") is { } team) GameContext.Instance.updateTeamByAccount(new(team), false);
                // It may have been the free one, which the card packs of the shop have as well, also when its time came behind the question.
                if (count == 1) GameContext.Instance.RefreshTokenInventory(null).Forget();
                if (JsonUtils.GetNode(data, "playerPacks") is { } packs) SetInfo(packs);
                ScoutShow.Present(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), () => Reopen(code), pack: ScoutCardPackUtils.Classic + code);
            }, (error, values) => OnUnpaid(error, values, code) || UILobby.Instance.ProcessErrorClassic(error, values));
        });
    }

    // Whoever goes to the shop for it, or doesn't, finds the same pack open again.
    bool OnUnpaid(string error, JsonNode? values, string code)
    {
        if (error is not ("NOT_ENOUGH_AP" or "NOT_ENOUGH_CASH")) return false;
        SetObjForParam(Unpaid, code);
        if (error == "NOT_ENOUGH_AP") NotEnoughApPopup.create(Return, false, values); else NotEnoughCashPopup.create(Return, false, values);
        return true;

        void Return()
        {
            SetObjForParam(Unpaid, null);
            Reopen(code);
        }
    }

    // The next card may come out of the same pack.
    void Reopen(string code)
    {
        foreach (var slot in slots) if (slot.Code == code) slot.Open();
    }
}
