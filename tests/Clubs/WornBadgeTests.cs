namespace Tests;

public sealed class WornBadgeTests : SceneTest
{
    [Fact]
    public void Only_the_badge_that_is_worn_has_a_tick()
    {
        GameContent.SignIn();
        KivNet.Transport = new TestTransport { Answer = _ => """{"resultCode":"SUCCESS","data":{"team":{"badgeCode":"OAK"}}}""" };
        var page = GameContent.Show("TeamInfoLayer");
        page.Find("radioType")!.Get<KivRadio>()!.Init("badge");
        Run(.4f);
        Assert.Equal([0], Ticked());

        Tap(Slots()[1].Node);
        Tap(page.Find("btnEquip")!);
        Run(.4f);
        Assert.Equal([1], Ticked());

        List<InventoryBadgeSlot> Slots() => [.. page.All<InventoryBadgeSlot>(false).OrderBy(s => s.Index)];
        IEnumerable<int> Ticked() => Slots().Where(s => s.Node.Find("goWorn")!.Active).Select(s => s.Index);
    }

    [Fact]
    public void A_badge_put_on_after_midnight_comes_first_on_the_club_s_shelf()
    {
        GameContent.SignIn();
        GameData.Instance.ServerTime = 1_900_000_000_000;
        var club = Sample("TeamInfoLayer").ToJsonString();
        KivNet.Transport = new TestTransport { Answer = url => url.EndsWith("/badge") ? """{"resultCode":"SUCCESS","data":{"team":{"badgeCode":"OAK"}}}""" : $$"""{"resultCode":"SUCCESS","data":{{club}}}""" };
        var page = GameContent.Show("TeamInfoLayer");
        var tabs = page.Find("radioType")!.Get<KivRadio>()!;
        tabs.Init("badge");
        Run(.4f);
        GameData.Instance.ServerTime = (long)KivUtils.Tomorrow + 1000;
        Run(1);
        var badge = page.All<InventoryBadgeSlot>(false).Single(s => s.Index == 1);
        var picture = badge.Node.GetBelow<KivLogoChanger>()!.Node.Get<Sprite>()!.SpriteName;
        Tap(badge.Node);
        Tap(page.Find("btnEquip")!);
        Run(.4f);
        tabs.Init("team");
        Run(.4f);
        Assert.Equal(picture, page.Find("listLogoChangerBadge")!.Get<Sprite>()!.SpriteName);
    }
}
