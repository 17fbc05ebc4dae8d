/*
 * Checks what skills do in a game by playing the same seeds with and without them. Side builds a
 * club's side and, if given a skill, hands it to the players it is for. The tests then compare
 * summed figures, whole replays, or the skills the players end up with. A comparison only means
 * something while seed, clubs and opponent are the same in both runs.
 */
using Server;
using SkillInfo = Server.SkillInfo;

namespace Tests;

public class GameSkillTests
{
    // Far stronger than any real one, so that few games show it.
    const int step = 30;

    static GameSide Side(Club club, SkillInfo? skill)
    {
        var side = new GameSide(club);
        // Batters or pitchers get this one skill in place of their own, whichever it is made for.
        // The with expression makes a copy, so the entry in the tables keeps its step.
        if (skill is not null) foreach (var player in side.Batters.Concat(side.Bullpen).Append(side.Pitcher)) if (player.Card.IsPitcher == skill.IsForPitchers) player.Skills = [skill with { Step = step }];
        return side;
    }

    /// <summary>
    /// The skill is always on the home side. own tells whether its own batters' figure is read or
    /// that of the opponents, and more whether it should rise: P_SMOKE_3 must give the visitors
    /// more strikeouts.
    /// </summary>
    [Theory]
    [InlineData("F_MOON_3", true, nameof(GameLine.batHr), true)]
    [InlineData("F_EYE_3", true, nameof(GameLine.batBb), true)]
    [InlineData("F_WHEELS_3", true, nameof(GameLine.batSb), true)]
    [InlineData("F_MITT_3", false, nameof(GameLine.batSb), false)]
    [InlineData("F_TURN_3", false, nameof(GameLine.batGdp), true)]
    [InlineData("F_WALL_3", false, nameof(GameLine.batHit), false)]
    [InlineData("P_SMOKE_3", false, nameof(GameLine.batSo), true)]
    [InlineData("AF_CAPTAIN_3", true, nameof(GameLine.batHit), true)]
    public async Task A_skill_shows_in_what_it_is_made_for(string code, bool own, string figure, bool more)
    {
        await using var host = await ServerHost.Start();
        var (club, stronger) = (host.Server.Clubs.Get(301), host.Server.Clubs.Get(601));
        var field = typeof(GameLine).GetField(figure)!;
        // Both sums use seeds 0 to 149, so only the skill differs.
        int Sum(SkillInfo? skill) => Enumerable.Range(0, 150).Sum(seed =>
        {
            var game = new BallGame(Side(club, skill), new(stronger), (uint)seed);
            return (own ? game.Home : game.Away).Fielders.Sum(p => Convert.ToInt32(field.GetValue(p.Line)));
        });
        int with = Sum(club.Tables.Skills[code]), without = Sum(null);
        // Asks for a margin of a tenth: against 100 without the skill it takes over 110, or under
        // 90.
        Assert.True(more ? with > without * 1.1 : with < without * .9, $"{with} with it, {without} without");
    }

    [Fact]
    public async Task A_skill_waits_for_its_moment()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            // With a fixed seed, equal replays mean that the skill did nothing, different ones
            // that it was at work.
            string Play(string? code, int opponent) => new BallGame(Side(club, code is null ? null : club.Tables.Skills[code]), new(host.Server.Clubs.Get(opponent)), 7).ReplayData;
            Assert.Equal(Play(null, 1), Play("AF_CAPTAIN_3", 1));
            Assert.NotEqual(Play(null, 900), Play("AF_CAPTAIN_3", 900));
            Assert.Equal(Play(null, 1), Play("AP_ANCHOR_3", 1));
            var season = club.Part<LeagueSeason>();
            // The club's only game is a lost one, 1 to 3, and the skill works. The win added below
            // comes last and puts it to rest again.
            season.Games = [new() { Home = 5, Away = club.Id, HomeRuns = 3, AwayRuns = 1 }];
            Assert.NotEqual(Play(null, 1), Play("AP_ANCHOR_3", 1));
            season.Games.Add(new() { Home = club.Id, Away = 5, HomeRuns = 2, AwayRuns = 1 });
            Assert.Equal(Play(null, 1), Play("AP_ANCHOR_3", 1));
            return true;
        });
    }

    [Fact]
    public async Task The_highest_banner_helps_everybody_of_the_club()
    {
        await using var host = await ServerHost.Start();
        // One of them played for the club when it had another code.
        var old = host.Server.World.Cards(CardKind.Franchise).First(c => !c.IsPitcher && c.Season.Club.Code != c.Season.Club.Today);
        bool IsOfClub(GamePlayer player) => player.Card.Season.Club.Today == old.Season.Club.Today;
        var club = Enumerable.Range(301, 100).Select(host.Server.Clubs.Get).First(c => new GameSide(c).Batters.Exists(IsOfClub));
        var batters = new GameSide(club).Batters;
        var (first, second) = (batters.Find(p => !IsOfClub(p))!.Own, batters.Find(IsOfClub)!.Own);
        // Replace looks for the old id, so it has to come before the id itself is changed.
        club.Lineup.Replace(first.Id, old.Id);
        first.Id = old.Id;
        (first.Skills, second.Skills) = (["F_FOUR_1", "AT_F_BANNER_3"], [null, "AT_F_BANNER_1"]);
        foreach (var player in new GameSide(club).Batters)
        {
            // The third banner outdoes the first and reaches all batters of the club, including
            // the one whose card has the older code. It is there once, not added to the lower one.
            string[] banner = IsOfClub(player) ? ["AT_F_BANNER_3"] : [];
            Assert.Equal(player.Id == old.Id ? ["F_FOUR_1", .. banner] : banner, player.Skills.Select(s => s.Code));
        }
    }
}
