namespace Game;

/// <summary>The player album: all cards of a club and year, of its franchise players, or of a year's all-stars.</summary>
public sealed class PlayerAlbumLayer : AlbumLayer
{
    [Node] KivSwitch m_switchTeamBadge = null!, m_switchPlayerType = null!;
    [Node] List<KivLogoChanger> m_listTeamBadge = [];
    [Node] Label m_lbAlbumName = null!, m_lbTotalCnt = null!, m_lbUltimateCnt = null!, m_lbMonsterCnt = null!, m_lbSpecialCnt = null!, m_lbNormalCnt = null!, m_lbFranchiseCnt = null!, m_lbRewardHint = null!;
    [Node] Sprite m_sprUltimateCntBar = null!, m_sprMonsterCntBar = null!, m_sprSpecialCntBar = null!, m_sprNormalCntBar = null!, m_sprFranchiseCntBar = null!;
    [Node] KivButton m_btnReward = null!;
    [Node] PlayerAlbumFranchise m_franchise = null!;
    [Node("KivMultiGrid")] Node m_goPanelList = null!;
    [Node] Node goOtherReward = null!, goFiltered = null!;
    AlbumFilter filter = new();

    bool IsFranchise => filter.page == AlbumFilter.Franchise;

    protected override void ShowCover()
    {
        filter = AlbumFilter.Load(Album);
        m_switchTeamBadge.SetCase(Album.IsAllStar ? "TRUE" : "FALSE");
        foreach (var badge in m_listTeamBadge) badge.SetInfo(Album.IsAllStar ? KivUtils.GetAllstarTeamCode(KivUtils.GetAllstarYear(Album.year, true)) : Album.teamCode);
        // A franchise player belongs to no single year.
        m_lbAlbumName.Text = Album.IsAllStar ? $"{Album.year} {Texts.Of("Album_Page" + Album.leagueCode)}" : IsFranchise && Album.name.IndexOf(' ') is > 0 and var blank ? Album.name[(blank + 1)..] : Album.name;
        m_switchPlayerType.SetCase(IsFranchise ? "franchise" : "other");
        ShowCount(m_lbUltimateCnt, m_sprUltimateCntBar, Album.getPlayerCnt(PlayerType.ULTIMATE));
        ShowCount(m_lbMonsterCnt, m_sprMonsterCntBar, Album.getPlayerCnt(PlayerType.MONSTER));
        ShowCount(m_lbSpecialCnt, m_sprSpecialCntBar, Album.getPlayerCnt(PlayerType.SPECIAL));
        ShowCount(m_lbNormalCnt, m_sprNormalCntBar, Album.getPlayerCnt(PlayerType.NORMAL));
        ShowCount(m_lbFranchiseCnt, m_sprFranchiseCntBar, Album.getPlayerCnt(PlayerType.FRANCHISE));
        ShowCount(m_lbTotalCnt, null, IsFranchise ? Album.getPlayerCnt(PlayerType.FRANCHISE) : Album.getPlayerCnt(PlayerType.ULTIMATE, PlayerType.MONSTER, PlayerType.SPECIAL, PlayerType.NORMAL));
        goOtherReward.Active = Album.rewardPages.Exists(p => IsFranchise || p != $"{(Album.IsAllStar ? Album.leagueCode : Album.teamCode)}{Album.year}");
        goFiltered.Active = HidesCards;
        // The reward is for the club's year.
        m_btnReward.Node.Active = !IsFranchise;
        m_btnReward.SetEnable(Album.isRewardExist);
        m_btnReward.Node.GetBelow<Label>()!.Id = Album.isRewardExist || Album.rewardCnt != 0 ? "Album_Reward" : "Album_Taken";
        m_lbRewardHint.Node.Active = Album.rewardCnt > 0 && !Album.isRewardExist && !IsFranchise;
        m_lbRewardHint.Fill(Album.rewardCnt);
    }

    protected override bool Shows(PlayerAlbumItem player) => filter.Shows(player.playerType);

    // There are cards of kinds that weren't asked for.
    bool HidesCards => !IsFranchise && Album.players.Exists(p => p.playerType != PlayerType.FRANCHISE && !Shows(p));

    protected override string WhyEmpty => HidesCards ? "kinds" : base.WhyEmpty;

    protected override ScrollView List => IsFranchise ? m_franchise.Node.GetBelow<ScrollView>()! : base.List;

    protected override void ShowCards()
    {
        base.ShowCards();
        (m_franchise.Node.Active, m_goPanelList.Active) = (IsFranchise, !IsFranchise);
        if (IsFranchise) m_franchise.SetInfo(Chosen, this);
    }

    public override void OnPlayerStatusChanged() => ShowCards();

    public override void Request() => Request(SetInfo);

    void Request(Action<JsonNode> show) => KivUtils.RequestPlayerAlbum(data =>
    {
        if (this != null) show(data);
    });

    void onSearchBtnClick()
    {
        AlbumSearchPopup.create("PlayerAlbumSearchPopup", AlbumFilter.Load(Album), chosen =>
        {
            if (chosen.IsLike(filter)) return;
            if (chosen.HasPageOf(filter))
            {
                chosen.SaveKinds();
                ShowCover();
                ShowCards();
                GoToTop();
            }
            // A page that doesn't come leaves the choice as it was.
            else KivNetAPI.Watch(filter.Save, () =>
            {
                chosen.Save();
                Request(Turn);
            });
        });
    }

    void onWishListBtnClick() => KivNetAPI.GetWishPlayers(this, Leaving(UILobby.Instance.processWish));

    void OnClickSeason() => LinkController.RequestSeasonAlbum(this, Leaving(UILobby.Instance.processSeasonPlayerAlbum));

    void OnClickHelp() => Help(IsFranchise ? "CL_HelpFranchaisePlayerTap_001" : "CL_HelpPlayerAlbumTap_001");

    void OnRecvPlayerAlbumRewardClick() => KivNetAPI.ReceivePlayerAlbumReward(this, ShowReward, ProcessErrorReward, Album.IsAllStar ? Album.leagueCode : Album.teamCode, Album.year);

    bool ProcessErrorReward(string code, JsonNode? values)
    {
        if (code != "PLAYER_COLLECTION_CLOSED") return false;
        KivUtils.CreateDefaultErrorPopup(code, () =>
        {
            Popup.Instance.HideAll();
            Request();
        });
        return true;
    }
}
