namespace Game;

/// <summary>The hall of records: a door for each album and ranking.</summary>
public sealed class TotalRankingMainMenuLayer : CommonLayer
{
    [Node] Node m_canTakeBadgeObject = null!;
    List<string> completedTeamCodes = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        completedTeamCodes = JsonUtils.GetList(data, "completedTeamCodes", code => (string)code!);
        m_canTakeBadgeObject.Active = completedTeamCodes.Count > 0;
    }

    void onTotalRankClick() => Go(() => KivNetAPI.GetTotalrankMain(this, UILobby.Instance.processTotalRank));
    void onAchievementClick() => Go(() => KivNetAPI.GetAchievements(this, UILobby.Instance.processAchievement));
    void onPlayerAlbumClick() => Go(() => KivUtils.RequestPlayerAlbum(UILobby.Instance.processPlayerAlbum));
    void OnLivePlayerAlbumClick() => Go(() => LayerChangeHelper.Create<LivePlayerAlbumLayerChangeHelper>().ChangeLayer(LivePlayerAlbumLayerChangeHelper.At(completedTeamCodes.FirstOrDefault())));
    void onClassicAlbumClick() => Go(() => KivNetAPI.GetClassicPlayerAlbum(this, UILobby.Instance.processClassicPlayerAlbum, UILobby.Instance.ProcessErrorPreview));
    void onSkillBookClick() => Go(() => KivNetAPI.getSkillBooksAll(this, UILobby.Instance.processSkillBook));
    void OnClickBadgeAlbum() => Go(() => KivNetAPI.GetBadgeAlbum(this, UILobby.Instance.processBadgeAlbum));

    static void Go(Action open) => open();
}
