using static Game.LAYER_TYPE;

namespace Game;

// Ways to scouting and its draft.
public sealed partial class UILobby
{
    public void processScoutMain(JsonNode data) => gotoScoutMain(data);
    public void gotoScoutMain(JsonNode? data) => OpenWith<ScoutMainLayerChangeHelper>();
    public void processNormalScoutingReport(JsonNode data) => SetLayerType(SCOUT_REPORT_NORMAL, data);
    public void processSpecialScoutingReport(JsonNode data) => SetLayerType(SCOUT_REPORT_SPECIAL, data);
    public void processPosting(JsonNode data) => SetLayerType(SCOUT_REPORT_POSTING, data);
    public void processTrade(JsonNode data) => SetLayerType(SCOUT_REPORT_TRADE, data);
    public void gotoScoutReportTrade(JsonNode data) => SetLayerType(SCOUT_REPORT_TRADE, data);
    public void gotoScoutClassic() => KivNetAPI.ClassicScout(this, ProcessClassic, ProcessErrorClassic);
    public void ProcessClassic(JsonNode data) => SetLayerType(SCOUT_CLASSIC, data);

    public void GotoPremiumDraftLobby() => KivNetAPI.GetPremiumDraftLobby(this, ProcessPremiumDraftLobby, ProcessErrorPremiumDraft);

    /// <summary>Goes on with the pack that is being drafted, else lets one be chosen.</summary>
    public void ProcessPremiumDraftLobby(JsonNode data)
    {
        var draft = new PremiumDraft(data);
        if (draft.teamDraft is not { } pack)
        {
            ProcessPremiumDraftPackSelectLayer(data);
            return;
        }
        PremiumDraftCardSelectLayer._bDraftPackOpened = PremiumDraftCardSelectLayer._bBackButtonLayerForceEdit = true;
        PremiumDraftCardSelectLayer._premiumDraft = draft;
        KivNetAPI.GetPremiumDraftPrevResult(this, pack.draftId, pack.packCode, ProcessPremiumDraftCardSelectLayer, ProcessErrorPremiumDraft);
    }

    public void ProcessPremiumDraftPackSelectLayer(JsonNode data) => SetLayerType(PREMIUMDRAFT_PACK_SELECT_LAYER, data);
    public void ProcessPremiumDraftCardSelectLayer(JsonNode data) => SetLayerType(PREMIUMDRAFT_CARD_SELECT_LAYER, data);
}
