namespace Tests;

public class LeagueRecordTests : SceneTest
{
    [Theory]
    [InlineData(0, 0, true)] [InlineData(1, 0, true)] [InlineData(2, 0, false)] [InlineData(1, 10, false)]
    public void Only_the_first_new_draw_can_be_free(int cnt, int price, bool free) =>
        Assert.Equal(free, new LeagueRenewalInfo(new JsonObject { ["cnt"] = cnt, ["price"] = price }).isFree);

    [Fact]
    public void What_the_server_leaves_out_has_its_default()
    {
        var team = new LeagueTeam(Json("""{"teamId": 4, "teamName": null, "winScore": 1.5}"""));
        Assert.Equal(("", "", 1.5, "null"), (team.teamName, team.badgeCode, team.winScore, new LeagueReward(Json("{}")).rewardName));
        var games = LeagueGame.getGames(Json("""[{"status": "READY"}, {"status": "FINISHED"}, {"status": "CANCELED"}, {}]"""));
        Assert.Equal([0, 1, 2, 2], games.Select(g => (int)g.status));
        var ranks = new LeagueRanks(Json("""{"records": {"ERA": null, "LUCK": [{}], "HR": [{"rank": 1}]}}"""));
        Assert.Equal([("HR", 1), ("ERA", 0)], ranks.records.Select(r => (r.Key, r.Value.Count)));
    }

    [Fact]
    public void The_first_club_of_an_id_is_found_and_the_last_one_mapped()
    {
        var list = new LeagueTeamList(Json("""[{"teamId": 4, "no": 1}, {"teamId": 4, "no": 2, "ownTeam": true}]"""));
        Assert.Equal((1, 2, 2), (list.find(4)!.no, list.findMe()!.no, list.toMap()[4].no));
    }

    [Fact]
    public void The_next_pitcher_comes_from_the_line_up_where_there_is_one()
    {
        var info = new LeagueMainInfo();
        info.SetData(Json("""{"homePitcherWrapper": {"playerId": 1}, "awayPitcherWrapper": {"playerId": 2}, "awayTeamRoster": {"startings": [], "players": []}, "games": [{}]}"""));
        Assert.Equal((1, null, 1), (info.homePitcher?.playerId, info.awayPitcher, info.games.Count));
        info.SetData(Json("{}"));
        Assert.Single(info.games);
    }

    [Fact]
    public void The_wanted_reward_is_remembered()
    {
        var option = new LeagueRewardOption();
        Assert.Equal((1, 6), (option.getReportOption(), option.yearOption.GetSelectedYearCount()));
        option.setReprotOption(2);
        option.yearOption.year3 = 0;
        option.save();
        option = new();
        Assert.Equal((2, 0, 5), (option.getReportOption(), option.yearOption.year3, option.yearOption.GetSelectedYearCount()));
        option.reset();
        Assert.Equal((1, 6), (option.getReportOption(), option.yearOption.GetSelectedYearCount()));
    }

    [Fact]
    public void Whom_the_special_report_looks_for_leaves_the_years_of_rewards_alone()
    {
        var option = new SpecialSrOption { year3 = 0, nl = 0, pitcher = 0, cost = 1 };
        option.save();
        var next = new SpecialSrOption();
        Assert.Equal((0, 0, 1, 1), (next.year3, next.nl, next.pitcher, next.cost));         // pitchers are wanted again
        Assert.Equal(6, new YearSelectOption().GetSelectedYearCount());
        Assert.Equal(option, new SpecialSrOption(option));
        Assert.Equal(option, SpecialSrOption.Last());
        Assert.NotEqual(option, next);
        next.al = 0;
        Assert.False(next.Validate());
    }
}
