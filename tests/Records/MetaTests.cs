namespace Tests;

public class MetaTests : SceneTest
{
    readonly TestTransport server = new();
    readonly Dictionary<string, string> answers = [];
    readonly MetaInfoManager tables;

    public MetaTests()
    {
        tables = MetaInfoManager.GetOrCreateInstance();
        KivNet.Transport = server;
        server.Answer = url => answers.GetValueOrDefault(url.Split("/meta")[1].Split('?')[0].TrimStart('/')) ?? """{"resultCode": "UNSUPPORTED_META"}""";
    }

    static string Data(string data) => $$"""{"resultCode": "SUCCESS", "data": {{data}}}""";

    string[] Update()
    {
        server.Requests.Clear();
        tables.LoadMeta();
        Run(1);
        return [.. server.Requests.Skip(1).Select(r => r.Url.Split("/meta/")[1].Split('?')[0])];
    }

    [Fact]
    public void Only_new_tables_are_fetched_one_after_the_other()
    {
        answers[""] = Data("""[{"key": "ITEM", "hash": "1"}, {"key": "GONE", "hash": "1"}, {"key": "GUIDE_MISSION", "hash": "1"}, {"key": "SKILL", "hash": "1"}, {"key": "ELSE", "hash": "1"}]""");
        answers["ITEM"] = Data("""{"key": "ITEM", "hash": "1", "info": [{"itemAttrCode": "BAT", "name": "Bat"}]}""");
        answers["GUIDE_MISSION"] = Data("""{"key": "GUIDE_MISSION", "hash": "1", "info": [{"no": 4, "rewardItems": []}]}""");
        answers["SKILL"] = Data("""{"hash": "1"}""");                                    // no key: skipped, not asked for again
        answers["ELSE"] = Data("""{"key": "ELSE", "hash": "1"}""");
        Assert.Equal(["ITEM", "GONE", "GUIDE_MISSION", "SKILL", "ELSE"], Update());
        Assert.Equal(("Bat", 4, null), (tables.GetMetaInfoItem()!.GetItemName("BAT"), tables.GetMetaInfoGuideMission()!.metaGuideMissions[0].lv, tables.GetMetaInfoSkill()));
        Assert.Equal(["GONE", "GUIDE_MISSION", "SKILL"], Update());
        answers[""] = answers[""].Replace("\"ITEM\", \"hash\": \"1\"", "\"ITEM\", \"hash\": \"2\"");
        Assert.Equal("ITEM", Update()[0]);
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Japanese);
        Assert.Contains("ELSE", Update());                                              // each language keeps its own
        Assert.EndsWith("language=JA", server.Requests[0].Url);
    }

    [Fact]
    public void A_broken_table_leaves_the_old_one_and_is_fetched_again()
    {
        answers[""] = Data("""[{"key": "PLAYER", "hash": "1"}]""");
        answers["PLAYER"] = Data("""{"key": "PLAYER", "hash": "1", "info": [{"playerId": 7, "name": "Marquand"}]}""");
        Update();
        answers[""] = Data("""[{"key": "PLAYER", "hash": "2"}]""");
        answers["PLAYER"] = Data("""{"key": "PLAYER", "hash": "2", "info": [{"playerId": 7}, {"playerId": 7}]}""");
        Assert.Equal(["PLAYER"], Update());
        Assert.Equal("Marquand", tables.GetMetaInfoPlayer()!.dictMetaPlayer[7].name);
        Assert.Equal(["PLAYER"], Update());
        stage.Device.SettingsOf("tables").Set("PLAYER_EN", "{");
        Assert.Equal(["PLAYER"], Update());
        Assert.Equal(4, log.RemoveAll(l => l.StartsWith("the table PLAYER cannot be read")));
    }

    [Fact]
    public void An_update_that_begins_anew_hears_nothing_of_the_one_before()
    {
        answers[""] = Data("""[{"key": "GONE", "hash": "1"}, {"key": "ITEM", "hash": "1"}]""");
        answers["ITEM"] = Data("""{"key": "ITEM", "hash": "1", "info": []}""");
        TaskCompletionSource old = new(), current = new();
        int finished = 0;
        server.Delay = url => url.Contains("GONE") ? old.Task : Task.CompletedTask;
        tables.LoadMeta(() => finished++);
        Run(1);
        server.Delay = url => url.Contains("ITEM") ? current.Task : Task.CompletedTask;
        tables.LoadMeta(() => finished++);
        Run(1);
        old.SetResult();
        Run(1);
        Assert.Equal(0, finished);
        current.SetResult();
        Run(1);
        Assert.Equal(1, finished);
    }

    static T Table<T>(string key, string info, Func<T?> table) where T : MetaInfo
    {
        PutTable(key, info);
        return table()!;
    }

    [Fact]
    public void Traits_know_their_highest_step_and_describe_themselves()
    {
        var traits = Table("TRAIT", """
            [{"traitCode": "TH_HR", "lv": 1, "upgradeLv": 0, "type": "TH", "stat": {"contact": 3, "power": 2, "speed": -1}, "traitItems": [{"itemAttrCode": "X", "cnt": 2}]},
             {"traitCode": "AS", "lv": 1, "upgradeLv": 2, "type": "AS", "descr": "Star", "playerCat": "A", "stat": {"power": 3, "control": 4}}, {"traitCode": "AS", "lv": 1, "upgradeLv": 0, "type": "AS"}, {"traitCode": "AS", "lv": 1, "upgradeLv": 0}]
            """, tables.GetMetaInfoTrait);
        Assert.Equal(3, traits.dictTrait.Count);
        Assert.Equal(("Contact+3, Power+2", 2), (traits.dictTrait["TH_HR_1_0"].descr, traits.dictTrait["TH_HR_1_0"].dictTraitItems["X"].cnt));
        MetaTrait full = traits.dictTrait["AS_1_2"], fresh = traits.dictTrait["AS_1_0"];
        Assert.Equal(("Power+3\nStar", "Control+4\nStar"), (full.DescrFor(PlayerCategory.PLAYER_CATEGORY_FIELDER), full.DescrFor(PlayerCategory.PLAYER_CATEGORY_PITCHER)));
        Assert.Equal(("Star", true, false, false, true), (full.descr, full.IsUpgraded(), full.IsUpgradable(), fresh.IsUpgraded(), fresh.IsUpgradable()));
    }

    [Fact]
    public void Tables_answer_by_key_and_have_defaults_for_the_rest()
    {
        var items = Table("ITEM", """[{"itemAttrCode": "TRAIT_AS_5", "imgPath": "five"}, {"itemAttrCode": "TRAIT_AS_6", "imgPath": "six"}, {"name": "nobody"}]""", tables.GetMetaInfoItem);
        Assert.Equal(("five", "six", "", 2), (items.GetItemImgPath("TRAIT_AS_5", 0), items.GetItemImgPath("TRAIT_AS_5", 1), items.GetItemDescr("X"), items.dictItem.Count));
        var skills = Table("SKILL", """[{"skillCode": "S1", "skillPlayerCat": "FAT"}]""", tables.GetMetaInfoSkill);
        Assert.Equal((true, false), (skills.IsTeamSkill("S1"), skills.IsTeamSkill("S2")));
        var exchange = Table("TRAIT_EXCHANGE_PROB", """[{"traitType": "AS", "lv": 3, "exchangeType": "U", "prob": 40}]""", tables.GetMetaInfoTraitExchange);
        Assert.Equal((40, null), (exchange.GetUpgradeInfoAllstar(3, "U")?.prob, exchange.GetUpgradeInfoTitle(3, "U")));
        Assert.Equal(0, Table("INVENTORY", """[{"listOrder": 3}]""", tables.GetMetaInfoInventory).GetListOrder("X"));
        Assert.Equal([5, 6], Table("ADVANCE_AVAILABLE_FA_PLAYER", """[{"playerId": "5"}, {"playerId": "6"}, {"playerId": "5"}]""", tables.GetMetaInfoAvailableAdvancePlayerFA).PlayerList);
    }

    [Fact]
    public void Players_are_popular_by_position()
    {
        var popular = Table("PLAYER_POPULARITY", """
            [{"position": "SS", "players": [{"playerId": "7", "rank": 4}]}, {"position": "FA", "players": [{"playerId": "7", "rank": 2}]}, {"position": "B2", "players": [{"playerId": "7", "rank": "1"}]}]
            """, tables.GetMetaInfoPlayerPopularity).dictMetaPlayerPopularity["7"];
        Assert.Equal((2, "B2 SS"), (popular.rank_FA, string.Join(' ', popular.playerDatas.Select(d => d.pos))));
    }
}
