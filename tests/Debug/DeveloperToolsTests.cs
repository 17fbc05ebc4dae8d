namespace Tests;

public class DeveloperToolsTests : SceneTest
{
    [Fact]
    public void The_log_puts_equal_lines_together_and_has_a_limit_for_each_kind()
    {
        var kept = InGameLog.GetOrCreateInstance();
        for (int i = 0; i < 3; i++) LegacyLog.LogWarning("again");
        for (int i = 0; i <= InGameLog.maxAllowedLog; i++) LegacyLog.Log($"line {i}.");
        Assert.Equal((3, 1), (kept.CountOf(1, false), kept.CountOf(1, true)));
        Assert.Equal(3, kept.GetListLog(true)[0].count);
        Assert.Equal(InGameLog.maxAllowedLog, kept.CountOf(0, true));
        kept.Clear();
        Assert.Empty(kept.GetListLog(false));
    }

    [Fact]
    public void Who_wants_it_has_an_empty_log_with_each_new_scene()
    {
        var kept = InGameLog.GetOrCreateInstance();
        void Load()
        {
            LegacyLog.Log("before");
            var scene = stage.LoadScene("FirstScene");
            Until(() => scene.IsCompleted);
        }
        Load();
        Assert.Contains(kept.GetListLog(false), l => l.condition == "before");
        kept.isClearOnNewSceneLoaded = true;
        Load();
        Assert.DoesNotContain(kept.GetListLog(false), l => l.condition == "before");
        Assert.StartsWith("Statistic about Desktop", kept.GetListLog(false)[0].condition);
    }

    [Theory]
    [InlineData(300, 1, true)]
    [InlineData(150, 1, false)]
    [InlineData(300, -1, false)]                // turns back half way
    public void A_large_circle_opens_the_log(float radius, int afterHalf, bool isOpen)
    {
        DeveloperTools.Begin("");
        for (int i = 0; i <= 72; i++)
        {
            var (sine, cosine) = MathF.SinCos((i < 36 ? i : 36 + (i - 36) * afterHalf) * MathF.Tau / 70);
            var (x, y) = (stage.Width / 2 + cosine * radius, Stage.Height / 2 + sine * radius);
            if (i == 0) stage.Touch.Down(x, y); else stage.Touch.Move(x, y);
            Run(.01f);
        }
        stage.Touch.Up();
        Assert.Equal(isOpen, stage.Root.GetBelow<KivInGameConsole>() != null);
    }

    [Fact]
    public void Back_closes_the_log_before_it_reaches_the_game()
    {
        DeveloperTools.Begin("");
        stage.Root.GetBelow<DeveloperTools>()!.Node.Send("OnClickConsole");
        CommonOKPopup.create("What lies below", null, true);
        KivUtils.keyBackClicked(null);
        Run(.1f);
        Assert.Null(stage.Root.GetBelow<KivInGameConsole>());
        Assert.True(Popup.Instance.GetTopMost() != null);
    }

    [Theory]
    [InlineData("{\"neokazToken\": \"s3cret\", \"ap\": 5}")]
    [InlineData("/auth?sessionKey=s3cret&did=1")]
    [InlineData("guest_uid: s3cret")]
    [InlineData("password = 's3cret'")]
    [InlineData("sent s3cret0123456789012345678901234567890123456789012345678901234567890123456789")]
    public void No_secret_gets_into_the_log_or_its_export(string line)
    {
        var kept = InGameLog.GetOrCreateInstance();
        Stage.Log(line + "\nat \"home\", " + line);
        kept.ExportCSV();
        var entry = kept.GetListLog(false)[0];
        Assert.DoesNotContain("s3cret", entry.condition + entry.stacktrace);
        var file = File.ReadAllText(Assert.Single(Directory.GetFiles(stage.Device.DataFolder, "*.csv")));
        Assert.DoesNotContain("s3cret", file);
        Assert.Contains("at \"\"home\"\", ", file);
    }

    [Theory]
    [InlineData("1 - - - - - -", " n:- n-up:- s:- s-up:- m:-")]
    [InlineData("2 N3 - - - - -", " n:- n-up:- s:- s-up:- m:-")]
    public void Trade_cases_get_their_odds_behind_them(string line, string odds) => Assert.Equal(line + odds, TradeProbVerifier.GetOutputString(line, true));

    [Fact]
    public void Exact_odds_add_up()
    {
        var fields = TradeProbVerifier.GetOutputString("3 N3 N4 S5 - - -", true).Split(' ')[7..];
        Assert.Equal(1, fields.Sum(f => f.EndsWith('-') ? 0 : double.Parse(f.Split(':')[1])), 2);
        Assert.Throws<FormatException>(() => TradeProbVerifier.GetOutputString("4 N3 N4", true));
    }
}
