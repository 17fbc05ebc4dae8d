using Server;

namespace Tests;

/// <summary>A club's players in the client, with the real server behind them.</summary>
public sealed class PlayerProfileTests : SceneTest
{
    ServerHost host = null!;
    PlayerList list = null!;
    PlayerProfileLayer profile = null!;

    public override void Dispose()
    {
        if (host is not null) Finish(host.DisposeAsync().AsTask());
        base.Dispose();
    }

    // The club with this card more, its list, and the card's profile.
    int Open(CardKind kind, Action<OwnCard>? grown = null)
    {
        var login = Finish(Begin());
        KivNet.API_SERVER = host.Server.ApiAddress;
        int id = host.Server.With(host.Club, club =>
        {
            var card = host.Server.World.Cards(kind).First(c => !c.IsPitcher && club.Lineup.Find(c.Id) is null);
            club.Receive(card);
            grown?.Invoke(club.Lineup.Find(card.Id)!);
            club.Pay(new Good(Good.Ap, 100_000));
            return card.Id;
        });
        GameContent.SignIn(Finish(host.LogIn("4711471147114711")));
        var server = KivNet.Transport;
        var screen = GameContent.Show("PlayerListLayer");       // its previews have another one
        KivNet.Transport = server;
        screen.Get<PlayerListLayer>()!.SetCurrLayer();
        (list, profile) = (screen.GetBelow<PlayerList>()!, screen.All<PlayerProfileLayer>(true)[0]);
        screen.Get<PlayerListLayer>()!.ShowProfile(GameContext.Instance.GetRoster().GetPlayer(id)!);
        Run(.4f);
        Until(() => !Indicator.Instance.isVisible());           // while a request is under way, nothing can be touched
        return id;

        async Task<ServerHost> Begin() => host = await ServerHost.WithClub();
    }

    [Fact]
    public void A_player_who_left_meanwhile_is_told_of_and_gone_from_the_list()
    {
        int id = Open(CardKind.Normal);
        int before = list.Players.Count();
        host.Server.With(host.Club, club => { club.Release(id); return 0; });
        TapOn("toggleLock");
        Until(() => Popup.Instance.Contains("notExistTeamPlayerPopup"));
        Run(.4f);
        Popup.Instance.GetTopMost()!.Get<UIAlertPopup>()!.onOkBtnClick();
        Run(.2f);
        Assert.True(list.Node.ActiveInTree);
        Assert.Equal(before - 1, list.Players.Count());
        Assert.DoesNotContain(list.Players, p => p.playerId == id);
    }

    [Fact]
    public void The_way_back_shows_a_player_as_he_is_now_on_the_same_page_and_passes_over_one_who_left()
    {
        int id = Open(CardKind.Normal);
        bool Reopens() => UILobby.Instance.moveBackScene(LAYER_TYPE.PLAYER_PROFILE, null);
        var now = GameContext.Instance.GetRoster().GetPlayer(id)!.Clone();
        now.isLock = true;
        GameContext.Instance.GetRoster().UpdatePlayer(now);
        profile.SetPanelType(PlayerProfileLayer.PANEL_TYPE.TRAINING);
        Assert.True(Reopens());
        PlayerProfileLayer? alone = null;
        Until(() => (alone = stage.Root.All<PlayerProfileLayer>(false).FirstOrDefault(p => p.PlayerListLayer == null)) is { CurrentPlayer.isLock: true } && alone.Node.All<PlayerProfileTraining>(false).Any());
        Assert.True(alone!.Node.Find("btnNext")!.Active);       // to the next in the list, as before
        LinkController.PlayerProfileMoveLayer(now, 0);
        Until(() => alone == null);
        Assert.True(Reopens());
        Run(.2f);
        Assert.False(stage.Root.All<PlayerProfileLayer>(false).Single(p => p.PlayerListLayer == null).Node.Find("btnNext")!.Active);      // he wasn't opened out of the list
        GameContext.Instance.GetRoster().RemovePlayer(id);
        Assert.False(Reopens());
    }

    [Fact]
    public void A_price_is_shown_first_and_paid_once()
    {
        int id = Open(CardKind.Normal, own => own.Injury = 3);
        int ap = GameContext.getAp();
        TapOn("btnRecover");
        Until(() => Popup.Instance.Contains("playerRecoverConfirm"));
        Run(.4f);
        int price = int.Parse(stage.Root.GetBelow<PlayerConfirm>()!.Node.Find("lbSum")!.Get<Label>()!.Text, System.Globalization.NumberStyles.AllowThousands, System.Globalization.CultureInfo.InvariantCulture);
        var yes = stage.Root.GetBelow<PlayerConfirm>()!.Node.All<KivButton>().Last().Node;
        Tap(yes);
        Tap(yes);                                               // before the answer
        Until(() => profile.CurrentPlayer.injuryState == 0 && !Indicator.Instance.isVisible());        // no request is under way
        Assert.Equal((ap - price, ap - price), (GameContext.getAp(), host.Server.With(host.Club, club => club.Count(Good.Ap))));
    }

    [Fact]
    public void One_press_leads_from_a_player_with_new_points_to_the_next()
    {
        Open(CardKind.Normal);
        int[] risen = host.Server.With(host.Club, club =>
        {
            int[] ids = [club.Lineup.Startings[1].Card, club.Lineup.Startings[6].Card, club.Lineup.Starters[2]];
            foreach (int id in ids) club.Lineup.Find(id)!.Lv = 3;
            return ids;
        });
        LinkController.OpenTraining(risen[0]);
        PlayerProfileLayer? Alone() => stage.Root.All<PlayerProfileLayer>(false).FirstOrDefault(p => p.PlayerListLayer == null);
        Until(() => Alone() != null && !Indicator.Instance.isVisible());
        Run(.4f);
        foreach (int next in new[] { risen[1], risen[2], risen[0] })
        {
            Until(() => !Indicator.Instance.isVisible());
            Tap(Alone()!.Node.Find("btnNext")!);
            Run(.1f);
            Assert.Equal(next, Alone()!.CurrentPlayer.playerId);
        }
    }

    [Fact]
    public void Who_leafs_through_potentials_finds_them_again_after_a_card_without()
    {
        Open(CardKind.Season);
        TapOn("btnPrevious");
        profile.SetPanelType(PlayerProfileLayer.PANEL_TYPE.POTENTIAL);
        Assert.Equal(["0", "2"], new[] { "btnNext", "btnNext" }.Select(button =>
        {
            Until(() => !Indicator.Instance.isVisible());
            TapOn(button);
            return profile.m_radioTab.PressedButtonKey;
        }));
    }

    [Fact]
    public void The_instructor_tells_who_can_rise_and_the_chance_where_there_is_one()
    {
        Open(CardKind.Normal);
        foreach (var (kind, upgrades, expected, hasChance) in new[]
        {
            (PlayerType.SEASON, 1, "disabled", false), (PlayerType.SEASON, GameConstant.maxUpgradeCnt, "fullUp", false), (PlayerType.MONSTER, GameConstant.maxPayUpgradeCnt, "copies", false),
            (PlayerType.ULTIMATE_FA, GameConstant.maxPayUpgradeCnt, "fullUp", false), (PlayerType.MONSTER, 1, "available", true), (PlayerType.FRANCHISE, 1, "available", false),
        })
        {
            var card = profile.CurrentPlayer.Clone();
            (card.playerType, card.upgradeCnt, card.seasonBufStat) = (kind, upgrades, 2);
            profile.SetInfo(card, false);
            profile.SetPanelType(PlayerProfileLayer.PANEL_TYPE.TRAINING);
            Assert.Equal((expected, hasChance), (profile.Node.Find("switchUpgrade")!.Get<KivSwitch>()!.Case, profile.Node.Find("lbUpgradeChance")!.Active));
        }
    }

    [Fact]
    public void Sales_that_are_known_late_are_marked_on_the_page_that_is_open()
    {
        Open(CardKind.Monster);
        profile.SetPanelType(PlayerProfileLayer.PANEL_TYPE.TRAINING);
        StackContext2.Instance.DelParam(LAYER_TYPE.ROSTER);
        KivNet.Transport = new TestTransport { Answer = _ => """{"resultCode":"SUCCESS","data":{"upgradeSale":{"ratio":20,"eventEndDate":99999999999999}}}""" };
        profile.SetInfo(profile.CurrentPlayer, false);
        Assert.False(profile.Node.Find("goSaleUpgrade")!.Active);
        Run(.1f);
        Assert.True(profile.Node.Find("goSaleUpgrade")!.Active);
    }

    [Fact]
    public void A_pitcher_shows_all_innings_of_his_real_season()
    {
        Open(CardKind.Normal);
        var roster = GameContext.Instance.GetRoster();
        int id = roster.players.First(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER).playerId;
        Assert.Equal($"{host.Server.World.Find(id)!.Season.Record.pitIp}", roster.realRecords[id].Innings);
    }
}
