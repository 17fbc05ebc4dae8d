namespace Tests;

public class CardPackTests : SceneTest
{
    [Theory]
    [InlineData("cardPack_alnl", "NL", "leagueType", "pack/nl")]
    [InlineData("cardPack_team", "SEA", "logoChanger", "crest/SEA")]
    [InlineData("cardPack_live", "P_RP", "leagueType", "pack/field_RP")]
    [InlineData("cardPack_live", "P_NEW", "leagueType", "pack/field_ALL")]
    [InlineData("cardPack_classic_BH", "C_1bH", "classicSpriteChanger", "pack/classic_batter")]
    [InlineData("cardPack_classic_BP", "C_BP", "classicSpriteChanger", "pack/classic_pitcher")]
    public void A_pack_dresses_for_its_code(string template, string code, string node, string picture)
    {
        GameContext.GetOrCreateInstance().GenerateCardPackColorInfo();
        var pack = Templates.Current.Create(template);
        pack.Get<CardPack>()!.SetInfo(code);
        Run(.05f);
        Assert.Equal(picture, pack.Find(node)!.Get<Sprite>()!.SpriteName);
        if (GameContext.Instance.CardPackColor!.GetColorList(code) is { } colours)
            Assert.Equal([colours[0], colours[0], colours[1]], pack.All<Sprite>().Where(s => s.Node.Name == "coloringSprites").Take(3).Select(s => s.Colour));
    }

    [Theory]
    [InlineData("""{"paymentType": "CASH", "cash": 1500, "sale": true, "saleRatio": 10}""", "1,500 1,350 cash True")]
    [InlineData("""{"paymentType": "CASH", "cash": 1500, "saleRatio": 10}""", "1,500 1,350 cash False")]
    [InlineData("""{"paymentType": "FREE", "sale": true, "saleRatio": 10}""", "0 0 free False")]
    [InlineData("""{"paymentType": "ITEM_ATTR", "paymentItem": {"itemAttrCode": "TICKET", "cnt": 3}}""", "0 0 item False")]
    public void The_buy_confirmation_knows_what_is_to_be_paid(string pack, string values)
    {
        var popup = GameContent.Show("cardpackbuyconfirmpopup");
        popup.Get<CardPackBuyConfirmPopup>()!.ShowSample(JsonNode.Parse(pack)!);
        var data = popup.GetBelow<UIDataDictionary>()!;
        Assert.Equal(values, string.Join(" ", new[] { "cash", "saleCash", "paymentType", "isSale" }.Select(k => data[k])));
        if (values.Contains("item")) Assert.Equal("× 3", popup.Find("labelItemCount")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("PACK_ALL", "MONSTER 1")]
    [InlineData("PACK_LEAGUE_AL", "MONSTER 3")]
    [InlineData("PACK_TEAM_SEA", "ULTIMATE 0.1, MONSTER 5")]
    [InlineData("PACK_ALL_MONSTER", "MONSTER 100")]
    [InlineData("PACK_ULTIMATE", "ULTIMATE 10, MONSTER 90")]
    [InlineData("PACK_PLAYER_C_BH", "")]
    public void Odds_follow_a_rule_where_the_server_tells_none(string code, string odds) =>
        Assert.Equal(odds, string.Join(", ", ScoutCardPackUtils.UsualOdds(new(code)).Select(o => FormattableString.Invariant($"{o.playerType} {o.prob}"))));

    [Fact]
    public void A_shop_without_its_usual_first_shelf_opens_the_next()
    {
        var shop = Sample("ScoutCardPackMainLayer");
        shop["cardPacks"]!.AsObject().Remove("CARDPACK_RECOMMEND");
        var screen = GameContent.Show("ScoutCardPackMainLayer");
        screen.Get<ScoutCardPackMainLayer>()!.SetInfo(shop);
        Run(.1f);
        Assert.Equal("CARDPACK_SPECIAL", screen.GetBelow<ScoutCardPackMainUI>()!.Category);
        Assert.NotEmpty(screen.All<ScoutCardPackSlot>(false));
    }

    [Theory]
    [InlineData(60, false)]
    [InlineData(75, true)]
    public void A_sale_price_is_offered_until_midnight(int toPay, bool staysOpen)
    {
        GameData.Instance.ServerTime = 1_900_000_000_000;
        Popup.Instance.NextFrame(() => CardPackBuyConfirmPopup.create("PACK_ALL", "Pack", 1, false, true, 75, toPay, () => { }));
        Run(.5f);
        GameData.Instance.ServerTime = (long)KivUtils.Tomorrow - 1000;
        Run(.5f);
        Assert.True(Popup.Instance.IsPopupActivating());
        Run(1);
        Assert.Equal(staysOpen, Popup.Instance.IsPopupActivating());
    }

    [Fact]
    public void A_free_pack_that_is_back_marks_its_tab_at_once()
    {
        GameContent.SignIn();
        GameData.Instance.ServerTime = 1000;
        GameContext.Instance.OnProcessTokenInventory(JsonNode.Parse("""{"tokens": [{"tokenCode": "PACK_ALL_TOKEN", "cnt": 1, "expireTokens": [{"cnt": 1, "date": 5000}]}]}""")!);
        var free = Sample("ScoutCardPackMainLayer")["cardPacks"]!["CARDPACK_RECOMMEND"]![0]!.DeepClone();
        var screen = GameContent.Show("ScoutCardPackMainLayer");
        screen.Get<ScoutCardPackMainLayer>()!.SetInfo(new JsonObject { ["cardPacks"] = new JsonObject { ["CARDPACK_RECOMMEND"] = new JsonArray(free) } });
        bool IsMarked() => screen.All<ScoutCardPackTabButtonSlot>(false).Last().Node.Find("notiEvent")!.Active;
        Run(.1f);
        Assert.False(IsMarked());
        GameData.Instance.ServerTime = 5000;
        Run(.1f);
        Assert.True(IsMarked());
    }
}
