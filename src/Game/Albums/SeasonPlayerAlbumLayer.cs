namespace Game;

/// <summary>The album of a month: a card for everybody who shone in it.</summary>
public sealed class SeasonPlayerAlbumLayer : AlbumLayer
{
    /// <summary>The month chosen last.</summary>
    internal const string YearKey = "season_paYear", MonthKey = "season_paMonth";

    [Node] Label m_lbAlbumName = null!, m_lbSeasonCnt = null!;
    [Node] Sprite m_sprSeasonCntBar = null!;

    internal override bool CanWish => false;

    protected override void ShowCover()
    {
        m_lbAlbumName.Fill(Texts.Of("CL_SeasonPlayerAlbum_searchPopup_001", Album.year), MonthName(Album.month));
        ShowCount(m_lbSeasonCnt, m_sprSeasonCntBar, Album.getPlayerCnt());
        AskAfter(KivUtils.Tomorrow, Request);                   // another month may have begun
    }

    internal static string MonthName(int month) => Texts.Of($"CL_SeasonPlayerAlbum_searchPopup_{Math.Clamp(month, 1, 12) + 1:000}");

    public override void Request() => LinkController.RequestSeasonAlbum(this, SetInfo);

    void onSearchBtnClick()
    {
        AlbumSearchPopup.create("SeasonPlayerAlbum_searchPopup", new() { year = Album.year, month = Album.month, newest = Album.newest, months = Album.seasonMonths, known = Album.knownCnts }, chosen =>
        {
            // Who didn't choose another month still comes to the newest one next time.
            if ((chosen.year, chosen.month) == (Album.year, Album.month)) return;
            var store = KivUserDefault.Instance;
            var before = (store.GetIntForKey(YearKey), store.GetIntForKey(MonthKey));
            KivNetAPI.Watch(() => Keep(before), () =>           // a page that doesn't come leaves the choice as it was
            {
                Keep((chosen.year, chosen.month));
                LinkController.RequestSeasonAlbum(this, Turn);
            });

            void Keep((int Year, int Month) choice)
            {
                store.SetIntForKey(YearKey, choice.Year);
                store.SetIntForKey(MonthKey, choice.Month);
            }
        });
    }

    // The wishes belong to the player album, so the way back from them leads there.
    void onWishListBtnClick() => KivNetAPI.GetWishPlayers(this, data =>
    {
        var way = LayerBackHelper.Instance;
        way.RemoveAllAnyCase(LAYER_TYPE.SEASON_PLAYERALBUM);
        if (!way.IsContains(LAYER_TYPE.PLAYERALBUM)) way.Add(LAYER_TYPE.PLAYERALBUM);
        UILobby.Instance.processWish(data);
    });

    void OnClickHelp() => Help("CL_HelpSeasonPlayer_001");
}
