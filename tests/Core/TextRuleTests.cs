namespace Tests;

public class TextRuleTests : SceneTest
{
    [Fact]
    public void Numbers_read_as_players_expect()
    {
        Assert.Equal("1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 122nd -1th", string.Join(' ', new[] { 1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 122, -1 }.Select(KivUtils.MakeNumUnit)));
        Assert.Equal(("-1,234,567", "0", 4), (KivUtils.ConvertComma(-1234567), KivUtils.addCommas(0), KivUtils.GetIntLength(-123)));
        Assert.Equal((0, 1.5f, 0, 0), (KivUtils.GetGaugeAmount(5, .5f), KivUtils.GetGaugeAmount(15, 10), KivUtils.GetGaugeAmount(-1, 10), KivUtils.GetGaugeAmount(0f, 0)));
        Assert.Equal((850, 849, 1000), (KivUtils.CalcRatioApplied(1000, 15), KivUtils.CalcRatioApplied(999, 15), KivUtils.CalcRatioApplied(1000, 0)));
        Assert.Equal((5, 10, 2, 1), (KivUtils.CalcPercentApplied(5, 150), KivUtils.CalcPercentApplied(5, 200), KivUtils.ChangeMultiplyFromPercent(250), KivUtils.ChangeMultiplyFromPercent(0)));
        Assert.Equal((15, 15), (KivUtils.GetMaskedBitsValue(0xF0L, 4, 0xF), KivUtils.GetMaskedBitsValue(0xF0, 4, 0xF)));
        Assert.Equal((".300", "1.250", ".000", ".321", "10.5", ""), (KivUtils.GetStringRecordDeleteZero(.3f), KivUtils.GetStringRecordDeleteZero(1.25f), KivUtils.GetStringRecordDeleteZero(0f),
            KivUtils.GetStringRecordDeleteZero("0.321"), KivUtils.GetStringRecordDeleteZero("10.5"), KivUtils.GetStringRecordDeleteZero("")));
    }

    [Fact]
    public void Texts_are_split_cut_and_filled()
    {
        Assert.Equal(["a", "", "b"], KivUtils.getLines("a\\n\nb"));
        Assert.Empty(KivUtils.getLines("NULL"));
        Assert.Equal(("name", "am"), (KivUtils.substr("name", 0, 10), KivUtils.substr("name", 1, 2)));
        Assert.Equal("b stole in inning 9", KivUtils.StringFormatChanger("{0} stole in inning {2}", "b", "unused", "9"));
        Assert.Equal("구단", KivUtils.DecodingBase64(" 6rWs\n64uo! "));
        var rewards = new List<RewardInfoLadder> { new("old", "") };
        KivUtils.SetRewardLadder("1\n100|5\n\n\n2~3\n50\n4", rewards);
        Assert.Equal([("1", "100|5", true), ("2~3", "50", false), ("4", "", false)], rewards.Select(r => (r.rank, r.reward, r.IsDoubleLine())));
    }

    [Theory]
    [InlineData("Points 9,000, Cash 18", "EVT_AP_N 9000, EVT_CASH_N 18")]
    [InlineData("Points 1,200", "EVT_AP_N 1200")]
    [InlineData("Points 9,000, a warm towel", "")]
    [InlineData("Points", "")]
    [InlineData("", "")]
    public void A_ranks_reward_is_known_goods_or_a_text(string reward, string goods)
    {
        PutTable("ITEM", """[{"itemAttrCode": "EVT_AP_N", "name": "Points"}, {"itemAttrCode": "EVT_CASH_N", "name": "Cash"}]""");
        Assert.Equal(goods, string.Join(", ", new RewardInfoLadder("1", reward).Goods().Select(g => $"{g.itemAttrCode} {g.amount}")));
    }

    [Theory]
    [InlineData("playerName", "PLAYER_NAME", "playername", "player_name")]
    [InlineData("player_name", "PLAYER_NAME", "playerName", "player_name")]
    [InlineData("Player Name", "PLAYER _NAME", "playerName", "player_name")]
    [InlineData("HP", "HP", "hp", "h_p")]
    [InlineData("a__b", "A__B", "aB", "a_b")]
    public void Names_change_their_case(string text, string upper, string camel, string snake) =>
        Assert.Equal((upper, camel, snake), (PrimitiveUtils.ToUpperAndUnderscoreCase(text), PrimitiveUtils.ToCamelCase(text), PrimitiveUtils.ToSnakeCase(text)));

    [Fact]
    public void A_missing_text_may_read_null()
    {
        Assert.Equal([true, true, true, true, false], new[] { null, "", "null", "NULL", " null" }.Select(PrimitiveUtils.IsNullOrEmpty));
        Assert.Equal("ab", PrimitiveUtils.RemoveLineAlignment("a\r\nb\n"));
    }

    [Theory]
    [InlineData("Kim⚾️ 👍🏽", "Kim ")]
    [InlineData("👨‍👩‍👧🇰🇷1️⃣", "")]
    [InlineData("★김철수★ 「별」、♪ #1 © 한글", "★김철수★ 「별」、♪ #1 © 한글")]
    public void Typed_names_lose_emoji_and_nothing_else(string typed, string kept)
    {
        Assert.Equal(kept, UIInputUtils.ReplaceEmojis(typed, ""));
        Assert.Equal(typed != kept, UIInputUtils.IsEmojis(typed));
    }

    [Theory]
    [InlineData(PlayerType.SEASON, "'16WBC", "'16WBC Kim")]
    [InlineData(PlayerType.NORMAL, "'16", "'16 Kim")]
    [InlineData(PlayerType.PREVIEW, "", " Kim")]
    [InlineData(PlayerType.FRANCHISE, "", "Kim")]
    [InlineData(PlayerType.ACE, "ACE", "ACE Kim")]
    public void Cards_are_named_by_their_kind(PlayerType type, string year, string fullName)
    {
        var player = new Player { playerType = type, year = 2016, seasonCode = "WBC", name = "Kimberley" };
        Assert.Equal((year, fullName), (PlayerUtils.GetYear(player, false), PlayerUtils.GetFullName(player, 3, true, false)));
        bool isGrey = type is PlayerType.SEASON or PlayerType.NORMAL or PlayerType.PREVIEW;
        Assert.Equal(isGrey ? $"[c1c1c1ff]{year}[-]" : year, PlayerUtils.GetYear(player, true));
        Assert.Equal((fullName + "berley").TrimStart(), CardTexts.Name(player, false));         // in lists and sentences
    }

    [Theory]
    [InlineData("Teo Marquand", "Marquand")]
    [InlineData("J.R. Smith", "Smith")]
    [InlineData("J.Smith", "Smith")]
    [InlineData("Smith Jr.", "")]
    [InlineData("김철수", "김철수")]
    public void The_last_name_follows_initials(string name, string last) => Assert.Equal(last, PlayerUtils.getLastName(name));

    [Fact]
    public void Codes_have_their_texts_kinds_and_pages()
    {
        Assert.Equal((PlayerType.ULTIMATE_FA, PlayerType.NORMAL), (KivUtils.GetPlayerType("V"), KivUtils.GetPlayerType("X")));
        Assert.Equal(("live", "ace", ""), (KivUtils.GetPlayerCardBGName(PlayerType.PREVIEW), KivUtils.GetPlayerCardBGName(PlayerType.ACE), KivUtils.GetPlayerCardBGName(PlayerType.NONE)));
        Assert.Equal(("0000", "2010", "ASG2010"), (KivUtils.GetAllstarYear(2005, true), KivUtils.GetAllstarYear(2010, true), KivUtils.GetAllstarTeamCode("2010")));
        Assert.Equal((true, true, false), (KivUtils.IsApItemAttrCode("AP_100"), KivUtils.IsApItemAttrCode("cheap_box"), KivUtils.IsCashItemAttrCode("AP_100")));
        Assert.Equal("CL_Pitch_Type_007", KivUtils.GetBallsToLocalIdMapping("SL"));
        Assert.NotEqual("", KivUtils.GetRecordsTitleLocalMapping("AVG"));
        Assert.Equal("", KivUtils.GetRecordsTitleLocalMapping("avg"));

        GameConstant.Init(System.Text.Json.Nodes.JsonNode.Parse("""{ "scoutProbUrl": "https://x.test/scout.html", "policyUrl": "https://x.test/policy.html" }"""));
        string Page(DeviceLanguage language, PROB_URL_TYPE type)
        {
            LanguageManager.Instance.saveLanguage(language);
            return KivUtils.GetProbUrl(type);
        }
        Assert.Equal("https://x.test/scout_ja.html", Page(DeviceLanguage.Japanese, PROB_URL_TYPE.SCOUT));
        Assert.Equal("https://x.test/scout.html", Page(DeviceLanguage.Korean, PROB_URL_TYPE.SCOUT));
        Assert.Equal("https://x.test/policy.html", Page(DeviceLanguage.English, PROB_URL_TYPE.POLICY));
        Assert.Equal("", Page(DeviceLanguage.English, PROB_URL_TYPE.SKILL));        // no such page
        Assert.Equal(("https://x.test/odds_en.html", "https://x.test/odds_en"), (ProbabilityAction.GetSplitEnUrl("https://x.test/odds.html"), ProbabilityAction.GetSplitEnUrl("https://x.test/odds")));
    }
}
