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
}
