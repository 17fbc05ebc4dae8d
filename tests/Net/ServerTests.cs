namespace Tests;

/// <summary>The client's requests against the real server.</summary>
public sealed class ServerTests : SceneTest
{
    readonly ServerHost host;

    public ServerTests()
    {
        host = Finish(Task.Run(() => ServerHost.Start()));
        KivNet.API_SERVER = host.Server.ApiAddress;
    }

    public override void Dispose()
    {
        Finish(Task.Run(() => host.DisposeAsync().AsTask()));
        base.Dispose();
    }

    [Fact]
    public void A_new_player_founds_a_club_and_takes_a_gift_of_choice()
    {
        KivNetAPI.GetMainInfo(null, null);
        Until(() => stage.Root.GetBelow<CommonOKPopup>() != null);              // the session has ended before it began
        Assert.Equal(host.Clock.Now, GameData.Instance.ServerTime, 1000d);

        var core = Ask(success => KivNetAPI.GetCorePlayers(null, "BOS", success));
        int Player(string kind) => JsonUtils.GetInt(core[kind]![0], "playerId");
        var login = Ask(success => KivNetAPI.RegisterTeam(null, "NEXO_GUEST", "0815081508150815", "device", "BOS", Player("fielders"), Player("pitchers"), "", success));
        KivNet.SetSessionToken(JsonUtils.GetString(login, KivNet.sessionTokenKey));
        GameContext.Instance.SetTeam(new(login["team"]));

        var gifts = Ask(success => KivNetAPI.GetPostBox(null, success))["gifts"]!.AsArray();
        int star = JsonUtils.GetInt(gifts.First(g => JsonUtils.GetString(g, "coreRewardCode") == "E_PLAYER_TEAM_M_G"), "teamGiftId");
        JsonNode? taken = null;
        Take("");
        Until(() => stage.Root.GetBelow<SelectTeamConfirmPopup>() != null);
        stage.Root.GetBelow<SelectTeamConfirmPopup>()!.Call("OnClickOK");
        Until(() => taken is not null);
        Assert.Equal("BOS", (string?)taken!["reward"]!["playerGets"]![0]!["player"]!["teamCode"]);

        void Take(string option) => KivNetAPI.ReceiveGift(null, star, option, data =>
        {
            if (JsonUtils.GetBool(data, "IsOptionRequire")) Take(JsonUtils.GetString(data, "option")); else taken = data;
        });
    }

    [Fact]
    public void Cards_club_and_tables_are_read_as_the_server_means_them()
    {
        var login = Finish(Task.Run(() => host.Found("4711471147114711")));
        GameContent.SignIn(login);
        var roster = GameContext.Instance.GetRoster()!;
        Assert.Equal(JsonUtils.GetInt(login["team"], "overall"), roster.GetOverall());

        var tables = MetaInfoManager.GetOrCreateInstance();
        tables.LoadMeta();
        Until(() => new object?[]
        {
            tables.GetMetaInfoItem(), tables.GetMetaInfoTrait(), tables.GetMetaInfoSkill(), tables.GetMetaInfoPlayer(), tables.GetMetaInfoTacTic(), tables.GetMetaInfoTraitExchange(),
            tables.GetMetaInfoGuideMission(), tables.GetMetaInfoPlayerPopularity(), tables.GetMetaInfoInventory(), tables.GetMetaInfoRetiredFranchisePlayer(),
            tables.GetMetaInfoAvailableAdvancePlayerNormal(), tables.GetMetaInfoAvailableAdvancePlayerSpecial(), tables.GetMetaInfoAvailableAdvancePlayerMonster(),
            tables.GetMetaInfoAvailableAdvancePlayerFA(),
        }.All(t => t is not null));
        Assert.All(roster.players, p => Assert.Equal(p.name, tables.GetMetaInfoPlayer()!.dictMetaPlayer[p.playerId].name));
    }

    [Fact]
    public void A_player_takes_the_field_and_leads_the_league_with_the_overall_and_the_highest_level_of_his_card()
    {
        GameContent.SignIn(Finish(Task.Run(() => host.Found("4711471147114711"))));
        Finish(Task.Run(() => host.Post("/leagues/@current/proceed")));
        int overall = host.Server.With(host.Club, club =>
        {
            string[] moods = ["G2", "N", "B2"];
            foreach (var (no, own) in club.Lineup.Cards.Index()) (own.Feeling, own.Tiredness, own.Injury, own.BonusMaxLv) = (moods[no % moods.Length], no % 2 * 80, no % 5 / 4, no % 3);
            foreach (int i in Enumerable.Range(0, club.Lineup.Equipment.Length)) club.Lineup.Equipment[i] = 7 + i % 5;
            return club.Overall;
        });
        var roster = new TeamRoster(Finish(Task.Run(() => host.Get("/roster"))));
        Assert.Equal(overall, roster.GetOverall());
        var game = Finish(Task.Run(() => host.Post("/leagues/@current/play", ("playForce", "true"))))["gameResult"]!;
        var side = new GameResultTeamSet(game, (int)game["homeTeam"]!["teamId"]! == host.Club ? "home" : "away", false);
        static (int, int) Shown(Player player) => (player.GetOverall(StatType.STAT_TYPE_NORMAL), player.GetCurrentMaxLevel());
        Assert.All(side.startings.Select(s => s.playerId).Append(side.pitcherIds[0]), id => Assert.Equal(Shown(roster.GetPlayer(id)!), Shown(side.players[id])));

        roster = new(Finish(Task.Run(() => host.Get("/roster"))));                  // the game has changed moods
        var leaders = new LeagueRanks(Finish(Task.Run(() => host.Get("/leagues/@current/ranks")))).records.Values.SelectMany(r => r).Where(r => r.myPlayer).ToList();
        Assert.NotEmpty(leaders);
        static int[] Ratings(TeamPlayer p) => [p.GetContact(StatType.STAT_TYPE_NORMAL), p.GetPower(StatType.STAT_TYPE_NORMAL), p.GetMovement(StatType.STAT_TYPE_NORMAL), p.GetControl(StatType.STAT_TYPE_NORMAL)];
        Assert.All(leaders, l =>
        {
            var own = roster.GetPlayer(l.player!.playerId)!;
            Assert.Equal(Shown(own), Shown(l.player));
            Assert.Equal(Ratings(own), Ratings(l.player));
        });
    }

    JsonNode Ask(Action<KivNetAPI.SuccessCallback> operation)
    {
        JsonNode? answer = null;
        operation(data => answer = data);
        Until(() => answer is not null);
        return answer!;
    }
}
