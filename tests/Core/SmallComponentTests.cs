/*
 * Checks small components that move, tint or draw a node, then the coupon of a deep link, and last
 * the reports and log lines. Movement and colour are compared with what the time stepped so far
 * allows. For the coupon, Link takes the place of the plugin and TestTransport that of the server:
 * the manager reads the coupon, sends it, resets the plugin and shows a popup. That is why isReset
 * tells whether a coupon has been used up.
 */
namespace Tests;

public class SmallComponentTests : SceneTest
{
    [Fact]
    public void A_shake_grows_and_ends_where_it_began()
    {
        var node = new Node("ball") { LocalPosition = new(5, 5, 0) };
        var shaker = node.Add<ObjectShaker>();
        bool isOver = false;
        shaker.Shake(.5f, 2, 40, ObjectShaker.ShakeType.Y, () => isOver = true);
        for (int i = 1; i <= 24; i++)
        {
            stage.Step(.02f);
            shaker.Shake(10, 100, 1);           // does nothing meanwhile
            // The swing grows with the time: after i of the 25 frames in half a second it may
            // reach 2 * i / 25, so .4 after 5 frames. A strength of 100 from the second call would
            // soon break this limit.
            Assert.InRange(node.Position.Y, 5 - 2 * i / 25f - .01f, 5 + 2 * i / 25f + .01f);
            Assert.Equal(5, node.Position.X);
        }
        // 24 frames make 480 ms, just short of the end.
        Assert.False(isOver);
        Run(.1f);
        Assert.Equal((new Vector3(5, 5, 0), true), (node.Position, isOver));
    }

    [Theory]
    [InlineData(true, ObjectMover.Space.World, 4, 0)]
    [InlineData(false, ObjectMover.Space.World, 4, 0)]
    [InlineData(true, ObjectMover.Space.Self, 0, 4)]
    public void A_mover_goes_its_way_in_the_world_or_as_it_is_turned(bool isFixed, ObjectMover.Space space, float x, float y)
    {
        // The scale of 3 must not count: a speed of 2 over 2 s gives 4 and not 12. The angle turns
        // the way from x to y in Self but not in World.
        var node = new Node("ball") { LocalAngle = 90, LocalScale = new(3) };
        var mover = node.Add<ObjectMover>();
        (mover.Speed, mover.Direction, mover.UseFixedUpdate, mover.spaceTo) = (2, Vector3.UnitX, isFixed, space);
        var follower = new Node("shadow").Add<ObjectFollowing>();
        follower.target = node;
        for (int i = 0; i < 100; i++) stage.Step(.02f);
        // A frame moves the node by .04, so this tolerance allows for one step more or less.
        Assert.Equal(x, node.Position.X, .05f);
        Assert.Equal(y, node.Position.Y, .05f);
        Assert.Equal(node.Position, follower.Node.Position);
    }

    [Fact]
    public void A_flash_ends_white_and_isn_t_interrupted()
    {
        var sprite = Make("""<sprite look="icon/star" size="20"/>""").Get<Sprite>()!;
        var flash = sprite.Node.Add<SpriteColorControl>();
        flash.ColorChangeTrigger(new(1, 0, 0));
        Run(.1f);
        // If this call were obeyed, the flash would start again from a blue without green, below
        // the .05 demanded next.
        flash.ColorChangeTrigger(new(0, 0, 1));
        Assert.InRange(sprite.Colour.Green, .05f, .5f);
        Run(.1f);
        Assert.Equal(new Colour(1, 1, 1), sprite.Colour);
        // White has been reached, so a new flash is accepted and its red is on the way up.
        flash.ColorChangeTrigger(new(0, 0, 1));
        Run(.1f);
        Assert.InRange(sprite.Colour.Red, .05f, .5f);
    }

    [Fact]
    public void A_line_changes_from_its_start_to_its_end()
    {
        var line = new Node("line").Add<LineRenderer>();
        (line.Points, line.StartWidth, line.EndWidth) = ([new(-100, 50), new(0, 50), new(100, 50)], 10, 20);
        line.Node.Add<LineRenderColorTween>();
        stage.Step(.25f);
        stage.Step(.125f);
        var (start, end) = (PixelAt(stage.Width / 2 - 50, 270), PixelAt(stage.Width / 2 + 50, 270));
        Assert.True(start.Red > start.Green && end.Green > end.Red, $"{start} {end}");
        // Three quarters along, the width is 17.5 between 10 and 20, so the line reaches 8.75 from
        // its middle and 12 lies outside.
        Assert.Equal(0, PixelAt(stage.Width / 2 + 50, 270 - 12).Green);
    }

    // ---- the link that opened the game

    sealed class Link(string coupon) : IDeepLinkPlugin
    {
        public bool isReset;
        /// <summary>
        /// After the reset the coupon is empty, and IsReceiveGift then answers false.
        /// </summary>
        public string getCoupon() => isReset ? "" : coupon;
        public string getUAToken() => "friend";
        public void reset() => isReset = true;
    }

    [Theory]
    [InlineData("100", 0, 1, "006")]
    [InlineData("100", 3, 3, "006")]
    [InlineData("306", 0, 0, "002")]
    [InlineData("999", 0, 0, "007")]
    public void A_coupon_is_redeemed_once_and_the_player_hears_how_it_went(string code, int badges, int badgesAfter, string message)
    {
        var link = new Link("GIFT");
        KivNet.Transport = new TestTransport { Answer = _ => new JsonObject { ["code"] = code }.ToJsonString() };
        // Success raises the badge from 0 to 1 but leaves 3 at 3, so it is brought to at least 1
        // and not counted up. A refusal leaves it alone.
        GameContext.Instance.setMainInfo(new() { giftBadgeNum = badges });
        var manager = DeepLinkManager.Instance;
        manager._deepLinkPlugin = null;
        Assert.False(manager.IsReceiveGift());
        manager._deepLinkPlugin = link;
        Assert.Equal((true, "friend"), (manager.IsReceiveGift(), manager.GetUAToken()));
        manager.requestDeepLink(null);
        // The plugin is reset after a refusal too, so a bad coupon is not offered again.
        Until(() => link.isReset);
        var text = KivCommonLocalizingId.GetLocalizeMsg("Pop_PreRegister_Msg_" + message) + (code == "100" ? "" : "\nErrorCode : " + code);
        Assert.Equal(text, stage.Root.GetBelow<CommonOKPopup>()!.Node.Find("msgLabel")!.Get<Label>()!.Text);
        Assert.Equal((badgesAfter, false), (GameContext.Instance.getMainInfo().giftBadgeNum, manager.IsReceiveGift()));
    }

    [Fact]
    public void A_coupon_that_comes_between_two_clubs_waits_for_the_next_one()
    {
        GameContent.SignIn();
        KivNet.Transport = new TestTransport { Answer = _ => """{"code": "100"}""" };
        // The bar's existence is not enough to send the coupon: with the refresh switched off it
        // has to wait.
        Templates.Current.Create("statusBar");                      // of the club that has signed out
        var link = new Link("GIFT");
        DeepLinkManager.Instance._deepLinkPlugin = link;
        GameContext.Instance.SetStatusBarRefresh(false);
        DeepLinkManager.Instance.Follow("game://open?coupon=GIFT");
        // A request sent too early would have had time to come back by now, which gives the next
        // check its meaning.
        Run(.2f);
        Assert.False(link.isReset);
        GameContext.Instance.SetStatusBarRefresh(true);
        DeepLinkManager.Instance.Follow("game://open?coupon=GIFT");
        Until(() => link.isReset);
    }

    [Fact]
    public void Without_an_answer_the_coupon_can_be_sent_again()
    {
        var link = new Link("GIFT");
        // The transport reads this variable at each request, so a later change gives the repeated
        // request a different answer.
        string? answer = null;
        KivNet.Transport = new TestTransport { Answer = _ => answer };
        DeepLinkManager.Instance._deepLinkPlugin = link;
        Assert.True(DeepLinkManager.Instance.IsReceiveGift());
        bool isOver = false;
        DeepLinkManager.Instance.requestDeepLink(() => isOver = true);
        Until(() => stage.Root.GetBelow<ServerErrorPopup>() != null);
        Assert.False(link.isReset);
        answer = """{"code": "100"}""";
        // The button sends the request again with the coupon still in place. The callback waits
        // until the popup with the result has been closed.
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Until(() => link.isReset);
        stage.Root.GetBelow<CommonOKPopup>()!.onBackBtnClick();
        Until(() => isOver);
    }

    // ---- reports

    [Fact]
    public void A_report_is_written_beside_the_resources_and_sent_nowhere()
    {
        var mails = EMailManager.GetOrCreateInstance();
        var folder = AppContext.Instance.ResPath + "reports";
        async Task Send()
        {
            // The picture is taken before the mail is written, and the mail names it as Error.png.
            await mails.StartScreenShot();
            await mails.StartSendMail("Broken replay", "line 5", "");
        }
        Finish(Send());
        // Without a sender and a recipient nothing is written, and the folder is not made either.
        Assert.False(Directory.Exists(folder));
        (mails.SENDER_MAIL_ADDRESS, mails._listRecipientMail) = ("player@club.test", ["help@club.test"]);
        Finish(Send());
        var mail = File.ReadAllText(Assert.Single(Directory.GetFiles(folder)));
        Assert.Contains("Subject: Broken replay", mail);
        Assert.Contains("Error.png", mail);
        // An empty trace leaves out its whole section, heading included.
        Assert.DoesNotContain("StackTrace", EMailManager.GetBody("a", ""));
        Assert.EndsWith("[Log String]\na\n\n\n\n[StackTrace String]\nb\n", EMailManager.GetBody("a", "b"));
    }

    [Fact]
    public void Log_lines_join_their_objects()
    {
        // An object is followed by a space and null counts as an empty text, hence the two spaces
        // at the end.
        Assert.Equal("a 1  ", LegacyLog.ObjectsToString(["a", 1, null]));
        // The alpha of 7 is dropped, and 16, 32 and 255 become 10, 20 and FF.
        Assert.Equal("#1020FF", LegacyLog.ColorToHexString(new(16, 32, 255, 7)));
        LegacyLog.LogError("nobody reads this");
        LegacyLog.LogDictionaryKeys(null);
        // LogError has left no line here; the one line comes from the dictionary that is null.
        Assert.Equal(["[DICTIONARY] :  key nothing."], log);
    }
}
