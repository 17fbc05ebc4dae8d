namespace Tests;

/// <summary>Choosing clubs and core players. The way through all screens is a walk.</summary>
public class FoundingTests : SceneTest
{
    static Node Child(Node node, string name) => node.Find(name)!;

    [Fact]
    public void A_drag_hides_the_club_and_its_end_shows_the_one_in_front()
    {
        var server = new TestTransport();
        KivNet.Transport = server;
        GameData.Instance.CurrentFoundData = JsonNode.Parse("""{"realTeams":[{"teamCode":"BAL","teamName":"Lanterns","year":1901,"champCnt":3}]}""");
        var layer = Templates.Current.Create("FoundTeamSelectLayer").Get<FoundTeamSelectLayer>()!;
        Run(.1f);
        Node info = Child(layer.Node, "goTeamInfo"), page = Child(layer.Node, "pageScroll").Children[0];
        Assert.True(info.Active && page.Get<RealTeamLogo>()!.IsSelected());       // the only club is the one to start with
        layer.OnDragFun(page, 0);
        Assert.False(info.Active || page.Get<RealTeamLogo>()!.IsSelected());
        Tap(Child(layer.Node, "btnSelect"));
        Assert.Empty(server.Requests);
        layer.OnCenter(page, 0);
        layer.OnDragFun(page, 0);                                       // taken up again at once
        Run(.05f);
        Assert.False(info.Active);
        layer.OnCenter(page, 0);
        Run(.05f);
        Assert.True(info.Active);
        Assert.Equal("Since 1901", Child(info, "createdYearLabelParser").Get<Label>()!.Text);
        Tap(Child(layer.Node, "btnSelect"));
        Assert.StartsWith("/corePlayers/BAL", Assert.Single(server.Commands));
    }

    [Fact]
    public void The_core_player_changes_to_the_best_other_card_unless_another_is_chosen()
    {
        GameContent.SignIn();
        var roster = GameContext.Instance.GetRoster();
        var best = roster.players.Where(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER && !roster.IsCorePlayer(p.playerId)).OrderByDescending(p => p.GetOverall(StatType.STAT_TYPE_NATIVE)).ToList();
        var transport = new TestTransport { Answer = _ => """{"resultCode":"SUCCESS","data":{"coreFielder":{"playerId":ID},"corePitcher":{"playerId":7}}}""".Replace("ID}", best[0].playerId + "}") };
        KivNet.Transport = transport;
        (int, int) changed = default;
        CorePlayerListPopup.create(PlayerCategory.PLAYER_CATEGORY_FIELDER, roster, (fielder, pitcher) => changed = (fielder.playerId, pitcher.playerId), false);
        var popup = Popup.Instance.GetTopMost()!;
        int[] Listed() => [.. popup.GetBelow<KivFastGrid>()!.m_listData.Select(i => ((CorePlayerListItem)i).Player.GetOverall(StatType.STAT_TYPE_NATIVE))];
        int[] fromTheBest = [.. best.Select(p => p.GetOverall(StatType.STAT_TYPE_NATIVE))];
        Run(.3f);
        Assert.Equal(fromTheBest, Listed());
        var view = popup.GetBelow<KivFastScrollView>()!;
        view.SetDragAmount(0, 1, false);
        Tap(Child(popup, "btnOverall"));
        Assert.Equal(fromTheBest.Reverse(), Listed());
        Assert.Equal(0, view.panel.ClipOffset.Y);
        Tap(Child(popup, "btnOverall"));
        Tap(Child(popup, "btnConfirm"));
        Until(() => changed != default);
        Assert.Equal([new("category", "1"), new("playerId", $"{best[0].playerId}")], transport.Requests[0].Form!);
        Assert.Equal((best[0].playerId, 7), changed);
        Assert.Equal([best[0].playerId, 7], GameContext.Instance.GetRoster().corePlayerIds);
    }
}
