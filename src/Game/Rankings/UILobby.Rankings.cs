using static Game.LAYER_TYPE;

namespace Game;

// Ways to the records with their albums, which share the place of their last answer.
public sealed partial class UILobby
{
    public void ChangeTotalMainView() => KivNetAPI.GetPreviewScoutAlbumCollecting(this, GameConstant.previewYear, ProcessTotalRankingLayer);

    public void ProcessTotalRankingLayer(JsonNode data)
    {
        SetLayerType(TOTAL_MAINMENU, data);
        TrackingManager.Instance.TrackEvent(TrackingManager.TRACKNAME.MAIN_BOOKS, 0);
    }

    public void processTotalRank(JsonNode data)
    {
        if (new TotalrankMainInfo(data).teams.Count == 0) KivUtils.CreateCommonOkPopup(LOCALIZINGID.CL_commonPop_LadderMainLayer_003, null, false);
        else OpenRecords(TOTALRANKMAIN, data);
    }

    public void ProcessSeasonRank(JsonNode data) => OpenRecords(TOTAL_RANKING_SEASON, data);
    public void ProcessChampRank(JsonNode data) => OpenRecords(TOTALRANKCHAMP, data);
    public void processPlayerAlbum(JsonNode data) => OpenRecords(PLAYERALBUM, data);
    public void processWish(JsonNode data) => OpenRecords(PLAYERALBUMWISH, data);
    public void processSkillBook(JsonNode data) => OpenRecords(SKILLALBUM, data);
    public void processSeasonPlayerAlbum(JsonNode data) => OpenRecords(SEASON_PLAYERALBUM, data);
    public void processAchievement(JsonNode data) => OpenRecords(ACHIEVEMENT, data);
    public void processBadgeAlbum(JsonNode data) => OpenRecords(BADGE_ALBUM, data);
    public void processClassicPlayerAlbum(JsonNode data) => OpenRecords(CLASSIC_PLAYERALBUM, data);
    public void processWishClassic(JsonNode data) => SetLayerType(CLASSIC_WISH, data);

    internal void OpenSkillBook(JsonNode data, SkillBookLayer.SkillCategory category, string? skill) =>
        Open<SkillBookLayer>(SKILLALBUM, null, screen => screen.SetInfo(data, category, skill));

    void OpenRecords(LAYER_TYPE layerType, JsonNode data)
    {
        GameData.Instance.CurrentTotalRankData = data;
        SetLayerType(layerType, data);
    }
}
