namespace Game;

/// <summary>Packs of this season's cards.</summary>
public sealed class ScoutLiveMainLayer : CommonLayer
{
    [Node] Node m_goPackSlot = null!, m_btnOdds = null!, m_goWait = null!;
    [Node] KivRemainTimer m_remainTimerIsFree = null!;
    readonly List<ScoutPlayerPackageLive> slots = [];
    List<PackOdds> odds = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var packs = JsonUtils.GetList(data, p => new LivePackInfo(p));
        Rows.Fill(slots, m_goPackSlot, packs, (slot, pack) => slot.SetInfo(pack, this));
        odds = packs.Count > 0 ? packs[0].odds : [];
        m_btnOdds.Active = odds.Count > 0;
        ulong next = packs.Select(p => p.nextFreeDate).FirstOrDefault(t => (long)t > GameData.Instance.ServerTime);
        m_goWait.Active = next > 0;
        if (next > 0) m_remainTimerIsFree.SetInfo(next);
        // Sales last a day, and a free pack comes at any hour.
        AskAfter(packs.Select(p => p.nextFreeDate).Append(KivUtils.Tomorrow).Where(t => t > 0).Min(), Refresh);
    }

    internal override void OnRewarded() => WhenFree(Refresh);

    void OnClickLivePlayerAlbum() => LayerChangeHelper.Create<LivePlayerAlbumLayerChangeHelper>().ChangeLayer(null);

    void OnClickOdds() => OddsPopup.create(Texts.Of("Live_Title"), odds);

    internal void Buy(LivePackInfo pack) => KivNetAPI.PreviewScoutPlayer(this, pack.packId, data =>
    {
        ScoutCardPackUtils.CountPurchase(ScoutCardPackUtils.Live);
        ScoutShow.Account(data);
        Popup.Instance.HideAll();
        ScoutShow.FetchRoster();
        if (data["packs"] is { } packs) SetInfo(packs);            // one that was free isn't now, whether or not the next answer comes
        CommonRecvPackPopup.create(JsonUtils.GetList(data, "playerGets", g => new PlayerGet(g)), pack.imgPath, Refresh, false);
    }, UILobby.Instance.ProcessErrorPreview);

    void Refresh() => KivNetAPI.PreviewScout(this, SetInfo, UILobby.Instance.ProcessErrorPreview);
}
