namespace Game;

/// <summary>The scouting department: a door for each way to new players.</summary>
public sealed class ScoutMainLayer : ScoutWaysLayer
{
    [Node] ScoutMainUI m_scoutMainUI = null!;
    [Node] Node m_goFreeReport = null!, m_goFreeClassic = null!, m_goFreeLive = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        scoutMainInfo = new(data);
        m_scoutMainUI.SetInfo(scoutMainInfo);
        (m_goFreeReport.Active, m_goFreeClassic.Active, m_goFreeLive.Active) = (scoutMainInfo.freeTicketExist, scoutMainInfo.freePlayerPack, scoutMainInfo.existFreePreviewScout);
    }

    void OnClickOffers() => LayerChangeHelper.Create<ScoutMainMenuLayerChangeHelper>().ChangeLayer(null);
}
