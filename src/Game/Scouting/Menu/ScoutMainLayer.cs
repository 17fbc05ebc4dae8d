namespace Game;

/// <summary>The scouting department: a door for each way to new players.</summary>
public sealed class ScoutMainLayer : ScoutWaysLayer
{
    [Node] ScoutMainUI m_scoutMainUI = null!;
    [Node] Node m_goFreeReport = null!, m_goFreeClassic = null!, m_goFreeLive = null!, m_goSaleReport = null!, m_goSaleLive = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        scoutMainInfo = new(data);
        m_scoutMainUI.SetInfo(scoutMainInfo);
        (m_goSaleReport.Active, m_goSaleLive.Active) = (scoutMainInfo.isSale, scoutMainInfo.isLiveSale);
        ShowFree(m_goFreeReport, scoutMainInfo.freeTicketExist, (long)scoutMainInfo.freeTicketRefillTime).Forget(this);
        ShowFree(m_goFreeClassic, scoutMainInfo.freePlayerPack, (long)scoutMainInfo.nextFreePlayerPackDate).Forget(this);
        ShowFree(m_goFreeLive, scoutMainInfo.existFreePreviewScout, (long)scoutMainInfo.nextFreePreviewScout).Forget(this);
    }

    // Now, or once it is free again.
    async Task ShowFree(Node mark, bool isFree, long next)
    {
        mark.Active = isFree;
        if (isFree || next <= GameData.Instance.ServerTime) return;
        await Until(() => GameData.Instance.ServerTime >= next);
        mark.Active = true;
    }

    void OnClickOffers() => LayerChangeHelper.Create<ScoutMainMenuLayerChangeHelper>().ChangeLayer(null);
}
