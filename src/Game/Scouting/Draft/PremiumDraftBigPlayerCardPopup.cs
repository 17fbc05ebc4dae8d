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
        popup.btnFirstPick.SetEnable(Deal.firstPickTeamPlayer is null);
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
        bool hasTicket = Deal.itemInfo.targetItemCnt > 0;
        int price = hasTicket ? Deal.itemInfo.targetItemCnt : Deal.draft.targetCash;
        CommonYesNoPopup.create(Texts.Of(hasTicket ? "Draft_PickTicket" : "Draft_PickCash", player.name, KivUtils.ConvertComma(price)), () => Pick(hasTicket), null, true, true, "Draft_FirstPick");
    }

    void Pick(bool hasTicket) => KivNetAPI.SetPremiumDraftFirstPick(this, Deal.draft.draftId, Deal.teamDraft.packCode, hasTicket ? DraftItemInfo.ItemAttrCode : "CASH", $"{player.playerId}", data =>
    {
        ScoutShow.Account(data);
        Deal.firstPickTeamPlayer = player;
        if (JsonUtils.GetNode(data, "draftItemCnt") is { } items) Deal.itemInfo = new(items);
        Popup.Instance.HideAll();
        if (layer != null) layer.OnShowFirstPickPlayer(player);
    }, UILobby.Instance.ProcessErrorPremiumDraft);
}
