namespace Game;

/// <summary>The book of a club's live cards, with a badge for those who collect them.</summary>
public sealed class LivePlayerAlbumLayer : AlbumLayer
{
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Label m_lbTitle = null!, m_lbCollectCnt = null!, m_lbBadgeHint = null!;
    [Node] Sprite m_sprCollectGauge = null!;
    [Node] KivSwitch m_switchInfoType = null!;
    [Node] Node m_animBadge = null!, goOtherReward = null!;
    [Node] KivButton m_badgeButton = null!;

    protected override void ShowCover()
    {
        LivePlayerAlbumLayerChangeHelper.Remember(Album.teamCode, Album.year);
        m_logoChangerBadge.SetInfo(Album.liveBadgeCode);
        m_lbTitle.Text = Album.name;
        ShowCount(m_lbCollectCnt, m_sprCollectGauge, Album.getPlayerCnt());
        m_animBadge.Active = Album.HasMoreThanBadgePlayer;
        m_switchInfoType.SetCase(Album.HasMoreThanBadgePlayer ? "button" : Album.liveBadgeMinPlayerCnt > 0 ? "text" : null);
        // The own club's crest has been worn from the beginning, so nobody wins it here.
        bool isOwnClub = Album.teamCode == GameContext.Instance.GetTeam().teamCode;
        m_lbBadgeHint.Id = isOwnClub ? "Album_PageHint" : "Album_LiveHint";
        m_badgeButton.Node.GetBelow<Label>()!.Id = Album.hasLiveBadge ? "Album_Taken" : isOwnClub ? "Album_Reward" : "Album_TakeBadge";
        m_lbBadgeHint.Fill(Album.liveBadgeMinPlayerCnt);
        m_badgeButton.SetEnable(!Album.hasLiveBadge);
        goOtherReward.Active = Album.rewardPages.Exists(p => p != $"{Album.teamCode}{Album.year}");
    }

    public override void Request() => KivNetAPI.GetPreviewAlbumInfo(this, Album.year, Album.teamCode, SetInfo, UILobby.Instance.ProcessErrorPreview);
    internal override void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.SetPreviewPlayerWish(null, playerId, isWish, success, error);

    void OnClickTakeBadge() => KivNetAPI.GetPreviewAlbumReward(this, Album.year, Album.teamCode, ShowReward);

    void onSearchBtnClick()
    {
        AlbumSearchPopup.create("playerAlbum_searchPopup_live", new() { year = Album.year, teamCode = Album.teamCode, known = Album.knownCnts, rewards = Album.rewardPages }, chosen =>
            KivNetAPI.GetPreviewAlbumInfo(this, chosen.year, chosen.teamCode, Turn, UILobby.Instance.ProcessErrorPreview));
    }

    void OnClickWishListButton()
    {
        CommonUpdateJob();
        KivNetAPI.Watch(() => GetPreStrTabType(true), () => LayerChangeHelper.Create<LiveAlbumWishLayerChangeHelper>().ChangeLayer(null));
    }

    void OnClickHelp() => Help("CL_HelpLivePlayer_001");
}
