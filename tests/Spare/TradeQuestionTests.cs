namespace Tests;

public sealed class TradeQuestionTests : SceneTest
{
    public TradeQuestionTests() => GameContent.SignIn();

    [Theory]
    [InlineData(2, 1, "OnClickUseItem", true, false)]
    [InlineData(2, 1, "OnClickWithoutItem OnClickUseFranchiseItem", false, true)]
    [InlineData(0, 0, "OnClickWithoutItem OnUseCashConfirm", false, false)]
    public void Questions_before_a_trade_follow_each_other(int items, int franchiseItems, string answers, bool usesItem, bool usesFranchiseItem)
    {
        (bool, bool)? answered = null;
        TradeConfirmPopup.create(true, franchiseItems > 0, new() { useCash = true }, items, franchiseItems, true, (item, franchise) => answered = (item, franchise), false);
        foreach (var answer in answers.Split(' '))
        {
            Assert.Null(answered);
            Popup.Instance.GetTopMost()!.Send(answer);
            Run(.1f);
        }
        Assert.Equal(((usesItem, usesFranchiseItem), 0), (answered, Popup.Instance.GetCntPopupList()));
    }
}
