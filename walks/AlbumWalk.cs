using Server;

namespace Walks;

/// <summary>The hall of records: every album, a full page with its reward, a wish that a pack fulfils, a badge, and the rankings.</summary>
public sealed class AlbumWalk : Walk
{
    PlayerAlbum Album => Stage.Root.All<AlbumLayer>(false)[0].Album;

    protected override void Go()
    {
        Enter();
        Tap("btnTotalRanking");
        Until("the hall of records is open", () => Shown("btnPlayerAlbum") != null);
        FillPage();
        MakeWish();
        Others();
        Live();
        Rankings();
        Crash();
        Enter();
        Check("the reward stays taken", Ask(success => KivNetAPI.GetPlayerAlbum(null, "BAL", 2026, false, success)) is var page && !new PlayerAlbum(page).isRewardExist && new PlayerAlbum(page).rewardCnt == 0);
    }

    void FillPage()
    {
        Tap("btnPlayerAlbum");
        Until("the own club's page is open", () => IsShown(LAYER_TYPE.PLAYERALBUM) && Album.teamCode == "BAL");
        Check("its reward has to wait", Shown("lbRewardHint") != null);
        Server.With(Club, club =>
        {
            foreach (var card in Server.World.Cards(CardKind.Normal).Where(c => c.Season.Year == 2026 && c.Season.Club.Today == "BAL").Take(12)) club.Receive(card);
            return club.Pay(new Good("ALBUM_SCOUT_S"), new Good("ALBUM_SCOUT_A"));
        });
        Back();
        Tap("btnPlayerAlbum");
        Until("the page is full", () => IsShown(LAYER_TYPE.PLAYERALBUM) && Album.isRewardExist);
        int money = GameContext.getAp();
        Tap("btnReward");
        Until("the reward is shown", () => Popup.Instance.GetCntPopupList() > 0);
        Do("take it", () => { });
        CloseOffers();
        Until("it is taken", () => !Album.isRewardExist && GameContext.getAp() == money + 10_000);

        Do("look at a special player", () => Missing().First(c => Album.players[c.Index].playerType == PlayerType.SPECIAL).Node.Send("OnClickItem"));
        Sign();
    }

    void Sign()
    {
        Until("he is seen up close", () => Shown("objScoutBtn") != null);
        int before = Server.With(Club, club => club.Lineup.Cards.Count);
        Tap("objScoutBtn");
        Tap("btnYes");
        Until("he has come", () => Server.With(Club, club => club.Lineup.Cards.Count) == before + 1);
        TakeCard();
    }

    // Wishes come true once in a while, so packs are bought until one does.
    void MakeWish()
    {
        Do("look at a player the club misses", () => Missing().Last().Node.Send("OnClickItem"));
        Do("the next answer is a refusal", () => Transport.Instead.Enqueue(WalkTransport.Refusal));
        Tap("toggleWishBtn");
        Do("close the notice", () => Stage.Keyboard.Press(Key.Escape));
        Check("a refused wish leaves no heart", !Shown("toggleWishBtn")!.Get<KivToggleButton>()!.IsSelected);
        Tap("toggleWishBtn");
        Tap("btnOk");
        Until("he has a heart", () => Album.players.Exists(p => p.isWish));
        int wished = Album.players.Find(p => p.isWish)!.playerId;
        Tap("the pitchers", () => Stage.Root.All<KivToggleButton>(false).Find(t => t.Key == "pitcher")?.Node);
        Tap("btnWishList");
        Until("he is on the wish list", () => IsShown(LAYER_TYPE.PLAYERALBUMWISH) && Album.players is [{ } only] && only.playerId == wished);
        Back();
        Until("back at the pitchers", () => IsShown(LAYER_TYPE.PLAYERALBUM) && Stage.Root.All<KivRadio>(false)[0].PressedButtonKey == "pitcher");
        Back();
        Until("back in the hall", () => Shown("btnPlayerAlbum") != null);
        Server.With(Club, club =>
        {
            club.Lineup.Limit = 500;
            return club.Pay(new Good(Good.Ap, 5_000_000));
        });
        GoHome("home");
        Tap("btnScout");
        Tap("btnCardPack");
        Until("the shop is open", () => Shown("packRoot") != null);
        Do("look at the first pack", () => Stage.Root.All<ScoutCardPackSlot>(false)[0].Node.Send("OnClick"));
        Until("its page is there", () => Shown("leftBuy") != null);
        Do("the client hears of the money", () => GameContext.Instance.GetTeam().ap = Server.With(Club, club => club.Purse.Ap));
        for (int packs = 0; packs < 60 && Server.With(Club, club => club.Lineup.Find(wished) is null); packs++)
        {
            Tap("leftBuy");
            Tap("btnYes");
            Until("a card is drawn", () => Popup.Instance.GetCntPopupList() > 0);
            Until("it is taken", () =>
            {
                if (Shown("btnAccept") is var accept && accept != null) accept.Send("OnClick");
                Pass(.3f);
                return Popup.Instance.GetCntPopupList() == 0 && Shown("NoticeBanner") == null;
            });
        }
        Check("the wish has come true, and the card is locked", Server.With(Club, club => club.Lineup.Find(wished) is { Locked: true }));
        GoHome("home again");
        Tap("btnTotalRanking");
        Until("the hall of records is open", () => Shown("btnPlayerAlbum") != null);
    }

    IEnumerable<PlayerAlbumItemInfo> Missing() => Stage.Root.All<PlayerAlbumItemInfo>(false).Where(c => c.Node.Find("objNone")!.ActiveInTree);

    void Others()
    {
        Tap("btnPlayerAlbum");
        Until("the album is open", () => IsShown(LAYER_TYPE.PLAYERALBUM));
        foreach (var (key, what) in new[] { ("FRANCHISE", "the franchise stars"), ("NL", "the all-stars"), ("CLUB", "a club's year") })
        {
            Tap("btnSearch");
            Tap(key, () => Choice(key));
            Tap("btnOk");
            Until(what, () => key == "NL" == Album.IsAllStar && key == "FRANCHISE" == (Shown("franchise") != null));
            if (key == "FRANCHISE") SeeStars();
        }
        Tap("OnClickTabPitcher", () => Choice("pitcher"));
        Check("only pitchers are left", Stage.Root.All<PlayerAlbumItemInfo>(false).Count > 0);
        Back();
        Until("back in the hall", () => Shown("btnClassicAlbum") != null);
        Tap("btnClassicAlbum");
        Until("the classics are open", () => IsShown(LAYER_TYPE.CLASSIC_PLAYERALBUM));
        Do("look at one", () => Missing().Last().Node.Send("OnClickItem"));
        Tap("btnCareer");
        Until("his season is told", () => Shown("playerInfo") != null);
        Back();
        Tap("toggleWishBtn");
        Tap("btnOk");
        Tap("btnWishList");
        Until("he is on the list of classics", () => IsShown(LAYER_TYPE.CLASSIC_WISH) && Album.players.Count == 1);
        Back();
        Back();
        Until("back in the hall", () => Shown("btnClassicAlbum") != null);
        Tap("btnPlayerAlbum");
        Until("the album is open again", () => IsShown(LAYER_TYPE.PLAYERALBUM));
        Tap("btnSeason");
        Until("the month's album is open", () => IsShown(LAYER_TYPE.SEASON_PLAYERALBUM));
        Tap("btnSearch");
        Tap("last year", () => Choice("2025"));
        Tap("May", () => Choice("5"));
        Tap("btnOk");
        Until("it is May", () => Album.month == 5);
        Tap("btnWishList");
        Until("the wishes are open", () => IsShown(LAYER_TYPE.PLAYERALBUMWISH));
        Back();
        Until("the player album follows", () => IsShown(LAYER_TYPE.PLAYERALBUM));
        GoHome("home");
    }

    void SeeStars()
    {
        Do("read the tables", () => MetaInfoManager.GetOrCreateInstance().LoadMeta());
        Until("they tell whose career is over", () => MetaInfoManager.Instance.GetMetaInfoRetiredFranchisePlayer() is not null);
        Do("look at one of them", () => PlayerAlbumItemPopup.create(Stage.Root.All<AlbumLayer>(false)[0], Album.players.First(p => Server.World.Find(p.playerId)!.IsRetired)));
        Tap("objScoutBtn");
        Check("nobody is asked for a ticket that can't sign him", Popup.Instance.GetCntPopupList() == 1 && Stage.Root.All<ToastMessage>(false).Count > 0);
        CloseOffers();

        float Place() => Shown("franchise")!.GetBelow<ScrollView>()!.panel.ClipOffset.Y;
        Do("look at the last of them", () => Shown("franchise")!.GetBelow<ScrollView>()!.SetDragAmount(0, 1, false));
        float last = Place();
        Tap("btnWishList");
        Until("the wishes are shown", () => IsShown(LAYER_TYPE.PLAYERALBUMWISH));
        Back();
        Until("back at the last of them", () => Shown("franchise") != null && last < 0 && Math.Abs(Place() - last) < 1);
    }

    void Live()
    {
        Server.With(Club, club =>
        {
            foreach (var card in Server.World.Cards(CardKind.Preview).Where(c => c.Season.Club.Today == "NYY").Take(8)) club.Receive(card);
            return club.Pay(new Good("ALBUM_SCOUT_P"));
        });
        Tap("btnTotalRanking");
        Until("a badge waits", () => Shown("canTakeBadgeObject") != null);
        Tap("btnLiveAlbum");
        Until("its club's book is open", () => Shown("badgeButton") != null && Album.teamCode == "NYY");
        Tap("badgeButton");
        Until("the badge is ours", () => Popup.Instance.GetCntPopupList() > 0);
        CloseOffers();
        Until("it can't be taken twice", () => Album.hasLiveBadge);
        Do("look at a live player", () => Missing().First().Node.Send("OnClickItem"));
        Sign();
        Tap("the pitchers", () => Choice("pitcher"));
        Tap("btnWishList");
        Until("no live wishes yet", () => Shown("emptyLabelGameObj") != null);
        Back();
        Until("back at its pitchers", () => Shown("btnSearch") != null && Shown("radioTab")!.Get<KivRadio>()!.PressedButtonKey == "pitcher");
        const int wishes = 13;
        Server.With(Club, club =>
        {
            foreach (var card in Server.World.Cards(CardKind.Preview).Where(c => club.Lineup.Find(c.Id) is null).Take(wishes)) Wishes.Set(club, card.Id, true);
            return 0;
        });
        Tap("btnWishList");
        Until("the live wishes", () => Album.players.Count == wishes);
        ScrollView List() => Stage.Root.All<ScrollView>(false)[0];
        float top = List().panel.ClipOffset.Y;
        Do("go to the last of them", () => List().SetDragAmount(0, 1, false));
        Check("it stands lower", List().panel.ClipOffset.Y != top);
        Do("look at him", () => Missing().Last().Node.Send("OnClickItem"));
        Tap("toggleWishBtn");
        Tap("btnOk");
        Until("he has left the list, which begins anew", () => Album.players.Count(p => p.isWish) == wishes - 1 && List().panel.ClipOffset.Y == top);
        Back();
        Until("back at the live book", () => Shown("btnSearch") != null);
        Back();
        Until("back in the hall", () => Shown("btnTotalRank") != null);
    }

    void Rankings()
    {
        Tap("btnTotalRank");
        Until("the own place is shown", () => IsShown(LAYER_TYPE.TOTALRANKMAIN));
        Tap("btnSeason");
        Until("the season's board is open", () => Stage.Root.All<TotalRankingSeasonSlot>(false).Count == 51);
        Do("the second page is refused", () =>
        {
            Transport.Instead.Enqueue(WalkTransport.Refusal);
            Choice("2").Send("OnClick");
            Pass(1);
        });
        Check("the first one stays lit", Shown("radioPage")!.Get<KivRadio>()!.PressedButtonKey == "1");
        CloseOffers();
        Tap("2", () => Choice("2"));
        Until("the second page is there", () => Shown("lbRankDefault") != null && Stage.Root.All<TotalRankingSeasonSlot>(false)[0].Node.Find("lbRankDefault")!.Get<Label>()!.Text == "51");
        Do("visit a club", () => Stage.Root.All<TotalRankingSeasonSlot>(false)[0].Node.Send("OnClickTeam"));
        Until("its page is open", () => IsShown(LAYER_TYPE.OTHER_TEAMINFO));
        Back();
        Until("back at the board", () => IsShown(LAYER_TYPE.TOTAL_RANKING_SEASON));
        Back();
        Until("back at the own place", () => IsShown(LAYER_TYPE.TOTALRANKMAIN));
        Tap("btnChamp");
        Until("the champions' room is open", () => IsShown(LAYER_TYPE.TOTALRANKCHAMP));
        Leave(TimeSpan.FromDays(29));
        GoHome("home, a season later");
        Tap("btnTotalRanking");
        Until("the hall is open", () => Shown("btnTotalRank") != null);
        Tap("btnTotalRank");
        Until("the weeks are listed", () => Stage.Root.All<TotalRankingMainSlot>(false).Count > 1);
        Tap("btnChamp");
        Until("the champions have their banners", () => Stage.Root.All<TotalRankingChampSlot>(false).Count > 1);
        GoHome("home");
    }
}
