namespace Tests;

public class CompleteAchvPopupTests : SceneTest
{
    [Fact]
    public void Completed_achievements_are_seen_one_after_the_other_before_the_screen_goes_on()
    {
        var answer = JsonNode.Parse("""{"completeAchvs":[{"title":"A","lv":1,"maxLv":5},{"title":"B","lv":5,"maxLv":5}]}""");
        int ends = 0;
        var seen = new List<string>();
        AchievementManager.Instance.InitAndCreatePopup(answer, () => ends++);
        for (int i = 0; i < 100 && ends == 0; i++)
        {
            var title = Popup.Instance.GetTopMost()!.Find("lbAp_Title")!.Get<Label>()!.Text;
            if (!seen.Contains(title)) seen.Add(title);
            Popup.Instance.GetTopMost()!.Get<UIPopup>()!.onBackBtnClick();
            Run(.1f);
        }
        Assert.Equal(["A (1/5)", "B (5/5)"], seen);
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
        AchievementManager.Instance.InitAndCreatePopup(null, () => ends++);
        Assert.Equal((2, 0), (ends, Popup.Instance.GetCntPopupList()));
    }

    [Fact]
    public void The_ladder_tells_them_also_when_a_new_reward_opens_first()
    {
        GameContent.Show("LadderRewardLayer");
        GameData.Instance.CurrentLadderData!["completeAchvs"] = JsonNode.Parse("""[{"title":"A","lv":1,"maxLv":5}]""");
        Until(() => Popup.Instance.GetTopMost() is var top && top != null && top.Get<CompleteAchvPopup>() != null);
        Assert.Empty(CompleteAchv.Of(GameData.Instance.CurrentLadderData));         // the ladder behind it has nothing to repeat
    }
}
