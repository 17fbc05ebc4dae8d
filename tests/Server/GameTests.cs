/*
 * Plays games in bulk with fixed seeds and checks that their averages, the use of pitchers and the
 * replay text are as they should be. A BallGame is played out by its constructor, so the tests
 * read the result at once, or from the GameSide they passed in. Most take their clubs in blocks of
 * thirty by strength, from strength * 30 + 1, and pair the first fifteen with the others. The
 * ranges hold for sums over many games, so changing a seed, a pairing or a number of games can
 * move a figure out of its range.
 */
using Server;

namespace Tests;

public class GameTests
{
    [Fact]
    public async Task A_season_looks_like_baseball_and_strength_tells()
    {
        await using var host = await ServerHost.Start();
        Club[] Clubs(int strength) => [.. Enumerable.Range(strength * 30 + 1, 30).Select(host.Server.Clubs.Get)];
        var (clubs, better) = (Clubs(10), Clubs(14));
        var all = new GameLine();
        int runs = 0, upsets = 0, played = 1500;
        for (int i = 0; i < played; i++)
        {
            foreach (var club in clubs) club.Lineup.NextStarter = i % 5;           // not the best pitcher each time
            // The opponent moves on by one after each round of fifteen: club 0 meets 15 in game 0
            // and 16 in game 15, so 225 games go through all pairs.
            var game = new BallGame(clubs[i % 15], clubs[15 + (i + i / 15) % 15], (uint)i);
            runs += game.Home.Runs + game.Away.Runs;
            foreach (var player in game.Home.Players.Concat(game.Away.Players)) all.Add(player.Line);
            // The weaker club is at home against a better one, and only games with a winner count.
            // 100 to 200 upsets in 500 games are 20 to 40 percent.
            if (i < 500 && new BallGame(clubs[i % 30], better[(i + i / 30) % 30], (uint)i) is { Winner: { } winner } uneven && winner == uneven.Home) upsets++;
        }
        Assert.InRange(all.Average, .240, .280);
        // Halved because runs holds both sides: the range is for one side in one game.
        Assert.InRange(runs / 2.0 / played, 3.5, 5.5);
        Assert.InRange((double)all.batSo / all.Trips, .20, .27);
        Assert.InRange((double)all.batBb / all.Trips, .07, .10);
        Assert.InRange((double)all.batHr / all.Trips, .025, .04);
        Assert.InRange(upsets, 100, 200);
        // What one side gains the other must have given up, so these sums agree exactly, whatever
        // the averages are.
        Assert.Equal((all.pitW, all.batHit, all.batSo), (all.pitL, all.pitHit, all.pitK));
    }

    [Fact]
    public async Task A_far_better_club_lets_up_when_it_has_enough()
    {
        await using var host = await ServerHost.Start();
        Club[] Clubs(int strength) => [.. Enumerable.Range(strength * 30 + 1, 30).Select(host.Server.Clubs.Get)];
        var (weak, strong) = (Clubs(3), Clubs(28));
        // Looks at the highest score of 300 games between strength 28 and strength 3. It must
        // reach 20, as the gap is huge, but not pass 35.
        Assert.InRange(Enumerable.Range(0, 300).Max(i => new BallGame(strong[i % 30], weak[i * 7 % 30], (uint)i).Home.Runs), 20, 35);
    }

    [Theory, InlineData(3), InlineData(20)]
    public async Task Leagues_of_any_strength_play_the_same_game(int strength)
    {
        await using var host = await ServerHost.Start();
        Club[] clubs = [.. Enumerable.Range(strength * 30 + 1, 30).Select(host.Server.Clubs.Get)];
        var all = new GameLine();
        int atHome = 0, decided = 0;
        const int played = 5000;
        for (int i = 0; i < played; i++)
        {
            var (one, other) = (clubs[i % 15], clubs[15 + (i + i / 15) % 15]);
            // The two take turns at home, so the share of home wins does not depend on which half
            // of the block is stronger.
            var game = i % 2 == 0 ? new BallGame(one, other, (uint)i) : new BallGame(other, one, (uint)i);
            if (game.Winner is not null) decided++;
            // A game without a winner counts neither here nor among the decided ones.
            if (game.Winner == game.Home) atHome++;
            foreach (var player in game.Home.Players.Concat(game.Away.Players)) all.Add(player.Line);
        }
        Assert.InRange((double)atHome / decided, .51, .56);
        Assert.InRange((double)all.pitches / all.Trips, 3.75, 4.0);
        Assert.InRange(all.batE / 2.0 / played, .45, .65);
        Assert.InRange(all.batSb / 2.0 / played, .4, .7);
        Assert.InRange((double)all.pitS / played, .45, .65);
        // Blown saves must occur, but no more often than saves.
        Assert.InRange(all.pitBs, 1, all.pitS);
    }

    [Fact]
    public async Task A_closer_who_is_told_to_stay_pitches_longer()
    {
        await using var host = await ServerHost.Start();
        Club[] clubs = [.. Enumerable.Range(301, 30).Select(host.Server.Clubs.Get)];
        double Outs(bool stays)
        {
            int outs = 0, games = 0;
            for (int i = 0; i < 300; i++)
            {
                GameSide home = new(clubs[i % 15]), away = new(clubs[15 + i % 15]);
                // Set anew for both closers before each game, since the wish belongs to the club's
                // own player and not to this one game.
                home.Closer!.Own.KeepCloser = away.Closer!.Own.KeepCloser = stays;
                _ = new BallGame(home, away, (uint)i);
                // Closers who did not pitch are left out, so the result is outs per appearance.
                // The upper limit of 6 below is two innings.
                foreach (var line in new[] { home, away }.Where(s => s.Closer!.Line.pitG > 0).Select(s => s.Closer!.Line)) (outs, games) = (outs + line.pitIp, games + 1);
            }
            return (double)outs / games;
        }
        Assert.InRange(Outs(true), 1.4 * Outs(false), 6);
    }

    [Fact]
    public async Task The_reliever_who_is_best_today_comes_in_when_it_is_close()
    {
        await using var host = await ServerHost.Start();
        Club[] clubs = [.. Enumerable.Range(301, 30).Select(host.Server.Clubs.Get)];
        int Games(int trained, int injury)
        {
            int games = 0;
            for (int i = 0; i < 300; i++)
            {
                var team = clubs[i % 15].Lineup.Standing();
                // Takes the weakest reliever by his card, so that training has room to bring him
                // forward. He is changed before the side is built from this team.
                var weakest = team.Find(team.Relievers.MinBy(id => host.Server.World.Find(id)!.Overall))!;
                (weakest.Training, weakest.Injury) = ([.. Enumerable.Repeat(trained, 5)], injury);
                var home = new GameSide(clubs[i % 15], team);
                _ = new BallGame(home, new(clubs[15 + i % 15]), (uint)i);
                if (home.Pitchers.Exists(p => p.Own == weakest)) games++;
            }
            return games;
        }
        int usual = Games(0, 0);
        // The same 300 seeds are played each time, so 300 is also the most he can appear in.
        // Trained he must come in at least a fifth more often, injured at most half as often.
        Assert.InRange(Games(40, 0), 1.2 * usual, 300);
        Assert.InRange(Games(0, 3), 0, .5 * usual);
    }

    [Fact]
    public async Task Who_is_injured_stays_on_the_bench()
    {
        await using var host = await ServerHost.Start();
        var (club, other) = (host.Server.Clubs.Get(301), host.Server.Clubs.Get(302));
        var star = club.Lineup.Find(club.Lineup.Backups[0])!;
        // Makes a man from the bench so strong that he gets to play. Without that, his absence
        // after the injury would prove nothing.
        Array.Fill(star.Training, 100);
        bool Plays() => Enumerable.Range(0, 20).Any(i =>
        {
            var side = new GameSide(club);
            _ = new BallGame(side, new(other), (uint)i);
            return side.Fielders.Exists(p => p.Own == star);
        });
        Assert.True(Plays());
        star.Injury = 2;
        Assert.False(Plays());
    }

    [Fact]
    public async Task The_replay_tells_what_the_box_score_says()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            for (uint seed = 0; seed < 200; seed++)
            {
                var game = new BallGame(club, host.Server.Clubs.Get(100 + (int)seed), seed);
                // Each half inning ends with a slash, so the last piece of the split is dropped.
                var halves = game.ReplayData.Split('/')[..^1];
                var hits = new int[2];
                var errors = new List<(GameSide, string)>();
                for (int half = 0; half < halves.Length; half++)
                {
                    int outs = 0, runs = 0;
                    // Holds who stands on bases 1 to 3, with 0 for nobody. Place 0 stays empty, as
                    // the batter comes from the event itself.
                    var bases = new int[4];
                    foreach (var fields in halves[half].Split(';', StringSplitOptions.RemoveEmptyEntries).Select(e => e.Split(',')))
                    {
                        if (fields[0] is not ("B" or "S")) continue;
                        var moves = fields[fields[0] == "B" ? 4 : 2].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                        foreach (var move in moves)
                        {
                            // A move is two characters, from and to: "02" takes the batter to
                            // second, "13" a runner from first to third, "34" scores and "2-" is
                            // an out.
                            int from = move[0] - '0', who = from == 0 ? int.Parse(fields[1]) : bases[from];
                            Assert.NotEqual(0, who);
                            bases[from] = 0;
                            if (move[1] == '-') outs++;
                            else if (move[1] == '4') runs++;
                            else
                            {
                                // The base must be free already, so the runner ahead has to be
                                // listed first: with a man on first, "12 01" passes and "01 12"
                                // fails.
                                Assert.Equal(0, bases[move[1] - '0']);
                                bases[move[1] - '0'] = who;
                            }
                        }
                        // A batter without a move of his own is out. One who is out by "0-" was
                        // counted above and is not counted twice.
                        if (fields[0] == "B" && !moves.Any(m => m[0] == '0')) outs++;
                        // The visitors bat in even halves, so an error then belongs to the home
                        // side. It is kept with the place in the field to be matched with the box
                        // score.
                        if (fields[0] == "B" && fields[3] == "ERR") errors.Add((half % 2 == 0 ? game.Home : game.Away, fields[7]));
                        if (fields[0] == "B" && fields[3] is "HIT" or "2B" or "3B" or "HR") hits[half % 2]++;
                    }
                    var side = half % 2 == 0 ? game.Away : game.Home;
                    Assert.Equal(side.Innings[half / 2], runs);
                    // Fewer than three outs are right only in the last half, when the home side is
                    // at bat and wins.
                    Assert.True(outs == 3 || half == halves.Length - 1 && half % 2 == 1 && game.Winner == game.Home, $"{outs} outs in {halves[half]}");
                }
                Assert.Equal([game.Away.Hits, game.Home.Hits], hits);
                // 17 halves are nine innings without the last home half, 24 are twelve full
                // innings.
                Assert.InRange(halves.Length, 17, 24);
                foreach (var (side, other) in new[] { (game.Home, game.Away), (game.Away, game.Home) })
                {
                    Assert.Equal(side.Runs, side.Innings.Sum());
                    Assert.Equal(side.Runs, other.Pitchers.Sum(p => p.Line.pitR));
                    Assert.Equal(side.Runs, side.Fielders.Sum(p => p.Line.batR));
                    // Errors are told by place, which fits the first batters only, so games with
                    // substitutes are skipped here.
                    if (side.Fielders.Count == side.Batters.Count) foreach (var (place, player) in side.Places.Zip(side.Batters)) Assert.Equal(player.Line.batE, errors.Count(e => e == (side, place)));
                }
            }
            return 0;
        });
    }

    [Fact]
    public async Task Who_only_bats_is_given_no_task_in_the_field()
    {
        await using var host = await ServerHost.WithClub();
        // One offer need not include the designated hitter, hence 200 of them. The check that some
        // tasks were found keeps the last one from passing on an empty list.
        var tasks = host.Server.With(host.Club, club => Enumerable.Range(0, 200).SelectMany(_ => KeyPlayers.Offer(club))
            .Where(k => k.Player == club.Lineup.Startings.Find(s => s.Pos == "DH").Card).Select(k => KeyPlayers.Task(club, k)).ToList());
        Assert.NotEmpty(tasks);
        Assert.DoesNotContain(tasks, t => t.IsForDefence);
    }

    [Fact]
    public async Task The_broadcast_names_the_key_players_task_as_the_choice_did()
    {
        await using var host = await ServerHost.WithClub();
        var (title, replay) = host.Server.With(host.Club, club =>
        {
            var key = KeyPlayers.Offer(club)[0];
            // The title and the replay come from the same key player, so the code found in the
            // replay must lead back to this title.
            return (KeyPlayers.Task(club, key).Title.In("EN"), new BallGame(new GameSide(club, key: key), new(host.Server.Clubs.Get(900)), 7).ReplayData);
        });
        // Looks for the codes that occur in the replay. Single then demands exactly one, so no
        // other task may be told.
        var told = (await host.Get("/meta/TACTIC?language=EN"))["info"]!.AsArray().Where(t => replay.Contains((string)t!["tacticCode"]!));
        Assert.Equal(title, (string?)Assert.Single(told)!["title"]);
    }
}
