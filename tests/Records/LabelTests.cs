using System.Text.RegularExpressions;

namespace Tests;

public class LabelTests : SceneTest
{
    static readonly string[] languages = ["EN", "KO", "JA", "TW", "ES"];

    [Fact]
    public void Every_text_has_all_languages_with_the_same_places_for_values()
    {
        static string Places(string text) => string.Concat(Regex.Matches(text, @"\{\d\}").Select(m => m.Value).Distinct().Order()) + Regex.Count(text, "%s");
        var faults = Content.Labels.Ids.Where(id => languages.Any(l => Content.Labels.Find(id, l) is not { Length: > 0 } text || Places(text) != Places(Content.Labels.Find(id, "EN")!)));
        Faults.None(faults);
        foreach (var file in Directory.GetFiles(Path.Combine(Content.Folder, "labels")))
            Faults.None(File.ReadLines(file).Where(row => row.Split('\t') is var cells && (cells.Length != 6 || cells.Contains(""))).Select(row => $"{Path.GetFileName(file)}: {row}"));
    }

    [Fact]
    public void Every_text_that_code_names_exists()
    {
        var code = Directory.GetFiles(Path.Combine(Content.Folder, "../src/Game"), "*.cs", SearchOption.AllDirectories).SelectMany(File.ReadLines);
        var named = code.SelectMany(line => Regex.Matches(line, """(?:(?:getStringById|GetLocalizeMsg)\w*\("(\w+)"(?! \+)|"((?!EF_|BGM_)[A-Za-z]\w*_\d{3})")""").Select(m => m.Groups[1].Value + m.Groups[2].Value));
        Assert.DoesNotContain(named.Concat(Enum.GetNames<LOCALIZINGID>()), id => Content.Labels.Find(id) is null);
    }

    [Fact]
    public void Every_refusal_of_the_server_has_a_text_or_an_answer_in_the_client()
    {
        string Code(string folder) => string.Concat(Directory.GetFiles(Path.Combine(Content.Folder, "../src", folder), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        const string code = "\"([A-Z]+(?:_[A-Z]+)+)\"";
        var refused = Regex.Matches(Code("Server"), @"(?:Refusal(?: \w+)?|Answered)\([^;]*;").SelectMany(m => Regex.Matches(m.Value, code)).Select(m => m.Groups[1].Value).ToHashSet();
        var answered = Regex.Matches(Code("Game"), code).Select(m => m.Groups[1].Value).ToHashSet();
        Assert.Contains("NOT_ENOUGH_AP", refused);
        Assert.DoesNotContain(refused, c => Content.Labels.Find("E_" + c) is null && !answered.Contains(c));
    }

    [Theory]
    [InlineData(DeviceLanguage.Korean, DeviceLanguage.Korean, "KO", "상점")]
    [InlineData(DeviceLanguage.Spanish, DeviceLanguage.English, "EN", "Shop")]
    [InlineData(DeviceLanguage.French, DeviceLanguage.French, "EN", "Shop")]
    [InlineData(DeviceLanguage.SimplifiedChinese, DeviceLanguage.SimplifiedChinese, "TW", "商店")]
    public void The_first_start_takes_the_devices_language(DeviceLanguage device, DeviceLanguage current, string code, string text)
    {
        using var machine = new Device { Language = device };
        _ = new Stage(Content) { Device = machine, Output = log.Add };
        Assert.Equal((current, text), (LanguageManager.Instance.CurrentLangType, DataParser.Instance.getStringById("Menu_Shop")));
        Assert.Equal(code, KivUserDefault.Instance.GetStringForKey("lang"));
        _ = new Stage(Content) { Device = machine, Output = log.Add };                  // the next start
        Assert.Equal((code, LanguageManager.getLangTypeByStringLang(code)), (LanguageManager.Instance.getCurrentLangType(), LanguageManager.Instance.CurrentLangType));
    }

    [Fact]
    public void Every_text_on_screen_follows_a_change_of_language()
    {
        var screen = Make("""
            <row around='0'><label name='shop' text='@Menu_Shop'/><label name='round' text='@Main_Round'/>
            <stack name='only' is='DependLanguageUIControl' AllowLanguages='SimplifiedChinese Korean'/></row>
            """);
        screen.Find("round")!.Get<Label>()!.Fill(2, 9);
        Run(.1f);
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Japanese);
        Run(.1f);
        Assert.Equal(["ショップ", "カッパーリーグ · 第2節/全9節"], screen.All<Label>().Select(l => l.Text));
        Assert.False(screen.Find("only")!.Active);
        Assert.Equal("Shop", DataParser.Instance.getStringByIdForceLanguage("Menu_Shop", DeviceLanguage.English));
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Chinese);
        Assert.True(Templates.Current.Create("test").Find("only")!.Active);
    }

    [Fact]
    public void A_downloaded_table_lies_over_the_games_own_texts()
    {
        var file = Path.Combine(Game.AppContext.Instance.ResPath, "labels/labels.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var texts = DataParser.Instance;
        void Download(byte[] data)
        {
            File.WriteAllBytes(file, data);
            texts.ParseData();
        }

        Download(ScrambledText.Scramble("""[{"ID": "Menu_Shop", "EN": "Old"}, {"ID": "Menu_Shop", "EN": "Market", "KO": "장터"}, {"ID": "Fresh", "KO": "새것"}]"""));
        Assert.Equal(["Market", "Scout", "", "Nowhere"], new[] { "Menu_Shop", "Menu_Scout", "Fresh", "Nowhere" }.Select(texts.getStringById));
        Assert.Equal(("장터", null), (texts.GetStringData("Menu_Shop")!.KO, texts.GetStringData("Nowhere")));
        Download("[{"u8.ToArray());
        Assert.Equal(["Shop", "Fresh"], new[] { "Menu_Shop", "Fresh" }.Select(texts.getStringById));
        Assert.Contains(log, l => l.Contains("labels.json cannot be read"));
        log.Clear();
    }

    [Fact]
    public void Commentary_comes_from_its_own_file()
    {
        var texts = DataParser.Instance;
        var folder = Directory.CreateDirectory(Path.Combine(Game.AppContext.Instance.ResPath, "liveMent")).FullName;
        File.WriteAllText(Path.Combine(folder, "LiveMent.json"), new JsonArray(new JsonObject { ["ID"] = "HR_1", ["EN"] = "Gone!" }).ToJsonString());
        texts.ParseData();
        Assert.Equal(("Gone!", "HR_2"), (texts.getLiveMentLocalizeById("HR_1"), texts.getLiveMentLocalizeById("HR_2")));
        Assert.Equal("HR_1", Assert.Single(texts.LiveMentList).ID);
    }
}
