namespace Tests;

public class OverlayTests : SceneTest
{
    [Fact]
    public void The_busy_sign_counts_who_needs_it_but_not_below_none()
    {
        var seen = "+ + - - - + -".Split(' ').Select(step =>
        {
            if (step == "+") Indicator.Instance.show(); else Indicator.Instance.hide();
            return Indicator.Instance.isVisible();
        });
        Assert.Equal([true, true, true, false, false, true, false], seen);
    }

    [Fact]
    public void A_toast_is_as_wide_as_its_text_takes_the_place_of_the_last_and_goes_by_itself()
    {
        float Width(string text)
        {
            ToastPopupManager.Instance.create(text);
            return Assert.Single(stage.Root.All<ToastMessage>()).Node.Find("sprBG")!.Width;
        }

        Assert.Equal(360, Width("Saved"));
        Assert.InRange(Width(new string('w', 60)), 500, 1000);
        Assert.Equal(1360, Width(new string('w', 400)));
        Run(3);
        Assert.Single(stage.Root.All<ToastMessage>());          // it takes longer to read
        Run(6);
        Assert.Empty(stage.Root.All<ToastMessage>());
    }

    // The stage is 1136 × 640 with the origin in its middle, the tooltip 290 × 100 and 8 away.
    [Theory]
    [InlineData(0, 0, 0, 25 + 50 + 8)]                  // above it
    [InlineData(0, 290, -25 - 8 - 145, 25 - 50)]        // no room above: beside it, tops in line
    [InlineData(-530, 290, 25 + 8 + 145, 25 - 50)]
    [InlineData(-530, -100, -25 + 145, 25 + 8 + 50)]       // no room at the side: above it, sides in line
    [InlineData(530, -100, 25 - 145, 25 + 8 + 50)]
    public void A_tooltip_finds_room(float x, float y, float left, float up)
    {
        var item = Make("<sprite size='50'/>");
        item.LocalPosition = new(x + (x == 0 && y > 0 ? 1 : 0), y, 0);
        TooltipManager.Instance.ShowTooltip(item, new("BAT", "Bat", "It hits", 1));
        var tooltip = stage.Root.All<ItemTooltip>().Single(t => t.Node.ActiveInTree).Node;
        Assert.Equal(new Vector3(left, up, 0), tooltip.Position - item.Position);
        TooltipManager.Instance.HideTooltip();
        Assert.False(tooltip.Active);
    }

    [Fact]
    public void A_tooltip_shows_under_the_mouse_and_goes_when_what_it_belongs_to_moves_or_goes()
    {
        var item = Make("<sprite size='50' touch='true'/>");
        var toggle = item.Add<TooltipToggle>();
        toggle.SetInfo(new("BAT", "Bat", "It hits", 1), item);
        bool IsShown() => stage.Root.All<ItemTooltip>().Any(t => t.Node.ActiveInTree);
        stage.Touch.Move(stage.Width / 2, Stage.Height / 2);
        Run(.1f);
        Assert.True(IsShown());
        item.LocalPosition = new(0, 20, 0);
        Run(1 / 60f);
        Assert.False(IsShown());
        Run(.1f);
        Assert.True(IsShown());
        stage.Touch.Move(5, 5);
        Assert.False(IsShown());
        Press(item);
        Assert.True(IsShown());
        item.DestroyNow();
        Assert.False(IsShown());
    }
}
