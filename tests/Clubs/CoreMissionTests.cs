namespace Tests;

public class CoreMissionTests : SceneTest
{
    [Fact]
    public void A_mission_tells_which_card_is_meant_where_the_club_has_another_one_of_the_core_player()
    {
        GameContent.SignIn();
        var roster = GameContext.Instance.GetRoster();
        var core = roster.players[0];
        roster.players.RemoveAll(p => p != core && p.personId == core.personId);
        roster.corePlayerIds[0] = core.playerId;
        var mission = new MetaGuideMissionInfo(new(JsonNode.Parse("""{"actionCode":"CORE_BAT_STAT","title":"Train {0}","rewardItems":[]}""")));
        Assert.Equal($"Train {core.name}", mission.GetTitleString());
        roster.players.Add(core.Clone());
        Assert.Contains(CardTexts.Kind(core), mission.GetTitleString().Replace('\u00A0', ' '));
    }
}
