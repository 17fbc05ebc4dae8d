namespace Tests;

public class DraftTests : SceneTest
{
    [Fact]
    public void While_a_rare_card_turns_no_other_does()
    {
        GameContent.SignIn();
        var layer = GameContent.Show("PremiumDraftCardSelectLayer", JsonNode.Parse("""{"draftPlayers": [{"player": {"playerId": 1, "name": "Teo Marquand", "playerType": "M"}}]}"""))
            .GetBelow<PremiumDraftCardSelectLayer>()!;
        var rare = layer.Node.All<PremiumDraftCardSlot>(false).Single();
        rare.SetInfo(rare.Player, false, false, layer);
        rare.LandAtOnce();
        rare.Turn(isSkipping: false);
        Assert.True(Popup.Instance.Contains("emptyPopup"));
        Until(() => rare.IsOpened);
        Assert.False(Popup.Instance.Contains("emptyPopup"));
    }
}
