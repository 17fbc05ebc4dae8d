namespace Tests;

public class AcquisitionTests : SceneTest
{
    readonly TestTransport transport = new();
    readonly List<string> seen = [];            // the popups on top, in order
    readonly List<int> points = [];             // the AP that the club shows, in order
    int ends;

    public AcquisitionTests()
    {
        GameContent.SignIn();
        KivNet.Transport = transport;
    }

    static PlayerGet Got(string type, int playerId = 1002, int refundAp = 0, bool isWish = false)
    {
        var own = GameContext.Instance.GetRoster().GetPlayer(playerId)!;
        return new() { type = type, player = own, oldPlayer = own, newPlayer = own, refundAp = refundAp, isWish = isWish };
    }

    void Present(PlayerGetAppear appear, PlayerGetUpdateMode mode, params PlayerGet[] cards) =>
        PlayerGetPopup.create(appear, [.. cards], () => ends++, mode, null, false, null);

    // Lets everything run to its end, and confirms each result.
    void Watch(Action<PlayerGetPopup_Result>? before = null)
    {
        Note();
        for (int i = 0; i < 3000 && ends == 0; i++)
        {
            Run(.02f);
            Note();
            switch (Popup.Instance.GetTopMost()?.Get<UIPopup>())
            {
                case DefaultErrorPopup refusal: refusal.onCloseClick(); break;
                case PlayerGetPopup_Result result and not PlayerGetPopup_Result_Refund:
                    before?.Invoke(result);
                    result.OnClickOk();
                    break;
            }
        }
        Assert.Equal((1, 0), (ends, Popup.Instance.GetCntPopupList()));
    }

    void Note()
    {
        if (GameContext.getAp() != points.LastOrDefault(-1)) points.Add(GameContext.getAp());
        if (Popup.Instance.GetTopMost()?.Name.Split('_', 2) is [_, var name] && seen.LastOrDefault() != name) seen.Add(name);
    }

    [Fact]
    public void A_live_pack_is_dealt_and_then_tells_of_wishes_and_of_the_cards_that_the_club_had()
    {
        CommonRecvPackPopup.create([Got("NEW", 1001), Got("NEW", 1007, isWish: true), Got("UPGRADE", 1003), Got("MAX_LV_UP", 1004), Got("REFUND", 1002, refundAp: 300)], "", () => ends++, false);
        var popup = Popup.Instance.GetTopMost()!.Get<CommonRecvPackPopup>()!;
        popup.onBackBtnClick();
        Until(() => popup.Node.Find("goBtnOk")!.Active);
        Assert.Equal(3, popup.Node.All<CommonRecvPackSlot>().Count(s => s.Node.Find("goOwned")!.ActiveInTree));
        popup.onBackBtnClick();
        Watch();
        Assert.Equal(["result_wish", "result_upgrade", "result_maxLvUp", "result_refund"], seen.Where(s => s.StartsWith("result")));
    }

    [Fact]
    public void Each_card_is_revealed_and_then_shows_what_it_did()
    {
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE,
            Got("NEW", 1005), Got("NEW", 1007, isWish: true), Got("UPGRADE", 1001), Got("ADVANCE"), Got("MAX_LV_UP", 1003), Got("REFUND", 1009), Got("MIGRATION"));
        Watch();
        Assert.Equal(["appear_ultimate", "result_new", "appear_monster", "result_wish", "appear_classic", "result_upgrade",
            "appear_special_3", "result_maxLvUp", "appear_normal", "result_refund", "appear_special_3", "result_migration"], seen);
    }

    [Theory]
    [InlineData(null, "monster")]
    [InlineData("PACK_LEAGUE_NL", "nocturne")]
    [InlineData("PACK_TEAM_SEA", "team")]
    [InlineData("PACK_TUTORIAL", "starter")]
    [InlineData("PACK_PLAYER_C_BP", "classic-pitch")]
    [InlineData("item/pack-aurora", "aurora")]
    public void A_card_comes_out_of_the_pack_that_was_bought(string? pack, string picture)
    {
        PlayerGetPopup.create(PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL, Got("NEW", 1007), null, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, null, false, pack);
        Assert.Equal("item/pack-" + picture, Popup.Instance.GetTopMost()!.Find("packTop")!.Get<Sprite>()!.SpriteName);
    }

    [Fact]
    public void Each_card_of_a_reward_comes_out_of_its_own_pack_or_out_of_the_light()
    {
        PlayerGet league = Got("NEW"), promised = Got("NEW", 1007);
        (league.pack, promised.pack) = ("PACK_LEAGUE_NL", "");
        var packs = new HashSet<string>();
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, league, promised);
        while (ends == 0)
        {
            Run(.02f);
            if (Popup.Instance.GetTopMost()?.Get<UIPopup>() is PlayerGetPopup_Appear reveal) packs.Add(reveal.Node.Find("pack")!.ActiveInTree ? reveal.Node.Find("packTop")!.Get<Sprite>()!.SpriteName : "");
            if (Popup.Instance.GetTopMost()?.Get<UIPopup>() is PlayerGetPopup_Result result) result.OnClickOk();
        }
        Assert.Equal(["item/pack-nocturne", ""], packs);
    }

    [Fact]
    public void No_picture_tells_the_result_before_its_clip()
    {
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, Got("UPGRADE", 1001));
        PlayerGetPopup_Result? result = null;
        Until(() => (result = Popup.Instance.GetTopMost()!.Get<PlayerGetPopup_Result>()) != null);
        Assert.Equal(0, result!.Node.Find("info")!.Get<Widget>()!.FinalAlpha);
        Run(.1f);
        Assert.False(result.Node.Find("info")!.Active);
        Assert.True(result.Node.Find("rays")!.Get<Widget>()!.IsVisible);
    }

    [Theory]
    [InlineData(PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, 1000, "500 800 1000")]
    [InlineData(PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, 400, "0 300 400")]
    [InlineData(PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL, 1000, "1000 1300 1500")]
    [InlineData(PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, 1000, "1000")]
    public void Refunds_arrive_in_the_status_bar_one_by_one(PlayerGetUpdateMode mode, int ap, string shown)
    {
        GameContext.Instance.GetTeam().ap = ap;
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_NORMAL, mode, Got("REFUND", refundAp: 300), Got("REFUND", refundAp: 200));
        Watch();
        Assert.Equal(shown, string.Join(" ", points));
    }

    [Fact]
    public void A_lock_is_sent_when_it_has_changed_and_a_refusal_ends_nothing()
    {
        var answers = new Queue<string?>(["""{"resultCode":"SUCCESS","data":{}}""", """{"resultCode":"SOME_ERROR"}"""]);
        transport.Answer = _ => answers.Dequeue();
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_NORMAL, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, Got("NEW", 1001), Got("NEW", 1002), Got("NEW", 1003), Got("NEW", 1005));
        int card = 0;
        Watch(result =>
        {
            if (card++ == 0) return;
            for (int taps = card == 2 ? 2 : 1; taps > 0; taps--) result.Node.Find("toggleLock")!.Get<KivToggleButton>()!.OnClick();
        });
        Assert.Equal([1003, 1005], transport.Requests.Select(r => int.Parse(r.Url.Split('/')[^2])));
        var roster = GameContext.Instance.GetRoster();
        Assert.Equal((true, false), (roster.GetPlayer(1003)!.isLock, roster.GetPlayer(1005)!.isLock));
    }

    [Fact]
    public void A_second_copy_comes_with_the_lock_that_the_first_was_given()
    {
        transport.Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";
        PlayerGet first = Got("NEW", 1003), second = Got("UPGRADE", 1003);
        second.newPlayer = new(JsonNode.Parse("""{"playerId": 1003}""")!);              // as it was sent
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_NORMAL, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NONE, first, second);
        var locks = new List<bool>();
        Watch(result =>
        {
            var toggle = result.Node.Find("toggleLock")!.Get<KivToggleButton>()!;
            locks.Add(toggle.IsSelected);
            if (locks.Count == 1) toggle.OnClick();
        });
        Assert.Equal([false, true], locks);
    }

    [Fact]
    public void Who_signs_anew_keeps_his_lock_until_it_is_opened()
    {
        transport.Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";
        GameContext.Instance.GetRoster().GetPlayer(1003)!.isLock = true;
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_FA_MIGRATION, PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL, Got("FA_MIGRATION", 1003));
        PlayerGetPopup_Result_New? result = null;
        Until(() => (result = Popup.Instance.Node.GetBelow<PlayerGetPopup_Result_New>()) != null);
        var toggle = result!.Node.Find("toggleLock")!.Get<KivToggleButton>()!;
        Assert.True(toggle.IsSelected);
        toggle.OnClick();
        result.OnClickOk();
        Until(() => ends == 1);
        Assert.False(GameContext.Instance.GetRoster().GetPlayer(1003)!.isLock);
    }

    [Theory]
    [InlineData("appear_simple", PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, 1300)]
    [InlineData("result_new", PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_ADJUST, 1300)]
    [InlineData("result_new", PlayerGetUpdateMode.PLAYER_GET_UPDATE_MODE_NORMAL, 1000)]
    public void Who_asked_hears_of_the_end_even_when_something_closes_all_popups(string when, PlayerGetUpdateMode mode, int ap)
    {
        GameContext.Instance.GetTeam().ap = ap;
        Present(PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE, mode, Got("NEW"), Got("REFUND", refundAp: 300));
        Assert.Equal(1000, GameContext.getAp());
        for (int i = 0; i < 200 && !seen.Contains(when); i++, Note()) Run(.02f);
        Popup.Instance.HideAll();
        Run(.1f);
        Assert.Equal((1, 1300), (ends, GameContext.getAp()));
    }

    // ---- packs

    CardPackGetPopup Open(params PlayerGet[] cards)
    {
        CardPackGetPopup.Create([.. cards], null, "", null);
        return Popup.Instance.GetTopMost()!.Get<CardPackGetPopup>()!;
    }

    [Fact]
    public void A_pack_reveals_one_card_after_the_other()
    {
        GameContext.Instance.GetTeam().ap = 1000;
        var (upgrade, better) = (Got("UPGRADE", 1001), GameContext.Instance.GetRoster().players.MaxBy(p => p.GetOverall(StatType.STAT_TYPE_NORMAL))!);
        upgrade.newPlayer = better;
        var pack = Open(Got("NEW"), Got("REFUND", refundAp: 300), Got("NEW", 1007, isWish: true), upgrade, Got("REFUND", 1005, 200), Got("MAX_LV_UP", 1003), Got("FA_MIGRATION"));
        var slots = new List<int>();
        for (int i = 0; i < 2000 && pack.CurrentSequence != CardPackGetPopup.CardPackSequence.FINISHED; i++)
        {
            Run(.02f);
            Note();
            Assert.Equal(pack.CurrentSequence == CardPackGetPopup.CardPackSequence.FINISHED, pack.Node.Find("btnClose")!.ActiveInTree);
            slots.Add(pack.Node.All<CardPackGetPopupSlot>().Count(s => s.CurrentState is not (CardPackGetPopupSlot.SlotState.NONE or CardPackGetPopupSlot.SlotState.FINISHED_RESULT)));
        }
        Assert.Equal((7, 1), (pack.CurrentIndex, slots.Max()));
        Assert.Equal([500, 800, 1000], points);
        Assert.Equal("1,000", pack.Node.Find("lbPurse")!.Get<Label>()!.Text);
        Assert.EndsWith("/roster/1007/lock", Assert.Single(transport.Requests).Url);
        Assert.True(pack.Node.GetBelow<ScrollView>()!.Enabled);
        var upgraded = pack.Node.All<CardPackGetPopupSlot>().Where(s => s.CurrentState == CardPackGetPopupSlot.SlotState.FINISHED_RESULT).ElementAt(3);
        Assert.Equal($"{better.GetOverall(StatType.STAT_TYPE_NATIVE)}", upgraded.Node.Find("lbPlate")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_pack_that_was_bought_unseen_is_torn_open_before_its_cards_come()
    {
        var pack = CardPackGetPopup.Create([Got("NEW"), Got("NEW")], null, "", null, "PACK_PLAYER_C_BP");
        bool HasCard() => pack.Node.All<CardPackGetPopupSlot>().Any(s => s.CurrentState != CardPackGetPopupSlot.SlotState.NONE);
        Run(.5f);
        Assert.Equal(("item/pack-classic-pitch", true, false), (pack.Node.Find("packBody")!.Get<Sprite>()!.SpriteName, pack.Node.Find("packBody")!.ActiveInTree, HasCard()));
        for (int i = 0; i < 1000 && pack.CurrentSequence != CardPackGetPopup.CardPackSequence.FINISHED; i++) Run(.02f);
        Assert.Equal((2, false), (pack.CurrentIndex, pack.Node.Find("packBody")!.ActiveInTree));
    }

    [Fact]
    public void A_large_pack_can_be_dragged_to_its_first_card_and_stays_there()
    {
        var pack = Open([.. Enumerable.Repeat(Got("NEW"), 10)]);
        for (int i = 0; i < 3000 && pack.CurrentSequence != CardPackGetPopup.CardPackSequence.FINISHED; i++) Run(.02f);
        Run(.5f);
        var first = pack.Node.All<CardPackGetPopupSlot>().First(s => s.CurrentState != CardPackGetPopupSlot.SlotState.NONE).Node;
        float Left() => first.ToWorld(default).X;
        float before = Left();
        stage.Touch.Down(300, 250);
        for (int i = 1; i <= 10; i++, Run(.02f)) stage.Touch.Move(300 + 80 * i, 250);
        stage.Touch.Up();
        Run(2);
        Assert.InRange(before, -2000, -stage.Width / 2);
        Assert.InRange(Left(), -stage.Width / 2, 0);
    }

    [Fact]
    public void A_pack_that_is_closed_early_leaves_the_club_all_its_points()
    {
        GameContext.Instance.GetTeam().ap = 1000;
        var pack = Open(Got("NEW"), Got("REFUND", refundAp: 300));
        Run(.5f);
        Assert.Equal(700, GameContext.getAp());
        pack.onBackBtnClick();
        Run(.1f);
        Assert.Equal((1000, 0), (GameContext.getAp(), Popup.Instance.GetCntPopupList()));
    }
}
