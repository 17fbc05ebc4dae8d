namespace Game;

/// <summary>What both menus of the scouting department lead to.</summary>
public abstract class ScoutWaysLayer : CommonLayer
{
    protected ScoutMainInfo scoutMainInfo = new(null);

    protected void OnClickCardPack() => Go(LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer);
    protected void OnClickDraft() => Go(_ => UILobby.Instance.GotoPremiumDraftLobby());
    protected void OnClickScout() => Go(_ => KivNetAPI.GetNormalScoutingReport(this, UILobby.Instance.processNormalScoutingReport));
    protected void OnClickTrade() => Go(_ => KivNetAPI.GetTradeInfo(this, UILobby.Instance.processTrade));
    protected void OnClickSpecialReport() => Go(_ => KivNetAPI.GetSpecialScoutingReport(this, UILobby.Instance.processSpecialScoutingReport));
    protected void OnClickClassic() => Go(_ => UILobby.Instance.gotoScoutClassic());
    protected void OnClickTalks() => Go(LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer);
    protected void OnClickLive() => Go(LayerChangeHelper.Create<ScoutLiveMainLayerChangeHelper>().ChangeLayer);

    protected void OnClickFAMarket()
    {
        if (scoutMainInfo.postingOpen) Go(_ => KivNetAPI.GetPosting(this, UILobby.Instance.processPosting));
    }

    protected static void Go(Action<DataContext?> open) => open(null);
}
