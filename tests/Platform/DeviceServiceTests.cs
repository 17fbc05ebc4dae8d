namespace Tests;

/// <summary>Advertisements, achievements, permissions, offers and reports.</summary>
public sealed class DeviceServiceTests : SceneTest, QmxOfferwallRewardCallback
{
    string heard = "";

    static bool HasMusic => BGMPlayer.Instance.m_listAudioSlot.Exists(s => s.audioSource.IsPlaying);

    void ShowAd() => AdManager.ShowAd(() => heard += "reward ", () => heard += "closed ", () => heard += "none ");

    [Fact]
    public void Who_watches_to_the_end_is_rewarded_and_nobody_waits_in_vain()
    {
        ShowAd();
        ShowAd();                               // still loading
        Assert.Equal("none none ", heard);
        foreach (var (seconds, expected) in new[] { (3f, "closed "), (9f, "reward closed ") })
        {
            Run(.1f);
            heard = "";
            ShowAd();
            Assert.False(HasMusic);
            Run(seconds);
            Popup.Instance.GetTopMost()!.Get<AdPopup>()!.onBackBtnClick();
            Run(.1f);
            Assert.Equal((expected, true), (heard, HasMusic));
        }
    }

    [Fact]
    public void Honours_are_kept_and_told_once()
    {
        for (int i = 0; i < 12; i++) NativeManager.Instance.IncrementAchievements(Achievements.Games);
        Run(.1f);
        Assert.Single(stage.Root.All<NoticeBanner>());
        _ = new Stage(Content) { Device = stage.Device, Output = log.Add };
        Assert.Equal([10, 12, 12, 12, 12], Achievements.Of(Achievements.Games).Select(Achievements.Instance.Count));
    }

    [Fact]
    public void A_permission_is_granted_unless_the_answer_denies_it()
    {
        NativeManager.Instance.CheckPermission("files", () => heard += "yes ", () => heard += "no ");
        Run(.1f);
        NativeManager.Instance.OnPermissionState("-1");
        Assert.Equal("yes no ", heard);
    }

    [Theory]
    [InlineData("0\t\t4\t\t\t25", "0  4   25")]
    [InlineData("0\tx\t4\te\ta", "")]
    [InlineData("0\tx\tfour\te\ta\t1", "")]
    public void An_offers_reward_has_six_values(string answer, string expected)
    {
        PlatformModules.Instance.Register("com.dortek.module.offerwall.plugin.OfferwallPlugin", _ => new Wall());
        var bridge = new Node("offers").Add<QmxOfferwallPlugin>();
        bridge.createPlugin();
        bridge.initializeEx("7", false, new OfferwallManager.OfferwallCallback(), this);
        bridge.offerwallRewardCallbackBridge(answer);
        Assert.Equal(expected, heard);
    }

    sealed class Wall
    {
        public void initializeBridgeEx(string uid, bool isStaging, string target) { }
    }

    void QmxOfferwallRewardCallback.onOfferwallRewardCallback(int error, string errorMessage, int result, string eventID, string assetCode, int assetAmount) =>
        heard = $"{error} {errorMessage} {result} {eventID} {assetCode} {assetAmount}";

    [Theory]
    [InlineData(TrackingManager.TRACKNAME.MAIN_LEAGUE, "MAIN", "LEAGUE")]
    [InlineData(TrackingManager.TRACKNAME.RECRUIT_SPECIAL_SCOUT_Mileage_Stage_popup, "RECRUIT", "SPECIAL_SCOUT_Mileage_Stage_popup")]
    public void An_event_is_named_after_its_category(TrackingManager.TRACKNAME name, string category, string rest) =>
        Assert.Equal((category, rest), (TrackingManager.GetCategory(name), TrackingManager.GetName(name)));
}
