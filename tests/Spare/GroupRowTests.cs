namespace Tests;

public class GroupRowTests : SceneTest
{
    [Theory]
    [InlineData("""{"ladderGroupCode":"N_0_1","name":"N 1","groupState":1,"joinable":true,"joinableCnt":3}""", "Class N · Group 1|3", -1)]
    [InlineData("""{"ladderGroupCode":"A_0_2","name":"A 2","groupState":0,"joinable":true,"joinableCnt":3}""", "Class A · Group 2", -1)]
    [InlineData("""{"ladderGroupCode":"S_0_1","name":"S 1","groupState":2,"joinable":false}""", "Class S · Group 1", 1)]
    public void A_plain_row_shows_how_the_group_stands_and_tells_who_was_touched(string group, string texts, int sign)
    {
        var row = Make("<groupRow/>");
        var slot = row.Get<LadderGroupSlot>()!;
        LadderGroupSlot? touched = null;
        slot.SetInfo(new(Json(group)), 6, 0, s => touched = s);
        Assert.Equal(texts, string.Join('|', row.All<Label>(false).Select(l => l.Text)));
        Assert.Equal(sign, row.Tree().Where(n => n.Name == "stateLists").ToList().FindIndex(n => n.ActiveInTree));
        Assert.Equal(slot.Group.joinable, !row.Find("goBlackCover")!.Active);
        Tap(row.Find("btnReward")!);
        Assert.Null(touched);                                   // that one is for the rewards
        Tap(row);
        Assert.Same(slot, touched);
    }
}
