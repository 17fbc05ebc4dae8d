namespace Tests;

public class GameConstantTests : SceneTest
{
    static void Init(string json) => GameConstant.Init(JsonNode.Parse(json));

    [Fact]
    public void Some_members_fall_to_nothing_when_left_out_and_others_stay()
    {
        Assert.Equal((5, 2500, 2020, 0, true), (GameConstant.maxUpgradeCnt, GameConstant.overallGradeUR, GameConstant.previewStartYear, GameConstant.ladderStartPoint, GameConstant.bPreviewPlayerExist));
        Init("""{ "contactWeight": 7, "overallGradeUR": 2600, "previewStartYear": 0, "xladderStartPoint": 5, "upgradeStatAce": 9, "weightScale": 1.5 }""");
        Assert.Equal((7, 0, 2600, 2020, 1000), (GameConstant.contactWeight, GameConstant.maxUpgradeCnt, GameConstant.overallGradeUR, GameConstant.previewStartYear, GameConstant.ladderStartPoint));
        Assert.Equal((9, 0, 3, 1.5f), (GameConstant.GetUpgradeStat(PlayerType.FRANCHISE), GameConstant.GetUpgradeStat(PlayerType.LIVE), GameConstant.GetUpgradeStat(PlayerType.FA), GameConstant.weightScale));
        Init("null");                           // an answer without them changes nothing
        Assert.Equal(7, GameConstant.contactWeight);
        Init("""{ "ladderStartPoint": 1200 }""");
        Assert.Equal((0, 2600, 1200), (GameConstant.contactWeight, GameConstant.overallGradeUR, GameConstant.ladderStartPoint));
    }

    [Theory]
    [InlineData(2500, "UR")]
    [InlineData(2499, "XRPLUS")]
    [InlineData(1100, "D")]
    [InlineData(1099, "E")]
    public void A_grade_begins_at_its_bound(int overall, string grade) => Assert.Equal(grade, GameConstant.GetOverallGrade(overall));

    [Fact]
    public void Filters_and_tables_follow_the_server()
    {
        Init("{}");
        Assert.Equal((2003, 8, 8), (GameConstant.filterYears[0], GameConstant.filterTeamCodes.Count, GameConstant.filterOveralls.Count));
        Init("""
            {
                "filterYears": [2019, "2021", 2020], "filterTeamCodes": ["SEA", "BOS"], "filterSeasonYears": [3, 1],
                "familyTeamCodes": { "BOS": ["BOS", "OLD"], "XXX": ["YYY"] }, "filterTeamYears": { "SEA": [2001, 2002] },
                "potentialStats": { "grades": [{ "grade": "S", "statCnt": 4 }, { "statCnt": 5 }], "stats": [{ "statNo": 1, "price": 10, "prob": 30 }] },
                "skillMileage": { "a": "50", "b": 100 }, "communityUrlEs": "es", "communityUrlEn": "en"
            }
            """);
        Assert.Equal([2021, 2020, 2019], GameConstant.filterYears);
        Assert.Equal(["BOS", "SEA"], GameConstant.filterTeamCodes);
        Assert.Equal([3, 1], GameConstant.filterSeasonYear);
        Assert.Equal((true, false, 0), (GameConstant.familyTeamCodes!.IsFamilyTeamCode("BOS", "OLD"), GameConstant.familyTeamCodes.IsFamilyTeamCode("SEA", "SEA"), GameConstant.familyTeamCodes.GetListFamilyTeam("XXX").Count));
        Assert.Equal("string Datas count : 1 [SEA] : 2001, 2002", GameConstant.filterTeamYears!.ToString());
        Assert.Equal(["S", "UN"], GameConstant.potentialGradeInfos.Values.Order());
        Assert.Equal(((10, 30), "en", ""), (GameConstant.potentialCostProbInfos[1], GameConstant._communityUrlDic["EN"], GameConstant._communityUrlDic["KO"]));
        Assert.Equal([50, 100], GameConstant.skillMileage);
    }
}
