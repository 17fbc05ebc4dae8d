namespace Game;

/// <summary>The pitcher whom the picked players meet tonight.</summary>
public sealed class DailyPickPSpInfoPopup : UIPopup
{
    [Node] DailyPickSpCard goDailyPickSpCard = null!;
    [Node] DailyPickSpRecordInfo recordInfoRecent = null!, recordInfoSeason = null!;

    public static void create(DailyPickPitcher pitcher, bool isAccumulate) => Open<DailyPickPSpInfoPopup>("DailyPickPSpInfoPopup", isAccumulate).SetInfo(pitcher);

    void SetInfo(DailyPickPitcher pitcher)
    {
        goDailyPickSpCard.SetInfo(pitcher);
        recordInfoRecent.SetInfo(pitcher.pRecord);
        recordInfoSeason.SetInfo(pitcher.pTotalRecord);
    }

    /// <summary>For previews: an answer with the pitcher.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new DailyPickPitcher(data["vsSp"]));
}

public sealed class DailyPickSpRecordInfo : Component
{
    [Node] Label lbG = null!, lbH = null!, lbIP = null!, lbHR = null!, lbERA = null!, lbK9 = null!, lbWHIP = null!, lbBB9 = null!;

    public void SetInfo(DailyPickPitcherRecord record)
    {
        (lbG.Text, lbH.Text, lbHR.Text, lbIP.Text) = ($"{record.game}", $"{record.hit}", $"{record.hr}", record.ip);
        (lbERA.Text, lbK9.Text, lbWHIP.Text, lbBB9.Text) = (record.era, record.kPerG, record.whip, record.bbPerG);
    }
}
