namespace Game;

/// <summary>The hall of records: a door for each album and ranking.</summary>
public sealed class TotalRankingMainMenuLayer : CommonLayer
{
    [Node] Node m_canTakeBadgeObject = null!, goAlbumReward = null!;
    List<string> completedTeamCodes = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        completedTeamCodes = JsonUtils.GetList(data, "completedTeamCodes", code => (string)code!);
        m_canTakeBadgeObject.Active = completedTeamCodes.Count > 0;
        goAlbumReward.Active = JsonUtils.GetBool(data, "playerAlbumReward");
    }

    void onTotalRankClick() => KivNetAPI.GetTotalrankMain(this, UILobby.Instance.processTotalRank);
    void onAchievementClick() => KivNetAPI.GetAchievements(this, UILobby.Instance.processAchievement);
    void onPlayerAlbumClick() => KivUtils.RequestPlayerAlbum(UILobby.Instance.processPlayerAlbum);
    void OnLivePlayerAlbumClick() => LayerChangeHelper.Create<LivePlayerAlbumLayerChangeHelper>().ChangeLayer(LivePlayerAlbumLayerChangeHelper.At(completedTeamCodes.FirstOrDefault()));
    void onClassicAlbumClick() => KivNetAPI.GetClassicPlayerAlbum(this, UILobby.Instance.processClassicPlayerAlbum, UILobby.Instance.ProcessErrorPreview);
    void onSkillBookClick() => KivNetAPI.getSkillBooksAll(this, UILobby.Instance.processSkillBook);
    void OnClickBadgeAlbum() => KivNetAPI.GetBadgeAlbum(this, UILobby.Instance.processBadgeAlbum);
}
