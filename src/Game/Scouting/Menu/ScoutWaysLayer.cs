namespace Game;

/// <summary>What both menus of the scouting department lead to.</summary>
public abstract class ScoutWaysLayer : CommonLayer
{
    protected ScoutMainInfo scoutMainInfo = new(null);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        AskAfter(JsonUtils.GetULong(data, "postingEndTime"), Fetch);            // the hammer has fallen, or another day has begun
        // Whom the club won at the last auction has joined by himself when the next one began.
        if (UILobby.Exists && JsonUtils.GetInt(data, "playerCnt") is > 0 and var count && GameContext.Instance.GetRoster()?.players.Count != count) ScoutShow.FetchRoster();
    }

    /// <summary>Asks how things stand now.</summary>
    internal void Fetch() => KivNetAPI.GetScoutInfo(this, SetInfo);

    internal override void OnRewarded() => Fetch();

    protected void OnClickCardPack() => Leave(() => LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer(null));
    protected void OnClickDraft() => Leave(UILobby.Instance.GotoPremiumDraftLobby);
    protected void OnClickScout() => Leave(() => KivNetAPI.GetNormalScoutingReport(this, UILobby.Instance.processNormalScoutingReport));
    protected void OnClickTrade() => Leave(() => KivNetAPI.GetTradeInfo(this, UILobby.Instance.processTrade));
    protected void OnClickSpecialReport() => Leave(() => KivNetAPI.GetSpecialScoutingReport(this, UILobby.Instance.processSpecialScoutingReport));
    protected void OnClickClassic() => Leave(UILobby.Instance.gotoScoutClassic);
    protected void OnClickTalks() => Leave(() => LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer(null));
    protected void OnClickLive() => Leave(() => LayerChangeHelper.Create<ScoutLiveMainLayerChangeHelper>().ChangeLayer(null));

    protected void OnClickFAMarket()
    {
        if (scoutMainInfo.postingOpen) Leave(() => KivNetAPI.GetPosting(this, UILobby.Instance.processPosting));
    }
}
