using Server;

namespace Tests;

public class WorldTests
{
    static readonly Lazy<World> world = new(() => new(Path.Combine(GameContent.Folder, "world")));

    [Fact]
    public void Seasons_fit_their_players()
    {
        var seasons = world.Value.Seasons.ToList();
        double Average(IEnumerable<Season> some, Func<Season, double> figure) => some.Average(figure);
        void More(Func<Season, bool> better, Func<Season, bool> worse, Func<Season, double> figure) =>
            Assert.True(Average(seasons.Where(better), figure) > 1.5 * Average(seasons.Where(worse), figure));

        More(s => !s.IsPitcher && s.Ratings[1] > 80, s => !s.IsPitcher && s.Ratings[1] < 50, s => (double)s.Record.batHr / s.Record.batAb);
        More(s => !s.IsPitcher && s.Ratings[3] > 80, s => !s.IsPitcher && s.Ratings[3] < 50, s => (double)s.Record.batSb / s.Record.batG);
        More(s => s.IsPitcher && s.Ratings[0] > 80, s => s.IsPitcher && s.Ratings[0] < 50, s => (double)s.Record.pitK / s.Record.pitIp);
        More(s => s.IsPitcher && s.Overall < 45, s => s.IsPitcher && s.Overall > 70, s => s.Record.pitEra);
        Assert.All(seasons, s => Assert.InRange(s.Age, 19, 46));
        Assert.All(seasons.Where(s => !s.IsPitcher), s => Assert.Equal(s.Ratings[4], s.Defence[(int)s.Position]));
        Assert.All(seasons.Where(s => s.IsPitcher), s => Assert.InRange(s.Record.pitW + s.Record.pitL + s.Record.pitS + s.Record.pitH, 0, s.Record.pitG));
        Assert.InRange(world.Value.People.Count, 3800, 4400);
    }

    [Fact]
    public void There_is_no_card_of_a_kind_that_nobody_knows()
    {
        int season = world.Value.Cards(CardKind.Monster)[0].Id / 100;
        Assert.All(Enumerable.Range(0, 100), kind => Assert.True(world.Value.Find(season * 100 + kind) is null || Enum.IsDefined((CardKind)kind)));
    }

    [Fact]
    public void Every_run_has_the_same_world()
    {
        var again = new World(Path.Combine(GameContent.Folder, "world"));
        Assert.Equal(world.Value.Seasons.Select(s => (s.Person.Id, s.Year, s.Club.Code, s.Overall, s.Records)), again.Seasons.Select(s => (s.Person.Id, s.Year, s.Club.Code, s.Overall, s.Records)));
    }
}
