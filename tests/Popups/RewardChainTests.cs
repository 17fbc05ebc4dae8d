namespace Tests;

public class RewardChainTests : SceneTest
{
    readonly List<string> seen = [];            // the popups on top, in order
    int ends;

    public RewardChainTests()
    {
        GameContent.SignIn();
        GameContext.Instance.SetTeam(new() { ap = 1000, cash = 10, badgeCode = "BAL" });
    }

    void Receive(string reward, Team? team = null, string type = "GIFT") =>
        CommonRecvRewardPopup.create(type, team, null, new(JsonNode.Parse(reward)), null, () => ends++, 1, false);

    // Lets everything run, and confirms whatever asks for it.
    void Watch(string until = "")
    {
        for (int i = 0; i < 200 && ends == 0; i++)
        {
            var top = Popup.Instance.GetTopMost();
            if (top != null && seen.LastOrDefault() != top.Name) seen.Add(top.Name);
            if (until != "" && seen.Contains(until)) return;
            switch (top == null ? null : top.Get<UIPopup>())
            {
                case CommonRecvRewardPopup { IsOn: true } reward:
                    reward.OnOkBtnClick();
                    reward.OnOkBtnClick();                          // an impatient player
                    break;
                case CommonOKPopup note: note.onClickedOK(); break;
                case NewCommonRecvRewardPopup_item boxes: boxes.OnClickConfirm(); break;
            }
            Run(.1f);
        }
    }

    const string Everything = """
        {"ap": 100, "badgeCodes": ["BOS", "SEA"], "clanActivityPoint": 5, "rewardItems": [{"itemAttrCode": "E_PLAYER_DIV_M_G", "imgPath": ""}],
         "traitBoxes": [{"items": [{"name": "Hits"}]}], "giftBoxes": [{"imgPath": "", "reward": {"cash": 3}}, {"imgPath": "", "reward": {"ap": 1, "giftBoxes": [{"imgPath": "", "reward": {"ap": 2}}]}}]}
        """;

    [Fact]
    public void Every_part_is_shown_in_turn_and_the_club_of_the_answer_becomes_current()
    {
        var club = new Team { ap = 5000, badgeCode = "BAL" };
        Receive(Everything, club);
        Watch();
        const string popup = "commonRecvRewardPopup", box = popup + "_giftBox";
        Assert.Equal([popup, popup + "_badge", box, popup, box, popup, box, popup, "CommonRecvRewardPopup_itemBox", popup + "_SP", "commonOKPopup"], seen);
        Assert.Equal((1, 0, club), (ends, Popup.Instance.GetCntPopupList(), GameContext.Instance.GetTeam()));
    }

    [Fact]
    public void An_answer_without_club_and_roster_leaves_those_of_the_session()
    {
        var (club, roster) = (GameContext.Instance.GetTeam(), GameContext.Instance.GetRoster());
        CommonRecvRewardPopup.create("GIFT", JsonNode.Parse("""{"reward": {"ap": 100}}""")!, () => ends++);
        Watch();
        Assert.Equal((1, club, roster, 1100), (ends, GameContext.Instance.GetTeam(), GameContext.Instance.GetRoster(), club.ap));
    }

    [Fact]
    public void A_club_that_is_current_already_does_not_earn_twice()
    {
        var club = new Team { ap = 5000, badgeCode = "BAL" };
        for (int i = 1; i <= 2; i++, ends = 0)
        {
            Receive("""{"ap": 100}""", club);
            Watch();
            Assert.Equal((1, 5000), (ends, GameContext.getAp()));
        }
    }

    [Fact]
    public void Money_that_a_renewed_session_has_brought_meanwhile_is_not_added_again()
    {
        Receive("""{"ap": 100}""");
        GameContext.Instance.SetTeam(new() { ap = 1100, badgeCode = "BAL" });
        Watch();
        Assert.Equal((1, 1100), (ends, GameContext.getAp()));
    }

    [Fact]
    public void A_missions_gift_is_gone_when_its_boxes_open()
    {
        NewbieMissionGetRewardPopup.create(0, new(JsonNode.Parse("""{"traitBoxes": [{"items": [{"name": "Hits"}]}]}""")), null, null, "", () => ends++, false);
        var gift = Popup.Instance.GetTopMost()!.GetBelow<NewbieRewardPopup>()!;
        Until(() =>
        {
            gift.OnClickConfirm();
            return Popup.Instance.GetTopMost()!.Name == "CommonRecvRewardPopup_itemBox";
        });
        Assert.False(gift.Node.Active);
        Watch();
        Assert.Equal((1, 0), (ends, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void A_badge_alone_is_shown_at_once()
    {
        Receive("""{"badgeCodes": ["BOS"]}""");
        Run(.05f);
        Assert.Equal("commonRecvRewardPopup_badge", Popup.Instance.GetTopMost()!.Name);
        Watch();
        Assert.Equal((1, 0), (ends, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void A_message_that_comes_while_a_badge_is_shown_is_all_that_stays()
    {
        Receive("""{"badgeCodes": ["BOS"]}""");
        Watch("commonRecvRewardPopup_badge");
        CommonOKPopup.create("A gift has come", null, true);
        Until(() => ends == 1);
        Assert.Equal("commonOKPopup", Assert.Single(Popup.Opened)!.Name);
    }

    [Fact]
    public void The_back_key_never_breaks_the_chain()
    {
        Receive(Everything);
        for (int i = 0; i < 200 && ends == 0; i++)
        {
            Popup.Instance.GetTopMost()!.Get<UIPopup>()!.onBackBtnClick();
            Run(.02f);
        }
        Assert.Equal((1, 0), (ends, Popup.Instance.GetCntPopupList()));
    }

    [Theory]
    [InlineData("commonRecvRewardPopup")] [InlineData("commonRecvRewardPopup_badge")] [InlineData("commonRecvRewardPopup_SP")]
    public void What_closes_the_popups_does_not_take_the_club_away(string when)
    {
        var club = new Team { badgeCode = "BAL" };
        Receive(Everything, club);
        Watch(when);
        Popup.Instance.HideAll();
        Run(.1f);
        Assert.Equal((0, club), (ends, GameContext.Instance.GetTeam()));
    }

    [Theory]
    [InlineData("""{"clanPoint": 30}""", "Clan points +30")]
    [InlineData("""{"content": "A flag", "clanActivityPoint": 5, "clanPoint": 3}""", "A flag\nActivity points +5\nClan points +3")]
    [InlineData("""{"ap": 1200, "cash": 7, "rewardItems": [{"itemAttrCode": "BAT"}]}""", "1,200|7")]
    [InlineData("""{"rewardItems": [{"itemAttrCode": "BAT"}, {"itemAttrCode": "CAP"}]}""", "|")]
    public void A_reward_is_told_in_slots(string reward, string slots)
    {
        Receive(reward);
        Assert.Equal(slots, string.Join('|', stage.Root.All<CommonRecvRewardPopupSlot>(false).Select(s => s.Node.Find("lbBmLabel")!.Get<Label>()!.Text)));
    }

    [Fact]
    public void A_cap_has_its_picture_and_money_beside_it_none()
    {
        Receive("""{"content": "Training cap", "cash": 7, "rewardItems": [{"itemAttrCode": "CAP_C", "imgPath": ""}, {"itemAttrCode": "EVT_CASH_N", "imgPath": ""}]}""");
        Assert.Equal("Training cap", Assert.Single(stage.Root.Tree(false), n => n.IsCalled("caption")).Get<Label>()!.Text);
    }

    [Fact]
    public void Twelve_record_boxes_are_three_pages()
    {
        int finished = 0;
        NewCommonRecvRewardPopup_item.create([.. Enumerable.Range(1, 12).Select(i => new TraitBox(JsonNode.Parse($$"""{"items": [{"name": "{{i}}"}]}""")))], () => finished++, true);
        var popup = stage.Root.GetBelow<NewCommonRecvRewardPopup_item>()!;
        var pages = new List<string>();
        while (finished == 0)
        {
            popup.OnClickConfirm();                                 // too early: nothing happens
            Run(1.5f);
            pages.Add(string.Join(' ', popup.Node.All<RewardRecordSlot>(false).Select(s => s.Node.Find("lbTraitItemName")!.Get<Label>()!.Text)));
            popup.OnClickConfirm();
        }
        Assert.Equal(["1 2 3 4 5", "6 7 8 9 10", "11 12"], pages);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_newcomers_calendar_closes_by_itself_unless_another_day_is_read(bool isRead, int closed)
    {
        SpecialAttendancePopup.create(new(JsonNode.Parse("""{"version": 3, "day": 1, "reward": {"ap": 1}, "attendanceNuReward": [{"day": 1}, {"day": 2}]}""")), null, null, () => ends++, false);
        var calendar = Popup.Instance.GetTopMost()!;
        Until(() => Popup.Instance.GetTopMost() != calendar);
        Until(() =>
        {
            if (Popup.Instance.GetTopMost() != calendar) Popup.Instance.GetTopMost()!.Get<UIPopup>()!.onBackBtnClick();
            return Popup.Instance.GetTopMost() == calendar;
        });
        Run(.5f);
        if (isRead) Tap(calendar.All<SpecialAttendanceRewardSlot>(false)[1].Node);
        Run(4);
        Assert.Equal(closed, ends);
    }
}
