namespace Tests;

public class PlayerExpTests : SceneTest
{
    // What a player had, needs, gained and got as the most valuable one; then how full the bar is after the first and the last growth, and the level.
    [Theory]
    [InlineData(1, 30, 100, 50, 0, .8f, .8f, "1")]
    [InlineData(1, 80, 100, 30, 0, 1, 1, "2")]
    [InlineData(1, 50, 100, 20, 40, .7f, 1, "2")]
    [InlineData(1, 50, 100, 20, 10, .7f, .8f, "1")]
    [InlineData(10, 50, 100, 80, 0, 1, 1, "10")]
    public void Experience_grows_and_a_full_bar_is_a_new_level(int lv, int exp, int nextExp, int gameExp, int momExp, float first, float last, string level)
    {
        var slot = GameContent.Show("LeaguePlayerExpListLayer").GetBelow<LeaguePlayerExpListSlot>()!;
        int finished = 0;
        string? risenTo = null;
        double? rises = null, ends = null;
        var data = new JsonObject { ["lv"] = lv, ["maxLv"] = 10, ["exp"] = exp, ["nextExp"] = nextExp, ["gameExp"] = gameExp, ["momExp"] = momExp };
        slot.NextFrame(() => slot.SetActive(true, new(), "C", new(data), momExp > 0, () => (finished, ends) = (finished + 1, Stage.Current.Time), () => (risenTo, rises) = (Level(), rises ?? Stage.Current.Time)));
        Run(1.4f);
        Assert.Equal((first, 0), (MathF.Round(slot.Node.Find("sprExpBar")!.Get<Sprite>()!.Fill, 3), finished));
        Run(4);
        Assert.Equal((last, level, 1), (MathF.Round(slot.Node.Find("sprExpBar")!.Get<Sprite>()!.Fill, 3), Level(), finished));
        Assert.Equal(level == $"{lv}" ? null : level, risenTo);         // told with the new level, not before
        Assert.False(ends - rises < 1, "a new level is gone before it can be read");

        string Level() => slot.Node.Find("lbLv")!.Get<Label>()!.Text;
    }

    // The three who rise in the game, as the club has them when it is seen: levels gained, and points used since. Or they have gone.
    [Theory]
    [InlineData(0, 6, true)]
    [InlineData(1, 0, true)]
    [InlineData(1, 9, false)]
    [InlineData(null, 0, false)]
    public void New_points_are_offered_until_they_are_spent(int? levels, int spent, bool offered)
    {
        GameContent.SignIn();
        var roster = new TeamRoster();
        foreach (var (id, lv) in new[] { (36432200, 4), (1021, 7), (10112100, 9) })
            if (levels is { } gained) roster.players.Add(new() { playerId = id, lv = lv + gained, trContact = spent, trStamina = spent });
        GameContext.Instance.SetRoster(roster, false);
        var screen = GameContent.Show("LeaguePlayerExpListLayer");
        Run(6);
        Assert.Equal(offered, screen.Find("btnPoints")!.Active);
    }
}
