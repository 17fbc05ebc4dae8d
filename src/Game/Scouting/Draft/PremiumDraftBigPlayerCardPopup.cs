namespace Game;

/// <summary>A dealt card up close, which may become the first pick.</summary>
public sealed class PremiumDraftBigPlayerCardPopup : BigPlayerCardPopup
{
    [Node] KivButton btnFirstPick = null!;
    Player player = null!;
    PremiumDraftCardSelectLayer layer = null!;

    static PremiumDraftCardSelect Deal => GameContext.Instance.PremiumDraftInfo!;

    public static void create(Player player, PremiumDraftCardSelectLayer layer)
    {
        var popup = Open<PremiumDraftBigPlayerCardPopup>("PremiumDraftBigPlayerCardPopup", false);
        popup.layer = layer;
        popup.SetInfo(player);
        popup.btnFirstPick.SetEnable(Deal.firstPickTeamPlayer is null, "Draft_HasFirst");
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(JsonUtils.GetNode(data, "player")));

    void SetInfo(Player player)
    {
        this.player = player;
        SetInfo(null, "DEFAULT");
        SetInfo(new PlayerCardInfo(player, CardMode.All, 0, true, true));
    }

    void OnClickFirstPick()
    {
        int tickets = Deal.itemInfo.targetItemCnt;
        var price = tickets > 0 ? new KivRewardItemData(DraftItemInfo.ItemAttrCode, tickets) : new("CASH", Deal.draft.targetCash);
        PremiumDraftFirstPickBuyPopup.create(player, price, Deal.draft.price, () => Pick(price.itemAttrCode));
    }

    void Pick(string itemAttrCode) => KivNetAPI.SetPremiumDraftFirstPick(this, Deal.draft.draftId, Deal.teamDraft.packCode, itemAttrCode, $"{player.playerId}", data =>
    {
        ScoutShow.Account(data);
        Deal.firstPickTeamPlayer = player;
        if (JsonUtils.GetNode(data, "draftItemCnt") is { } items) Deal.itemInfo = new(items);
        Popup.Instance.HideAll();
        if (layer != null) layer.OnShowFirstPickPlayer(player);
    }, UILobby.Instance.ProcessErrorPremiumDraft);
}
