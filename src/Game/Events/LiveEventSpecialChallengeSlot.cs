using static Game.SpecialChallengeMatchTeam.RewardType;

namespace Game;

/// <summary>A match of a challenge on its poster.</summary>
public sealed class LiveEventSpecialChallengeSlot : Component
{
    const int LastName = 3;                     // the fourth and later matches are called by their number

    [Node] KivLabelChangerParser lbMatchNo = null!;
    [Node] LiveEventMatchTeamSlot goOpponent = null!;
    [Node] KivSwitch switchReward = null!;
    [Node] Node goClear = null!, goRepeatable = null!, goLock = null!;
    [Node] LiveEventSpecialChallengeRewardItemSlot goRewardItem = null!, rewardItemLeft = null!, rewardItemCentre = null!, rewardItemRight = null!;
    readonly List<LiveEventSpecialChallengeRewardItemSlot> rewards = [];

    public SpecialChallengeMatchTeam Match { get; private set; } = null!;

    /// <summary>A match that has just been won doesn't show it yet.</summary>
    public void SetInfo(SpecialChallengeMatchTeam match, bool isJustWon)
    {
        Match = match;
        lbMatchNo.SetLabel(Math.Clamp(match.matchNo - 1, 0, LastName), $"{match.matchNo}");
        goOpponent.SetInfo(match.matchTeamInfo);
        goLock.Active = !match.open;
        goClear.Active = goRepeatable.Active = match.matchClear && !isJustWon;
        bool isReport = LiveEventManager.Instance.IsReport;
        switchReward.SetCase(isReport ? "rewardReport" : "reward");
        if (!isReport) ShowRewards(match.matchClear && !isJustWon);
        else
        {
            var first = match.ItemsOf(FIRST_CLEAR);
            rewardItemLeft.SetInfo(first.ElementAtOrDefault(0));
            rewardItemCentre.SetInfo(first.ElementAtOrDefault(1));
            rewardItemRight.SetInfo(match.ItemsOf(NOT_CLEAR).FirstOrDefault(), Texts.Of("Event_IfLost"));
        }
    }

    void ShowRewards(bool isWon) => Rows.Fill(rewards, goRewardItem, Match.ItemsOf(isWon ? CLEAR : FIRST_CLEAR), (slot, item) => slot.SetInfo(item));

    /// <summary>The stamp comes down.</summary>
    public async Task StartClearAnimation()
    {
        goClear.Active = true;
        await Play(goClear, "clear");
        goRepeatable.Active = true;
    }

    /// <summary>The prizes of the first win give way to those of later ones.</summary>
    public async Task StartRewardItemListAnimation()
    {
        await PlayAll("specialChallenge_ef_fadeOut");
        ShowRewards(isWon: true);
        await PlayAll("specialChallenge_ef_fadeIn");
    }

    async Task PlayAll(string clip)
    {
        foreach (var reward in rewards.Skip(1)) reward.Node.Get<ClipPlayer>()!.Play(clip);
        if (rewards.Count > 0) await Play(rewards[0].Node, clip);
    }

    async Task Play(Node node, string clip)
    {
        var player = node.Get<ClipPlayer>()!;
        player.Play(clip);
        await Until(() => !player.IsPlaying);
    }
}

/// <summary>One of a match's prizes.</summary>
public sealed class LiveEventSpecialChallengeRewardItemSlot : Component
{
    [Node] TextureWidget textureItem = null!;
    [Node] KivSwitch switchCount = null!;
    [Node] List<Label> lbCount = [];
    [Node] Label lbName = null!;

    /// <summary>None hides the place. It is named after the item, unless something else says more.</summary>
    public void SetInfo(LiveEventRewardItem? item, string? name = null)
    {
        Node.Active = item is not null;
        if (item is null) return;
        KivUtils.SetTexture(item.imgPath, textureItem);
        bool isMoney = item.itemAttrCode is "AP" or "CASH" || KivUtils.IsMoney(item.itemAttrCode);
        switchCount.SetCase(isMoney ? "bottom" : "top");
        foreach (var label in lbCount) label.Fill(KivUtils.ConvertComma(item.amount));
        lbName.Text = name ?? item.name;
    }
}
