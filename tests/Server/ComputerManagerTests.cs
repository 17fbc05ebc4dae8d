using Server;

namespace Tests;

/// <summary>The people who run computer clubs.</summary>
public sealed class ComputerManagerTests
{
    [Fact]
    public async Task A_manager_has_a_club_of_his_name_that_grows_with_the_players()
    {
        await using var host = await ServerHost.WithClub();
        var (id, before) = host.Server.With(host.Club, club => (Managers.Clubs(club.Server).First(), club.Server.Clubs.Get(Managers.Clubs(club.Server).First()).Overall));
        Assert.Equal("Aunt Plum", (string?)(await host.Get($"/teams/{id}"))["team"]!["teamName"]);
        var korean = await host.Get($"/teams/{id}?language=KO");
        Assert.Equal("자두 이모", (string?)korean["team"]!["teamName"]);
        Assert.Matches(@"\p{IsHangulSyllables}", (string)korean["badges"]![0]!["badgeName"]!);
        Assert.All(korean["teamRoster"]!["players"]!.AsArray(), p => Assert.Matches(@"\p{IsHangulSyllables}", (string)p!["name"]!));

        host.Server.With(host.Club, club => club.Lineup.Cards.ConvertAll(c => c.Training = [20, 20, 20, 20, 20]));
        host.Clock.Advance(TimeSpan.FromDays(7));
        await host.Get("/main");
        Assert.True(host.Server.With(host.Club, club => club.Server.Clubs.Get(id).Overall) > before + 100);
    }

    [Fact]
    public async Task Whoever_has_outgrown_all_other_clubs_still_meets_equals()
    {
        await using var host = await ServerHost.WithClub();
        await host.Get("/main");
        await host.Get("/clanLobby");
        host.Server.With(host.Club, club =>
        {
            var (own, strong) = (club.Lineup, club.Server.Clubs.Get(ComputerClubs.Count).Lineup.Standing());
            (own.Cards, own.Startings, own.Starters, own.Relievers, own.Closers, own.Backups, own.Core) = (strong.Cards, strong.Startings, strong.Starters, strong.Relievers, strong.Closers, strong.Backups, strong.Core);
            return own.Cards.ConvertAll(c => c.Training = [6, 6, 6, 6, 6]);
        });
        host.Clock.Advance(TimeSpan.FromDays(7));
        await host.Get("/main");
        host.Server.With(host.Club, club =>
        {
            Assert.InRange(ComputerClubs.Near(club, 0).Overall, club.Overall - 15, club.Overall + 15);
            // the clans of the managers who have grown along are no longer the last ones
            Assert.All(Clans.All(club.Server), c => Assert.InRange(c.Members.Average(m => club.Server.Clubs.Get(m.Club).Overall) / Lineup.Places - c.Strength, 0, 1));
            var season = LeaguePlay.Of(club);
            club.Profile.Grade = LeagueGrades.Highest;
            LeaguePlay.Draw(club, season);
            var others = season.Clubs.Where(c => c.Id != club.Id).Select(c => club.Server.Clubs.Get(c.Id)).ToList();
            Assert.InRange(others.Average(c => c.Overall), club.Overall - 60, club.Overall);
            // and not the same men everywhere
            Assert.InRange(others.SelectMany(c => c.Lineup.First).GroupBy(id => club.World.Find(id)!.Season.Person).Max(p => p.Count()), 1, 5);
            return 0;
        });
    }

    [Theory]
    [InlineData(0), InlineData(100), InlineData(200)]
    public void A_quick_game_has_the_odds_of_a_real_one(int better)
    {
        var luck = new Luck(7);
        int wins = Enumerable.Range(0, 4000).Count(_ => QuickGame.Play(1200 + better, 1200, luck) is var (home, away) && home > away);
        Assert.InRange(wins / 40.0, 50 + better * .115 - 3, 50 + better * .115 + 3);
    }
}
