namespace Tests;

public sealed class PlayerListTests : SceneTest
{
    [Theory]
    [InlineData(PlayerType.NORMAL, 49, 40, true)]
    [InlineData(PlayerType.NORMAL, -3, 40, true)]
    [InlineData(PlayerType.NORMAL, 54, 50, true)]
    [InlineData(PlayerType.NORMAL, 79, 75, true)]
    [InlineData(PlayerType.NORMAL, 120, 80, true)]
    [InlineData(PlayerType.NORMAL, 79, 80, false)]
    public void A_filter_by_overall_takes_what_lies_in_its_steps(PlayerType kind, int overall, int step, bool passes)
    {
        var filter = new PlayerFilter(true);
        filter.overalls = [step];
        Assert.Equal(passes, filter.Check(new() { playerType = kind }, overall));
    }

    [Fact]
    public void Kinds_that_cannot_be_chosen_pass_only_while_all_are()
    {
        var filter = new PlayerFilter(true);
        var live = new Player { playerType = PlayerType.LIVE };
        Assert.True(filter.Check(live, 60));
        filter.playerTypes.Remove(PlayerType.NORMAL);
        Assert.False(filter.Check(live, 60));
    }

    [Theory]
    [InlineData("BOS", 2020, PlayerType.NORMAL, true)]
    [InlineData("OLD", 2020, PlayerType.NORMAL, true)]             // his club has another name today
    [InlineData("SEA", 2020, PlayerType.NORMAL, false)]
    [InlineData("BOS", 2019, PlayerType.NORMAL, false)]
    [InlineData("BOS", 1987, PlayerType.CLASSIC, false)]           // older than any year on offer
    [InlineData("BOS", 1987, PlayerType.FRANCHISE, true)]          // stands for all his years
    public void A_choice_of_clubs_and_years_lists_no_others(string club, int year, PlayerType kind, bool passes)
    {
        GameConstant.Init(Json("""{"filterYears": [2019, 2020], "filterTeamCodes": ["BOS", "SEA"], "familyTeamCodes": {"BOS": ["BOS", "OLD"]}}"""));
        var filter = new PlayerFilter(true) { teamCodes = ["BOS"], years = [2020] };
        Assert.Equal(passes, filter.Check(new() { teamCode = club, year = year, playerType = kind }, 60));
    }

    [Fact]
    public void What_a_token_is_for_stands_above_the_one_that_was_pressed()
    {
        var screen = GameContent.Show("PlayerAdvanceMainLayer");
        Run(.4f);
        Node tip = screen.Find("tip")!, pointer = screen.Find("pointer")!;
        foreach (var name in new[] { "Ball", "Bat" })
        {
            var token = screen.Find(name)!;
            Tap(token);
            Run(.1f);
            Assert.True(tip.Active);
            Assert.Equal(token.Position.X, pointer.Position.X, 1f);
        }
        Tap(screen.Find("Bat")!);
        Assert.False(tip.Active);
    }

    [Fact]
    public void The_roster_is_searched_for_cards_that_may_reach_a_higher_level()
    {
        var screen = GameContent.Show("PlayerMaxLvUpgradeLayer").GetBelow<PlayerMaxLvUpgradeLayer>()!;
        KivNet.Transport = new TestTransport { Answer = _ => """
            {"resultCode":"SUCCESS","data":{"startings":[],"backupIds":[],"spIds":[],"rpIds":[],"cpIds":[],"players":[{"playerId":1,"playerType":"M","upgradeCnt":99},{"playerId":2,"playerType":"M"},{"playerId":3,"playerType":"A","upgradeCnt":99},
             {"playerId":4,"playerType":"M","upgradeCnt":99,"bonusMaxLv":99}]}}
            """ };
        screen.dataUseMode = PlayerMaxLvUpgradeLayer.DataUseMode.Client;
        screen.SetInfo(JsonNode.Parse(Content.Templates.Sample("PlayerMaxLvUpgradeLayer")!)!);
        Run(.1f);
        Assert.Equal([1], screen.Node.GetBelow<KivFastGrid>()!.m_listData.Cast<PlayerAdvancePlayerListItem>().Select(i => i.Player.playerId));
    }

    [Fact]
    public void A_card_that_is_too_dear_can_be_looked_at_without_being_locked_in_the_list()
    {
        var screen = GameContent.Show("PlayerMaxLvUpgradeLayer");
        var slots = screen.All<PlayerAdvanceSlot>(false).ToList();
        bool[] canRise = [.. slots.Select(slot =>
        {
            slot.Node.Send("OnClick");
            return screen.Find("button_playerLevelUp")!.Get<KivButton>()!.IsEnable();
        })];
        Assert.Contains(false, canRise);
        Assert.DoesNotContain(slots, slot => slot.Node.Find("goDisable")!.Active);
    }

    [Fact]
    public void The_list_sorts_by_each_head_and_the_other_way_round_when_it_is_pressed_again()
    {
        var screen = GameContent.Show("PlayerListLayer");
        var list = screen.GetBelow<PlayerList>()!;
        Run(.1f);
        int[] Now(Func<TeamPlayer, int> figure) => [.. list.Players.Select(figure)];
        int Overall(TeamPlayer p) => p.GetOverall(StatType.STAT_TYPE_NORMAL);
        Assert.True(Now(Overall).Distinct().Count() > 3);
        Assert.Equal(Now(Overall).OrderDescending(), Now(Overall));

        Tap(screen.Find("btnHd03")!);
        Assert.Equal(Now(p => p.GetPower(0)).OrderDescending(), Now(p => p.GetPower(0)));
        Tap(screen.Find("btnHd03")!);
        Assert.Equal(Now(p => p.GetPower(0)).Order(), Now(p => p.GetPower(0)));
        Tap(screen.Find("btnHd01")!);
        Tap(screen.Find("btnHd01")!);                   // the level's column is never marked
        Assert.Equal(Now(p => p.lv).Order(), Now(p => p.lv));
        Tap(screen.Find("btnSortName")!);
        Assert.Equal(list.Players.Select(p => p.name).Order(StringComparer.InvariantCulture), list.Players.Select(p => p.name));

        Tap(screen.All<KivToggleButton>().First(b => b.Key == "PITCHER").Node);
        Assert.Equal(GameContext.Instance.GetRoster().players.Count(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER), list.Players.Count());
        Assert.All(list.Players, p => Assert.Equal(PlayerCategory.PLAYER_CATEGORY_PITCHER, p.playerCategory));
        Assert.Equal(Now(Overall).OrderDescending(), Now(Overall));
    }

    [Fact]
    public void Who_was_trained_on_his_page_then_stands_in_his_new_place()
    {
        var screen = GameContent.Show("PlayerListLayer");
        var layer = screen.GetBelow<PlayerListLayer>()!;
        var list = screen.GetBelow<PlayerList>()!;
        Run(.1f);
        var player = list.Players.Last();
        layer.ShowProfile(player);
        player = player.Clone();
        player.trContact = player.trPower = player.trBattingEye = player.trSpeed = player.trDf = 300;
        GameContext.Instance.UpdatePlayer(player);
        layer.ShowList();
        Assert.Equal(player.playerId, list.Players.First().playerId);
    }

    [Fact]
    public void Who_has_not_pitched_comes_after_the_others_from_the_lowest_run_average_on_too()
    {
        var screen = GameContent.Show("PlayerListLayer");
        var list = screen.GetBelow<PlayerList>()!;
        Run(.1f);
        Tap(screen.All<KivToggleButton>().First(b => b.Key == "PITCHER").Node);
        var (worse, best) = (list.Players.ElementAt(1).playerId, list.Players.ElementAt(2).playerId);
        var records = GameContext.Instance.GetRoster().leagueRecords;
        records.Clear();
        records[worse] = new(Json("""{"pitG": 2, "pitEra": 4.5}"""));
        records[best] = new(Json("""{"pitG": 1, "pitEra": 0}"""));
        foreach (int[] order in new[] { new[] { worse, best }, [best, worse] })
        {
            Tap(screen.Find("btnHd07")!);
            Assert.Equal(order, list.Players.Take(2).Select(p => p.playerId));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_has_the_ratings_and_the_games_on_his_page_that_the_list_told(bool isLadder)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LADDER;            // wherever the player came from
        var screen = GameContent.Show("PlayerListLayer");
        Run(.1f);
        var row = screen.All<PlayerListRow>(false).First().Node;
        string[] told = [.. row.All<KivColorChanger>(false).Where(c => c.Node.Name.Contains("listLbRecord")).Select(c => c.Node.Get<Label>()!.Text)];
        if (isLadder) Tap(screen.Find("toggleLeagueLadder")!);
        Tap(row);
        Run(.1f);
        Assert.Equal(told, screen.GetBelow<PlayerProfileInfo>()!.Node.All<PlayerProfileTrainingSlot>(false).Select(s => s.Node.Find("lbStat")!.Get<Label>()!.Text));
        Assert.Equal(isLadder, screen.Find("lbLadderTitle")!.ActiveInTree);
    }

    [Theory]
    [InlineData("btnHd03", 1)]
    [InlineData("btnHd03", 2)]                  // the other way round
    [InlineData("btnSortName", 1)]
    [InlineData("toggleLeagueLadder", 1)]
    public void Only_the_way_back_finds_the_list_as_it_was(string head, int taps)
    {
        GameContent.SignIn();
        var lobby = UILobby.Instance;
        string[] Rows() => [.. lobby.currentLayer!.Node.All<PlayerListRow>(false).OrderBy(r => r.Index).Select(r => string.Join(' ', r.Node.All<Label>().Select(l => l.Text)))];
        void Do(Action act)
        {
            act();
            Run(.5f);
        }
        void Back() => Do(() => lobby.currentLayer!.OnClickBack());
        Do(() => lobby.SetLayerType(LAYER_TYPE.TEAM_STRATEGY));
        Do(() => lobby.SetLayerType(LAYER_TYPE.PLAYER_LIST));
        var first = Rows();
        for (int i = 0; i < taps; i++) Tap(lobby.Node.Find(head)!);
        var sorted = Rows();
        Assert.NotEqual(first, sorted);
        Do(() => lobby.Node.All<PlayerListRow>().First().Node.Send("OnClick"));
        Do(() => lobby.SetLayerType(LAYER_TYPE.TEAM_STRATEGY));
        Back();
        Back();
        Assert.Equal(sorted, Rows());
        Back();
        Do(() => lobby.SetLayerType(LAYER_TYPE.PLAYER_LIST));
        Assert.Equal(first, Rows());
    }

    [Fact]
    public void Sorted_by_a_column_of_another_page_the_list_comes_back_in_the_order_of_the_one_in_its_place()
    {
        GameContent.SignIn();
        var lobby = UILobby.Instance;
        void Do(Action act)
        {
            act();
            Run(.5f);
        }
        Do(() => lobby.SetLayerType(LAYER_TYPE.TEAM_STRATEGY));
        Do(() => lobby.SetLayerType(LAYER_TYPE.PLAYER_LIST));
        Tap(lobby.Node.Find("btnRight")!);
        Tap(lobby.Node.Find("btnHd03")!);
        Do(() => lobby.Node.All<PlayerListRow>().First().Node.Send("OnClick"));
        Do(() => lobby.SetLayerType(LAYER_TYPE.TEAM_STRATEGY));
        for (int i = 0; i < 2; i++) Do(() => lobby.currentLayer!.OnClickBack());
        int[] power = [.. lobby.currentLayer!.Node.GetBelow<PlayerList>()!.Players.Select(p => (int)p.GetPower(StatType.STAT_TYPE_NORMAL))];
        Assert.Equal(power.OrderDescending(), power);
    }

    [Fact]
    public void Who_is_new_is_marked_until_the_list_was_seen()
    {
        var screen = GameContent.Show("PlayerListLayer");
        var player = screen.GetBelow<PlayerList>()!.Players.First();
        player.bNew = true;
        Run(.1f);
        Assert.True(player.IsNew());
        screen.DestroyNow();
        Assert.False(player.IsNew());

        // Another club with such a card hasn't seen it, and takes nothing from the first one.
        var club = GameContext.Instance.GetTeam();
        GameContext.Instance.SetTeam(new() { teamId = club.teamId + 1 });
        Assert.True(player.IsNew());
        SeenCards.Instance.Add([new() { playerId = -1, bNew = true }]);
        GameContext.Instance.SetTeam(club);
        Assert.False(player.IsNew());

        // Who comes back is new again, also after a restart.
        var roster = GameContext.Instance.GetRoster();
        roster.RemovePlayer(player.playerId);
        roster.AddPlayerWithUpgrade(player);
        Assert.True(player.IsNew());
        Assert.False(new SeenCards().Contains(player.playerId));
    }

    [Fact]
    public void The_filter_popup_works_on_the_list_and_cancelling_undoes_it()
    {
        var screen = GameContent.Show("PlayerListLayer");
        var list = screen.GetBelow<PlayerList>()!;
        Run(.1f);
        int all = list.Players.Count();
        Node Popup() => stage.Root.GetBelow<PlayerFilterPopup>()!.Node;
        KivToggleButton Button(string key) => Popup().All<KivToggleButton>().First(b => b.Key == key);
        void Open()
        {
            Tap(screen.Find("btnOption")!);
            Run(.5f);
        }

        Open();
        Tap(Button("MONSTER").Node);
        Tap(Popup().Find("btnConfirm")!);
        Run(.5f);
        int without = list.Players.Count();
        Assert.InRange(without, 1, all - 1);
        Assert.DoesNotContain(list.Players, p => p.playerType == PlayerType.MONSTER);

        Open();
        Assert.False(Button("MONSTER").IsSelected);
        Tap(Button("SPECIAL").Node);
        Tap(Popup().Find("btnBack")!);
        Run(.5f);
        Open();
        Assert.True(Button("SPECIAL").IsSelected);
        Tap(Button("MONSTER").Node);
        Tap(Popup().Find("btnConfirm")!);
        Run(.5f);
        Assert.Equal(all, list.Players.Count());
    }
}
