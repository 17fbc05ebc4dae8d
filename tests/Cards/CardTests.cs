namespace Tests;

public sealed class CardTests : SceneTest
{
    // Rated 50 more than the number of the kind of rating that is asked for.
    sealed class Rated : TeamPlayer
    {
        public int? Fixed;
        public override int GetOverall(StatType statType) => Fixed ?? 50 + (int)statType;
    }

    public CardTests() => GameContent.SignIn();

    static TeamPlayer Someone => GameContext.Instance.GetRoster()!.players[0].Clone();

    PlayerCard Show(CARD_SIZE_TYPE size, PlayerCardInfo info, Node? parent = null)
    {
        var card = Templates.Current.Create(size switch { CARD_SIZE_TYPE.BIGFRONT => "bigPlayerCard", _ => size.ToString().ToLowerInvariant() + "PlayerCard" }, parent).Get<PlayerCard>()!;
        Fill(card, info);
        return card;
    }

    void Fill(PlayerCard card, PlayerCardInfo info)
    {
        card.Call("SetInfo", info);
        Run(.1f);
    }

    static string Text(PlayerCard card, string label) => card.Node.Find(label)!.Get<Label>()!.Text;

    // ---- layout

    [Theory]
    [InlineData("@_LARGE_LIVE", CARD_SIZE_TYPE.LARGE, "LIVE")]
    [InlineData("@_bigfront_ultimate_fa", CARD_SIZE_TYPE.BIGFRONT, "ULTIMATE_FA")]
    [InlineData("@_SMALL_ULTIMATE_FA_X", CARD_SIZE_TYPE.SMALL, "ULTIMATE")]
    [InlineData("@_HUGE_LIVE", null, null)]
    [InlineData("@", null, null)]
    public void Headers_name_a_size_and_a_kind(string header, CARD_SIZE_TYPE? size, string? kind)
    {
        var all = new Node("layout").Add<CardTotalGroup>();
        CardComponentGenerator.SetCardTotalByStringData(["Lost", header, "One", "", "not one", "Two"], ref all);
        Assert.Equal(size is null ? [] : [(size.Value, kind, "One\nTwo\n")], all.dict.SelectMany(s => s.Value.listPlayerType.Select(g => (s.Key, (string?)g.playerType, g.ToString()))));
    }

    [Fact]
    public void A_kind_replaces_common_elements_in_their_place_and_adds_its_own()
    {
        var kind = new CardPlayerTypeGroup { playerType = "LIVE", listComponent = ["OverallWithLive", "EdgeWithLive", "MoveWithLight", "EdgeWithSecond"] };
        kind.RemakeComponentByCommonComponents(["BgWithSprite", "EdgeWithSprite", "OverallWithSwitch", "edgeWithSprite", "EdgeWithMore"]);
        Assert.Equal(["BgWithSprite", "EdgeWithLive", "OverallWithLive", "edgeWithSprite", "EdgeWithSecond", "MoveWithLight"], kind.listComponent);
    }

    [Fact]
    public void Every_kind_has_all_its_elements_in_every_size()
    {
        foreach (var kind in Enum.GetValues<PlayerType>())
            foreach (var size in new[] { CARD_SIZE_TYPE.SMALL, CARD_SIZE_TYPE.LARGE, CARD_SIZE_TYPE.ALBUM, CARD_SIZE_TYPE.BIGFRONT })
            {
                var player = Someone;
                player.playerType = kind;
                var card = Show(size, new(player, "ALL_FUE", 0, true, false));
                Assert.Equal(CardComponentGenerator.Instance.GetComponents(size, $"{kind}").Count, card._cardComponents.Count);
                Assert.DoesNotContain(card.Node.All<Sprite>(false), s => s.IsUnknown && kind != PlayerType.NONE);
                card.Node.Destroy();
            }
        Assert.DoesNotContain(log, l => !l.Contains("none"));
    }

    // ---- what cards show

    [Theory]
    [InlineData(CARD_SIZE_TYPE.SMALL, "ALL:0 BEFORE_ARENA:5 AFTER_ARENA:0 DECK:0 STANDARD:0")]
    [InlineData(CARD_SIZE_TYPE.LARGE, "ALL:0 ALL_FUE:0 LIVE:0 CORE:0 BEFORE_ARENA:5 AFTER_ARENA:5 DECK:2 NATIVE:1 STANDARD:6 NONE:1 all:1")]
    [InlineData(CARD_SIZE_TYPE.ALBUM, "ALL:0 CORE:1 AFTER_ARENA:5 DECK:2 NATIVE_OVERALL:1 STANDARD:6 NONE:1")]
    [InlineData(CARD_SIZE_TYPE.BIGFRONT, "ALL:0 CORE:0 BEFORE_ARENA:5 DECK:2 NATIVE:1 STANDARD:6 NONE:0")]
    public void The_mode_chooses_the_overall(CARD_SIZE_TYPE size, string modes)
    {
        var card = Show(size, new(new Rated()));
        foreach (var mode in modes.Split(' ').Select(m => m.Split(':')))
        {
            Fill(card, new(new Rated(), mode[0], false));
            Assert.Equal((mode[0], $"5{mode[1]}"), (mode[0], Text(card, "lbOverall")));
        }
    }

    [Theory]
    [InlineData(7, "1", "default", "07")]
    [InlineData(99, "6", "default", "99")]
    [InlineData(105, "7", "100", "05")]
    public void The_plate_follows_the_overall(int overall, string tier, string @case, string text)
    {
        var card = Show(CARD_SIZE_TYPE.LARGE, new(new Rated { Fixed = overall }));
        Assert.EndsWith(tier, card.Node.Find("spriteChangerOverallBg")!.Get<Sprite>()!.SpriteName);
        Assert.Equal((@case, text), (card.Node.Find("switchOverall")!.Get<KivSwitch>()!.Case, Text(card, "lbOverall100")));
    }

    [Theory]
    [InlineData(CARD_SIZE_TYPE.SMALL, 1.4f, true)]
    [InlineData(CARD_SIZE_TYPE.SMALL, 1f, false)]           // nobody could read it there
    [InlineData(CARD_SIZE_TYPE.LARGE, 1f, true)]
    [InlineData(CARD_SIZE_TYPE.ALBUM, 1f, true)]
    public void Cards_tell_the_year_of_their_season(CARD_SIZE_TYPE size, float scale, bool isShown)
    {
        var player = Someone;
        (player.playerType, player.year) = (PlayerType.NORMAL, 2024);
        var card = Show(size, new(player), new Node("place") { LocalScale = new(scale, scale, 1) });
        Assert.Equal(isShown, card.Node.All<Label>(inactive: false).Any(l => l.Text == "'24"));
    }

    [Fact]
    public void Badges_show_in_daily_life_only_and_a_new_player_is_greeted_first()
    {
        var player = Someone;
        (player.bNew, player.injuryState, player.upgradeCnt, player.tiredness) = (true, 1, 3, 35);
        var card = Show(CARD_SIZE_TYPE.LARGE, new(player));
        bool Shown(string name) => card.Node.Find(name)!.ActiveInTree;
        string[] daily = ["switchState", "spriteChangerCondition", "goFatigability"];
        Assert.All(daily, name => Assert.True(Shown(name), name));
        Assert.Equal(("NEW", .35f, true), (card.Node.Find("switchState")!.Get<KivSwitch>()!.Case, card.Node.Find("spriteFatigability")!.Get<Sprite>()!.Fill, Shown("spriteChangerUpgrade")));
        Fill(card, new(player, "NATIVE_OVERALL"));
        Assert.All([.. daily, "spriteChangerUpgrade"], name => Assert.False(Shown(name), name));
    }

    [Fact]
    public void Cards_on_the_field_show_their_place_unless_the_game_is_live()
    {
        var card = Show(CARD_SIZE_TYPE.SMALL, new(Someone, "ALL", "CF"));
        Assert.Equal("CF", Text(card, "labelChangerParserPos"));
        var info = new PlayerCardInfo(Someone, "LIVE");
        Fill(card, info);
        Assert.Equal((false, info.MyPlayer.GetPosStr()), (card.Node.Find("goPosBg")!.Active, info.FixedPosition));
    }

    [Theory]
    [InlineData("Teo Marquand", "Teo", "Marquand")]
    [InlineData("J.D. van Marquand", "J.D. van", "Marquand")]
    [InlineData("Marquand", "", "Marquand")]
    public void Big_cards_write_the_first_name_above_the_last(string name, string first, string last)
    {
        var player = Someone;
        player.name = name;
        var card = Show(CARD_SIZE_TYPE.BIGFRONT, new(player));
        Assert.Equal((first, last), (Text(card, "listLabelFirstName"), Text(card, "listLabelLastName")));
    }

    [Fact]
    public void A_photo_outside_of_the_resource_folder_is_none()
    {
        var folder = Game.AppContext.Instance.GetPathForDocuments().TrimEnd('/');
        var outside = folder + "-photo";
        File.Copy(Path.Combine(GameContent.Folder, "samples/photo/kip.svg"), outside);
        Assert.NotNull(CardController.CreatePlayerTexture("kip"));
        Assert.Null(CardController.CreatePlayerTexture("../../../" + Path.GetFileName(outside)));
        File.Delete(outside);
    }

    // ---- elements

    [Fact]
    public void Elements_are_used_again_and_lie_above_what_else_is_in_the_panel()
    {
        var card = Show(CARD_SIZE_TYPE.LARGE, new(Someone));
        var elements = card._cardComponents.ToHashSet();
        card.Node.Find("lbOverall")!.Get<Label>()!.Depth = 1250;
        card.Call("SetInfo", new PlayerCardInfo(Someone));
        Assert.False(card.Node.Active);
        Fill(card, new(Someone));
        Assert.True(card.Node.Active);
        Assert.Equal(elements, card._cardComponents.ToHashSet());
        Assert.Equal([1000, 1250], card.Node.All<Widget>().Where(w => w.Node != card.Node).Select(w => w.Depth).Distinct().Order());
        card.Node.Destroy();
        Run(.1f);
        Assert.Equal(elements, Show(CARD_SIZE_TYPE.LARGE, new(Someone))._cardComponents.ToHashSet());
    }

    [Fact]
    public void A_placeholder_scales_its_card_however_often_it_is_filled()
    {
        var place = Make("<stack><stack is='KivRefPrefab' PrefabName='largePlayerCard' PrefabScale='1.5'/></stack>").GetBelow<KivRefPrefab>()!;
        var card = place.m_goCreated!.Get<PlayerCard>()!;
        for (int i = 0; i < 3; i++)
        {
            Fill(card, new(Someone));
            Assert.Equal((156, 219, 1.5f), (card.Node.Width, card.Node.Height, card._cardComponents[0].Node.LocalScale.X));
        }
    }
}
