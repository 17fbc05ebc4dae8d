using Game.QmxNexo2Plugin;

namespace Tests;

/// <summary>Logins through the account platform, with a game server that answers what the test wants.</summary>
public class AccountTests : SceneTest
{
    const string Club = """{"teamId":1,"teamName":"Lanterns","badgeCode":"BAL","overall":612,"ap":1000,"cash":50}""";
    readonly TestTransport transport = new();
    readonly Dictionary<string, string> answers = [];
    string loginExtra = "";

    public AccountTests()
    {
        KivNet.Transport = transport;
        transport.Answer = url => answers.GetValueOrDefault(url[KivNet.API_SERVER.Length..]) ?? (url.Contains("/auth") ? Success($$"""
            {"neokazToken":"t","constants":{},"team":{{Club}},"roster":{"startings":[],"players":[],"corePlayerIds":[0,0]},"mainInfo":{}{{loginExtra}}}
            """) : Success("{}"));
        NexoManager.Instance.initNexo();
    }

    static string Success(string data) => $$"""{"resultCode":"SUCCESS","time":1,"data":{{data}}}""";
    static KivUserDefault Kept => KivUserDefault.Instance;
    string? Sent(string command, string field) => transport.Requests.FindLast(r => r.Url.EndsWith(command)).Form?.Find(f => f.Key == field).Value;
    bool Has(string command) => transport.Requests.Exists(r => r.Url.EndsWith(command));
    static T Top<T>() where T : Component => Popup.Instance.GetTopMost()!.GetBelow<T>()!;

    [Fact]
    public void A_guest_gets_a_long_uid_and_keeps_it()
    {
        NexoManager.Instance.createGuest();
        Until(() => Has("/auth/@guest"));
        var uid = Sent("/auth/@guest", "guestUid")!;
        Assert.Matches("^[1-9][0-9]{17}$", uid);
        Assert.Equal(uid, Kept.GetStringForKey(CsConfig.GUEST_UID));
        transport.Requests.Clear();
        NexoManager.Instance.authGuest(uid);
        Until(() => Has("/auth/@guest"));
        Assert.Equal(uid, Sent("/auth/@guest", "guestUid"));
    }

    [Fact]
    public void An_account_signs_in_by_itself_from_the_second_time_on_and_is_kept_for_emergencies()
    {
        NexoManager.Instance.nexoAuth();
        Until(() => GameContext.Instance.GetTeam() is not null);
        var (uid, key) = (Sent("/auth", "nexoUid")!, Sent("/auth", "sessionKey")!);
        Assert.NotEqual("", key);
        Assert.DoesNotContain(key, Kept.GetStringForKey(NexoManager.ZUNDKEY_SESSION));
        Assert.DoesNotContain(log, l => l.Contains(key));
        GameContext.Instance.setNexoUid("");
        GameContext.Instance.setSessionKey("");
        Assert.True(NexoManager.Instance.RestoreZundLoginInfo());
        Assert.Equal((uid, key), (GameContext.Instance.getNexoUid(), GameContext.Instance.getSessionKey()));
        transport.Requests.Clear();
        NexoManager.Instance.checkDeviceRegistered();
        Until(() => Has("/auth"));
        Assert.Equal(key, Sent("/auth", "sessionKey"));
        NexoManager.Instance.RemoveZundLoginInfo();
        Assert.False(NexoManager.Instance.RestoreZundLoginInfo());
    }

    [Fact]
    public void An_account_comes_in_even_if_nothing_can_be_kept_for_emergencies()
    {
        Directory.CreateDirectory(stage.Device.DataFolder + "/secret.key");             // no file can take its place
        NexoManager.Instance.nexoAuth();
        Until(() => GameContext.Instance.GetTeam() is not null);
    }

    [Fact]
    public void A_login_that_a_full_disk_cant_keep_is_told_and_can_be_tried_again()
    {
        var aside = stage.Device.DataFolder + "/account.json.new";
        Directory.CreateDirectory(aside + "/full");                     // nothing can be written there
        Indicator.Instance.show();                                      // as the login screen does
        NexoManager.Instance.nexoAuth();
        Until(() => Popup.Instance.IsPopupActivating());
        Assert.Equal(DataParser.Instance.getStringById("Startup_DiskFull"), Top<DefaultErrorPopup>().Node.Find("lbMsgQuitFalse")!.Get<Label>()!.Text);
        Assert.False(Has("/auth") || Indicator.Instance.isVisible() || stage.Device.HasQuit);
        Directory.Delete(aside, true);
        Popup.Instance.HideAll();
        NexoManager.Instance.nexoAuth();
        Until(() => Has("/auth"));
    }

    [Fact]
    public void Who_has_left_while_founding_another_club_comes_back_to_his_own()
    {
        const string NoClub = """{"resultCode":"NOT_CREATE_TEAM","time":1,"data":{},"errorParams":{"realTeams":[]}}""";
        string? Door() => UILobby.Instance.LoginLayer!.Node.Find("lbOther")!.Get<Label>()!.Id;
        answers["/auth"] = NoClub;
        Kept.SetStringForKey(CsConfig.GUEST_UID, "123456789012345678");
        UILobby.Instance.SetLayerType(LAYER_TYPE.TITLELOGING);
        NexoManager.Instance.nexoAuth();                            // an account without a club
        Until(() => UILobby.Instance.LoginLayer != null);
        Assert.Equal(("Login_Account", false), (Door(), NexoManager.HasAccountClub));
        answers["/auth/@guest"] = NoClub;                           // and now the other way round
        GameContext.Instance.setAuthType(AuthType.AUTH_TYPE_GUEST);
        NexoManager.Instance.createGuest();
        Until(() => UILobby.Instance.LoginLayer == null);
        transport.Requests.Clear();
        NexoManager.Instance.checkDeviceRegistered();
        Until(() => UILobby.Instance.LoginLayer != null);
        Run(.1f);
        Assert.Equal(("Login_New", false), (Door(), Has("/auth")));
    }

    [Fact]
    public void A_guest_whose_club_has_gone_to_his_account_comes_in_with_it()
    {
        answers["/auth/@guest"] = """{"resultCode":"NOT_CREATE_TEAM","time":1,"data":{},"errorParams":{"realTeams":[]}}""";
        NexoManager.Instance.nexoAuth();
        Until(() => GameContext.Instance.GetTeam() is not null);
        transport.Requests.Clear();
        Kept.SetStringForKey(CsConfig.GUEST_UID, "123456789012345678");         // the answer to its move was lost
        GameContext.Instance.setAuthType(AuthType.AUTH_TYPE_GUEST);
        NexoManager.Instance.authGuest("123456789012345678");
        Until(() => Has("/auth"));
        Assert.False(NexoManager.HasGuestClub);
    }

    [Fact]
    public void Who_is_signed_out_in_his_first_hour_stays_at_the_login()
    {
        GameContent.SignIn();
        _ = UILobby.Instance;
        TutorialManager.Instance.IsTutorial = true;
        NexoManager.Instance.logout();
        Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.LOGIN);
        Run(3);                                                     // longer than the coach waits
        Assert.Equal((LAYER_TYPE.LOGIN, false), (KivUtils.GetCurrLayerType(), Has("/main")));
    }

    [Fact]
    public void The_coach_explains_the_news_to_every_new_club()
    {
        answers["/tutorial/@current"] = Success("""{"tutorialStep":2}""");
        GameContent.SignIn();
        for (int club = 0; club < 2; club++)
        {
            TutorialManager.Instance.IsTutorial = true;
            UILobby.Instance.SetLayerType(LAYER_TYPE.NEWS, Json("""{"feeds":[]}"""));
            Until(() => Popup.Instance.GetTopMost()?.Name == "TutorialPopup003_feed");
            NexoManager.Instance.logout();
            Until(() => KivUtils.GetCurrLayerType() == LAYER_TYPE.LOGIN && Popup.Instance.GetCntPopupList() == 0);
        }
    }

    [Fact]
    public void Linking_an_account_with_a_club_of_its_own_asks_which_to_keep()
    {
        answers["/auth/transit"] = $$$"""{"resultCode":"NEXO_TRANSITION","time":1,"data":{},"errorParams":{"team1":{{{Club}}},"team2":{{{Club}}}}}""";
        GameContext.Instance.setGuestUdid("123");
        Kept.SetStringForKey(CsConfig.GUEST_UID, "123");
        SnsAccountChoicePopup.create("snsAccountChoicePopup", false);
        Tap(Popup.Instance.GetTopMost()!.All<KivButton>(false).First().Node);
        Until(() => Popup.Instance.IsCreatedPopup("nexoTeamChoicePopup"));
        Assert.Equal("0", Sent("/auth/transit", "teamNo"));
        answers.Clear();
        Tap(Popup.Instance.GetTopMost()!.Find("slotLeft")!);
        Top<NexoTeamChoiceConfirmPopup>().onOkClick();
        Assert.Equal("2", Sent("/auth/transit", "teamNo"));
        Until(() => Has("/auth"));
        Assert.False(Kept.HasKey(CsConfig.GUEST_UID) || Kept.HasKey(CsConfig.NEXO_UID));
    }

    [Fact]
    public void A_reward_for_coming_back_is_shown_once_it_is_handed_out()
    {
        loginExtra = ""","returnReward":{"ap":200,"cash":10}""";
        NexoManager.Instance.createGuest();
        Until(() => GameContext.Instance.GetTeam() is not null);
        Assert.Equal((800, 40, 200), (GameContext.Instance.GetTeam().ap, GameContext.Instance.GetTeam().cash, GameContext.Instance.getReturnReward()!.ap));
    }

    [Fact]
    public void The_third_failure_of_the_platform_ends_the_game()
    {
        for (int failure = 1; failure <= 3; failure++)
        {
            NexoManager.Instance.processNexoAuth($$"""{"error_code":{{ErrorCode.SYSTEM_ERROR}}}""");
            Top<ServerErrorPopup>().onOkBtnClick();
            Assert.Equal(failure == 3, stage.Device.HasQuit);
        }
    }

    [Theory]
    [InlineData("""{"data":[{"to":{"id":"7"}},{"from":{"id":"42"}}]}""", "42"), InlineData("{}", "")]
    public void The_first_invitation_counts(string answer, string id)
    {
        var facebook = new Node("FriendMainLayer").Add<FacebookManager>();
        Assert.Equal(id, facebook.getInviteFromFbUid(answer));
        Assert.Equal("11,22", facebook.getInvteReceiversIds("""{"receivers":["11","22"]}"""));
    }

    [Fact]
    public void The_first_start_waits_for_the_players_agreement_and_the_next_ones_have_it()
    {
        int agreed = 0;
        ActiveUser.Instance.resetUserAgree();
        ActiveUser.Instance.initActiveUser(() => agreed++);
        Run(.3f);
        Top<AgreementPopup>().onBackBtnClick();
        Run(.1f);
        Assert.Equal(0, agreed);
        Top<AgreementPopup>().OnClickAccept();
        Run(.1f);
        Assert.Equal(1, agreed);
        ActiveUser.Instance.initActiveUser(() => agreed++);
        Run(.1f);
        Assert.Equal((2, 0), (agreed, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void Agreement_is_told_once_for_each_yes_and_answers_that_are_no_numbers_are_dropped()
    {
        int agreed = 0;
        ActiveUser.Instance.initActiveUser(() => agreed++);
        Run(.1f);
        Assert.Equal(1, agreed);
        foreach (var answer in new[] { "0", "2", "yes", "" }) ActiveUser.Instance.userAgreeCallBack(answer);
        Assert.Equal(2, agreed);
        new Node("another").Add<ActiveUser>();
        Run(.1f);
        Assert.Single(stage.Root.All<ActiveUser>());
    }
}
