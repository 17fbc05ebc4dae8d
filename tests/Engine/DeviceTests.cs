namespace Tests;

public sealed class DeviceTests : IDisposable
{
    sealed class Browser : Device
    {
        public readonly List<Uri> Shown = [];
        protected override void Browse(Uri address) => Shown.Add(address);
    }

    readonly Browser device = new();

    public void Dispose() => device.Dispose();

    Settings Reopened()
    {
        device.Settings.Flush();
        return new(device.DataFolder + "/settings.json");
    }

    [Fact]
    public void Settings_outlive_the_program_as_what_they_were()
    {
        var settings = device.Settings;
        settings.Set("gone", 1);
        settings.Set("count", -5);
        settings.Set("volume", .35f);
        settings.Set("none", float.NaN);
        settings.Set("club", "홍길동 \"\n\ud800");
        settings.Delete("gone");
        var read = Reopened();
        Assert.Equal((-5, .35f, float.NaN, "홍길동 \"\n\ufffd"), (read.GetInt("count"), read.GetFloat("volume"), read.GetFloat("none"), read.GetText("club")));
        Assert.Equal((false, true, 0, ""), (read.Has("gone"), read.Has("club"), read.GetInt("club"), read.GetText("count")));
        settings.DeleteAll();
        Assert.False(Reopened().Has("count"));
    }

    [Fact]
    public void Settings_belong_to_their_owner_only()
    {
        device.Settings.Set("uid", "1234");
        device.Settings.Flush();
        if (OperatingSystem.IsWindows()) return;
        foreach (var file in Directory.GetFiles(device.DataFolder)) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"ints\":{\"a\":1}")]
    [InlineData("{\"ints\":{\"a\":\"x\"},\"floats\":{},\"texts\":{}}")]
    [InlineData("[]")]
    public void A_damaged_file_gives_defaults_and_is_replaced(string content)
    {
        Directory.CreateDirectory(device.DataFolder);
        File.WriteAllText(device.DataFolder + "/settings.json", content);
        Assert.Equal(7, device.Settings.GetInt("a", 7));
        device.Settings.Set("b", 2);
        Assert.Equal(2, Reopened().GetInt("b"));
    }

    [Fact]
    public void A_file_with_one_wrong_byte_gives_way_to_its_copy_and_is_kept()
    {
        foreach (var (settings, name) in new[] { (device.Settings, "settings"), (device.SettingsOf("account"), "account") })
        {
            settings.Set("uid", "1234");
            settings.Flush();
            var path = $"{device.DataFolder}/{name}.json";
            var sound = File.ReadAllBytes(path);
            for (int i = 0; i < sound.Length; i++)
            {
                byte[] damaged = [.. sound];
                damaged[i] ^= 1;                                                        // a digit or a letter becomes another
                File.WriteAllBytes(path, damaged);
                Assert.Equal("1234", new Settings(path).GetText("uid"));
            }
            File.WriteAllText(path, "{\"ints\"");
            var read = new Settings(path);
            read.Set("a", 1);
            read.Flush();
            Assert.Equal(("1234", "{\"ints\""), (new Settings(path).GetText("uid"), File.ReadAllText(path + ".damaged")));
        }
    }

    [Fact]
    public async Task A_file_that_another_program_holds_is_waited_for()
    {
        device.Settings.Set("uid", "1234");
        device.Settings.Flush();
        var path = device.DataFolder + "/settings.json";
        using var held = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var heldCopy = new FileStream(path + ".copy", FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var reading = Task.Run(() => new Settings(path).GetText("uid"));
        await Task.Delay(300);
        held.Dispose();
        Assert.Equal("1234", await reading);
    }

    [Fact]
    public void A_file_that_cant_be_read_is_never_written_over()
    {
        Directory.CreateDirectory(device.DataFolder + "/settings.json");            // whoever the owner is, this can't be read
        device.Settings.Set("a", 1);
        Assert.Throws<IOException>(device.Settings.Flush);
        Assert.NotNull(device.Settings.Check());
    }

    // What is in the way can't be used, whoever runs the test.
    [Theory]
    [InlineData("", "")]
    [InlineData("running/", "Startup_NoFolder")]
    [InlineData("settings.json/", "Startup_NoFolder")]
    [InlineData("account.json/", "Startup_NoFolder")]
    public void A_folder_that_cant_be_used_is_told_before_the_game_begins(string inTheWay, string expected)
    {
        Directory.CreateDirectory(Path.Combine(device.DataFolder, inTheWay));
        List<string> told = [];
        var rescue = new Desktop.Rescue((id, _) => id, (_, _) => 0, told.Add);
        Assert.Equal(expected == "", rescue.Enter(device));
        using var second = new Device(device.DataFolder);
        if (expected == "") Assert.False(rescue.Enter(second));
        Assert.Equal([expected == "" ? "Startup_Running" : expected], told);
    }

    [Fact]
    public void A_running_game_takes_the_link_of_another_start_once()
    {
        const string link = "floodlight-league://open?coupon=playball";
        List<string> told = [];
        var rescue = new Desktop.Rescue((id, _) => id, (_, _) => 0, told.Add);
        Assert.True(rescue.Enter(device, link));
        Assert.Null(new Desktop.GameLinks(device.DataFolder).Take());
        using var second = new Device(device.DataFolder);
        Assert.False(rescue.Enter(second, link));
        Assert.Empty(told);
        Assert.Equal(link, new Desktop.GameLinks(device.DataFolder).Take());
        Assert.Null(new Desktop.GameLinks(device.DataFolder).Take());
    }

    [Fact]
    public void Only_web_addresses_are_opened()
    {
        foreach (var address in new[] { "https://a.example/x?y=1", "file:///bin/sh", "javascript:alert(1)", "notes.exe", "", "HTTP://b.example" }) device.Open(address);
        Assert.Equal(["https://a.example/x?y=1", "http://b.example/"], device.Shown.Select(u => u.AbsoluteUri));
    }
}
