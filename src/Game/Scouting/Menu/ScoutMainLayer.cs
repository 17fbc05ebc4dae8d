namespace Game;

/// <summary>The scouting department: a door for each way to new players.</summary>
public sealed class ScoutMainLayer : CommonLayer
{
    [Node] ScoutMainUI m_scoutMainUI = null!;
    [Node] Node m_goFreeReport = null!, m_goFreeClassic = null!, m_goFreeLive = null!;
    ScoutMainInfo scoutMainInfo = new(null);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        scoutMainInfo = new(data);
        m_scoutMainUI.SetInfo(scoutMainInfo);
        (m_goFreeReport.Active, m_goFreeClassic.Active, m_goFreeLive.Active) = (scoutMainInfo.freeTicketExist, scoutMainInfo.freePlayerPack, scoutMainInfo.existFreePreviewScout);
    }

    void OnClickCardPack() => Go(LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer);
    void OnClickDraft() => Go(_ => UILobby.Instance.GotoPremiumDraftLobby());
    void OnClickScout() => Go(_ => KivNetAPI.GetNormalScoutingReport(this, UILobby.Instance.processNormalScoutingReport));
    void OnClickTrade() => Go(_ => KivNetAPI.GetTradeInfo(this, UILobby.Instance.processTrade));
    void OnClickSpecialReport() => Go(_ => KivNetAPI.GetSpecialScoutingReport(this, UILobby.Instance.processSpecialScoutingReport));
    void OnClickClassic() => Go(_ => UILobby.Instance.gotoScoutClassic());
    void OnClickTalks() => Go(LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer);
    void OnClickLive() => Go(LayerChangeHelper.Create<ScoutLiveMainLayerChangeHelper>().ChangeLayer);

    void OnClickFAMarket()
    {
        if (scoutMainInfo.postingOpen) Go(_ => KivNetAPI.GetPosting(this, UILobby.Instance.processPosting));
    }

    static void Go(Action<DataContext?> open)
    {
        SoundPlayer.Instance.Play("EF_009");
        open(null);
    }
}
