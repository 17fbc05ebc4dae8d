using Server;

namespace Tests;

public class MetaTableTests
{
    static readonly Dictionary<string, string> keys = new()
    {
        ["ITEM"] = "itemAttrCode", ["INVENTORY"] = "itemAttrCode", ["SKILL"] = "skillCode", ["TACTIC"] = "tacticCode", ["PLAYER"] = "playerId", ["RETIRED_ACE_PLAYER"] = "playerId",
        ["ADVANCE_AVAILABLE_NORMAL_PLAYER"] = "playerId", ["ADVANCE_AVAILABLE_SPECIAL_PLAYER"] = "playerId", ["ADVANCE_AVAILABLE_MONSTER_PLAYER"] = "playerId", ["ADVANCE_AVAILABLE_FA_PLAYER"] = "playerId",
        ["TRAIT"] = "traitCode lv upgradeLv", ["TRAIT_EXCHANGE_PROB"] = "traitType lv exchangeType", ["GUIDE_MISSION"] = "guideMissionStep no", ["PLAYER_POPULARITY"] = "position",
    };

    [Fact]
    public async Task All_fourteen_have_rows_with_their_own_keys()
    {
        await using var host = await ServerHost.Start();
        var list = (await host.Get("/meta?language=KO")).AsArray();
        Assert.Equal(keys.Keys.Order(), list.Select(t => (string)t!["key"]!).Order());
        foreach (var entry in list)
        {
            var key = (string)entry!["key"]!;
            var table = await host.Get($"/meta/{key}?language=KO");
            Assert.Equal((string?)entry["hash"], (string?)table["hash"]);
            var rows = table["info"]!.AsArray().Select(r => string.Join('_', keys[key].Split(' ').Select(k => $"{r![k]}"))).ToList();
            Assert.NotEmpty(rows);
            Assert.Distinct(rows);
        }
        Assert.Equal("UNSUPPORTED_META", (string?)(await host.Send("/meta/OTHER", null))["resultCode"]);
    }

    [Fact]
    public async Task Popular_players_are_marked_on_all_kinds_of_cards_some_of_them_twice()
    {
        await using var host = await ServerHost.Start();
        var groups = (await host.Get("/meta/PLAYER_POPULARITY?language=EN"))["info"]!.AsArray();
        var marks = groups.SelectMany(g => g!["players"]!.AsArray().Select(p => (Position: (string)g["position"]!, Card: int.Parse((string)p!["playerId"]!)))).ToList();
        Assert.Equal([CardKind.Special, CardKind.Monster, CardKind.Classic, CardKind.Ultimate], marks.Select(m => (CardKind)(m.Card % 100)).Distinct().Order());
        Assert.Contains(marks, m => m.Position == "FA" && (CardKind)(m.Card % 100) == CardKind.Monster);
        Assert.Contains(marks.Where(m => m.Position != "FA").GroupBy(m => m.Card), g => g.Count() > 1);
    }

    [Fact]
    public async Task A_years_pack_is_called_by_its_year()
    {
        await using var host = await ServerHost.Start();
        var items = (await host.Get("/meta/ITEM?language=EN"))["info"]!.AsArray();
        Assert.Equal("All-star pack 2026", (string?)items.Single(i => (string?)i!["itemAttrCode"] == "PACK_AS_2026")!["name"]);
    }
}
