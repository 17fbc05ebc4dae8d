namespace Tests;

public sealed class BigCardTests : SceneTest
{
    const int FlipLayer = 50;

    public BigCardTests() => GameContent.SignIn();

    static TeamPlayer Someone(PlayerCategory category = PlayerCategory.PLAYER_CATEGORY_FIELDER) =>
        GameContext.Instance.GetRoster()!.players.First(p => p.playerCategory == category).Clone();

    static (PlayerCardBig Card, Node Front, Node Back) Show(bool isTouchable = true, float x = 0)
    {
        var node = Templates.Current.Create("bigPlayerCard");
        node.LocalPosition = new(x, 0, 0);
        var card = node.Get<PlayerCardBig>()!;
        card.SetInfo(new(Someone(), "ALL", isTouchable));
        return (card, node.Find("goFront")!, node.Find("goBack")!);
    }

    [Fact]
    public void A_card_turns_over_and_back_where_it_lies()
    {
        var (card, front, back) = Show(x: 200);
        int turns = 0;
        card.SetFlipFinishedCallback(() => turns++);
        Run(.1f);
        (bool, bool, int) Seen() => (front.Active, back.Active, front.Layer);

        card.Node.Find("goCollider")!.Send("OnClick");
        Run(.05f);
        Assert.Equal((true, false, FlipLayer), Seen());
        var camera = stage.CameraOf(front);
        Assert.Equal(22, camera.FieldOfView);
        var middle = camera.ToScreen(card.Node.Position);
        Assert.Equal((768, 320), (MathF.Round(middle.X), MathF.Round(middle.Y)));
        Assert.Equal(100, camera.ToScreen(card.Node.Position + new Vector3(0, 100, 0)).Y - middle.Y, .1f);       // at its own size
        Run(.25f);
        Assert.Equal((false, true, FlipLayer), Seen());
        Run(.3f);
        Assert.Equal((false, true, 0, 1), (front.Active, back.Active, front.Layer, turns));

        card.ClickCard();
        Run(.6f);
        Assert.Equal((true, false, 0, 2), (front.Active, back.Active, front.Layer, turns));
        card.ClickCard();
        Run(.1f);
        card.SetInfo(new(Someone(), "ALL", false));
        card.ClickCard();
        Run(.6f);
        Assert.Equal((true, false, 0), Seen());
        Assert.False(card.Node.Find("goCollider")!.Active);
    }

    [Fact]
    public void A_card_that_changes_in_sight_stays_in_sight()
    {
        var card = Show().Card;
        Assert.False(card.Node.Active);
        Run(.1f);
        card.SetInfo(new(Someone(PlayerCategory.PLAYER_CATEGORY_PITCHER), "ALL", true));
        Assert.True(card.Node.Active);
    }

    [Fact]
    public void Pressed_again_while_it_turns_it_never_shows_a_face_from_behind()
    {
        var (card, front, back) = Show();
        Run(.1f);
        foreach (bool isBack in new[] { false, true, false })
        {
            card.ClickCard();
            Run(.05f);
            Assert.Equal((!isBack, isBack), (front.Active, back.Active));
        }
    }

    [Fact]
    public void Of_two_that_turn_only_the_later_has_its_camera_and_both_arrive()
    {
        var (first, second) = (Show(x: -200), Show(x: 200));
        Run(.1f);
        first.Card.ClickCard();
        Run(.1f);
        second.Card.ClickCard();
        Run(.05f);
        Assert.Equal((0, FlipLayer), (first.Front.Layer, second.Front.Layer));
        Assert.Single(stage.Root.FindTagged("Cmr50"), c => c.Get<Camera>()!.Enabled);
        Run(.6f);
        Assert.True(first.Back.Active && second.Back.Active);
    }

    // ---- the back

    static Node Element(string name, Player player, string mode)
    {
        var element = Templates.Current.Create(name);
        element.Get<BaseCardComponent>()!.SetInfo(new(player, mode));
        return element;
    }

    static string Texts(Node element, string name) => string.Join(" ", element.Tree(false).Where(n => n.IsCalled(name)).Select(n => n.Get<Label>()!.Text));

    [Fact]
    public void Main_ratings_show_their_band_and_what_was_gained()
    {
        var player = Someone();
        (player.contact, player.power, player.battingEye, player.speed, player.df) = (69, 70, 99, 100, 110);
        var printed = Element("BigBackCardMainStatsWithLabel", player, "STANDARD");
        Assert.Equal(("69 70 99 100 110", ""), (Texts(printed, "listMainStat"), Texts(printed, "listPlusStat")));
        var colours = printed.GetBelow<KivColorChanger>()!.ColorList;
        Assert.Equal([0, 1, 3, 4, 5], printed.Tree().Where(n => n.IsCalled("listGauge")).Select(n => colours.FindIndex(c => c.Equals(n.Get<Sprite>()!.Colour))));

        (player.upgradeStat, player.trContact, player.trPower, player.trBattingEye, player.trSpeed, player.trDf) = (12, 5, 0, 0, 0, 0);
        Assert.Equal("(+17) (+12) (+12) (+12) (+12)", Texts(Element("BigBackCardMainStatsWithLabel", player, "NATIVE"), "listPlusStat"));
    }

    [Theory]
    [InlineData("FA|S,??|A,SL|B", "Fastball Slider", "s b")]
    [InlineData("FA|A,FT|A,FC|A,FS|A,FO|A,SI|A,SL|D", "Fastball Two-seamer Cutter Splitter Forkball Sinker", "a a a a a a")]
    public void Pitches_fill_the_rows_in_order(string balls, string names, string grades)
    {
        var player = Someone(PlayerCategory.PLAYER_CATEGORY_PITCHER);
        player.ballStr = balls;
        var element = Element("BigBackCardDefenseInfoWithSwitch", player, "ALL");
        var shown = element.Tree(false).Where(n => n.IsCalled("listSpriteChangerPitcherBallGrade")).Select(n => n.Get<Sprite>()!.SpriteName[^1..]);
        Assert.Equal((names, grades), (Texts(element, "listLabelPitcherBallType"), string.Join(" ", shown)));
    }

    [Fact]
    public void Skills_belong_to_the_grown_card()
    {
        var player = Someone();
        player.skills = [new(JsonNode.Parse("""{"imgPath": "skill/F_EYE.png"}""")), new()];
        bool[] Shown(string mode) => [.. Element("BigBackCardSkillsWithTexture", player, mode).All<TextureWidget>().Select(t => t.Node.Active)];
        Assert.Equal([true, false], Shown("ALL"));
        Assert.Equal([false, false], Shown("STANDARD"));
    }

    [Theory]
    [InlineData(TraitSlotItemSlot.SlotShowType.noAniOn, false, "Home run title: switched on.")]
    [InlineData(TraitSlotItemSlot.SlotShowType.noAniOn, true, "Home run title: counts once it is switched on.")]
    [InlineData(TraitSlotItemSlot.SlotShowType.showAniOff, false, "Home run title: not switched on yet. The player's page shows what it takes.")]
    [InlineData(TraitSlotItemSlot.SlotShowType.noAniOff, false, "Home run title: can't be switched on for classic cards.", true)]
    public void A_record_says_on_a_touch_what_it_is(TraitSlotItemSlot.SlotShowType look, bool isAlwaysOn, string text, bool isForShow = false)
    {
        var place = Make("<stack around='0'><cardRecords/></stack>").Find("record_ItemSlot")!;
        place.Active = true;
        place.Get<TraitSlotItemSlot>()!.SetInfo(new(JsonNode.Parse("""{"name": "Home run title", "type": "TH"}""")), look, isAlwaysOn, isForShow);
        Run(.1f);
        Tap(place);
        Assert.Equal(text, Assert.Single(stage.Root.All<ToastMessage>()).Node.GetBelow<Label>()!.Text);
    }

    // ---- popularity

    [Theory]
    [InlineData("M", 0, "SS 1, B2 1")]              // his own position first among equals
    [InlineData("M", 4, "SS 1, B2 1, FA 4")]
    [InlineData("S", 4, "SS 1, B2 1, OF 3")]        // free agents count for monster cards only
    [InlineData("N", 4, "")]
    public void Marks_tell_where_a_player_is_popular(string kind, int freeAgentRank, string marks)
    {
        string Group(string position, int rank) => $$"""{"position": "{{position}}", "players": [{"playerId": "7", "rank": "{{rank}}"}]}""";
        var groups = new List<string> { Group("B2", 1), Group("SS", 1), Group("OF", 3) };
        if (freeAgentRank > 0) groups.Add(Group("FA", freeAgentRank));
        PutTable(MetaInfoManager.METAINFO_KEY_PLAYER_POPULARITY, $"[{string.Join(',', groups)}]");

        var node = Templates.Current.Create("Go_topPlayerMark");
        node.Get<PlayerMarkPopular>()!.SetInfo(new(JsonNode.Parse($$"""{"playerId": 7, "playerType": "{{kind}}", "playerCategory": "FIELDER", "dfSS": 80}""")), 3);
        var shown = node.All<PlayerMarkPopularSlot>(false).Select(m => m.Node.All<Label>().Select(l => l.Text.Replace("No. ", "")));
        Assert.Equal(marks.Replace("B2", "2B"), string.Join(", ", shown.Select(texts => string.Join(' ', texts))));
    }
}
