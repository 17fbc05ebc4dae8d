namespace Tests;

public class DraftTests : SceneTest
{
    [Fact]
    public void While_a_rare_card_turns_no_other_does_and_the_table_shakes()
    {
        GameContent.SignIn();
        Make("<cameras/>");
        PremiumDraftCardSelectLayer._bDraftPackOpened = true;
        UILobby.Instance.SetLayerType(LAYER_TYPE.PREMIUMDRAFT_CARD_SELECT_LAYER, JsonNode.Parse("""{"draftPlayers": [{"player": {"playerId": 1, "name": "Teo Marquand", "playerType": "M"}}]}"""));
        var layer = (PremiumDraftCardSelectLayer)UILobby.Instance.currentLayer!;
        var rare = layer.Node.All<PremiumDraftCardSlot>(false).Single();
        rare.SetInfo(rare.Player, false, false, layer);
        rare.LandAtOnce();
        rare.Turn(isSkipping: false);
        Assert.True(Popup.Instance.Contains("emptyPopup"));
        var table = Stage.Current.CameraOf(layer.Node).Node;
        var rest = table.LocalPosition;
        Until(() => table.LocalPosition != rest);
        Until(() => rare.IsOpened);
        Assert.False(Popup.Instance.Contains("emptyPopup"));
    }

    // The second card lands while the first one still shakes the table.
    [Fact]
    public void The_camera_flies_from_its_seat_whenever_the_last_card_lands()
    {
        GameContent.SignIn();
        Make("<cameras/>");
        UILobby.Instance.SetLayerType(LAYER_TYPE.PREMIUMDRAFT_CARD_SELECT_LAYER, JsonNode.Parse("""{"draftPlayers": [{"player": {"playerId": 1}}, {"player": {"playerId": 2}}]}"""));
        CameraShake? Camera() => stage.Root.All<CameraShake>(false).Find(s => s.shakeAmount > 0);
        Until(() => Camera() != null);
        var (seat, last, shook) = (Camera()!.Node.LocalPosition, default(Vector3), false);
        Until(() =>
        {
            if (Camera() is not { } camera || camera == null) return true;
            last = camera.Node.LocalPosition;
            shook |= last != seat;
            return false;
        });
        Assert.Equal((true, seat), (shook, last));
    }

    [Fact]
    public void A_regular_who_is_dealt_again_makes_the_team_stronger_until_he_has_all_upgrades()
    {
        GameContent.SignIn();
        var roster = GameContext.Instance.GetRoster();
        var regular = roster.GetFirstPlayers()[0];
        var deal = new PremiumDraftCardSelect(JsonNode.Parse($$$"""{"draftPlayers": [{"player": {"playerId": {{{regular.playerId}}}}}]}"""));
        regular.upgradeCnt = GameConstant.maxUpgradeCnt - 1;
        Assert.Equal([TeamRoster.CardUse.TEAM], deal.GetUses(roster));
        regular.upgradeCnt++;
        Assert.Equal([TeamRoster.CardUse.NONE], deal.GetUses(roster));
    }
}
