namespace Game;

/// <summary>The achievements in four groups, with the rewards of their levels.</summary>
public sealed class MissionAchievementLayer : MissionCommonController
{
    static readonly string[] tabs = ["league", "ladder", "team", "etc"], lists = ["leagueAchvs", "ladderAchvs", "teamAchvs", "generalAchvs"];

    [Node] KivFastGrid m_grid = null!;
    [Node] Node m_goNotiRewardLeague = null!, m_goNotiRewardClassic = null!, m_goNotiRewardTeam = null!, m_goNotiRewardEtc = null!, m_goNoMission = null!;
    List<Achv>[] achievements = [];
    int tab = -1;

    protected override string MainTab => "achievement";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        tab = Math.Max(0, GetPreTabType(false));
        SetTabTypeForParam(() => tab);
        SetScrollForParam(m_grid.scrollView!);
        SetUpdateJob();
        Fill(data);
        if (!GetPreScPos(m_grid.scrollView!, true)) m_grid.scrollView!.ResetPosition();
    }

    void Fill(JsonNode data)
    {
        var all = JsonUtils.GetNode(data, "teamAchvs");
        ShowWaiting(JsonUtils.GetInt(data, "rewardableMissions"), JsonUtils.GetInt(all, "rewardableAchvs"));
        achievements = [.. lists.Select(list => JsonUtils.GetList(all, list, a => new Achv(a)))];
        foreach (var (i, mark) in new[] { m_goNotiRewardLeague, m_goNotiRewardClassic, m_goNotiRewardTeam, m_goNotiRewardEtc }.Index()) mark.Active = achievements[i].Exists(a => a.achvStatus == Achv.Ready);
        Show();
    }

    void Show()
    {
        _radioSub.SetToggle(tabs[tab]);
        m_goNoMission.Active = achievements[tab].Count == 0;
        m_grid.SetItems(achievements[tab]);
    }

    void Choose(int chosen)
    {
        if (tab == chosen) return;
        tab = chosen;
        Show();
        m_grid.scrollView!.ResetPosition();
    }

    void OnClickLeague() => Choose(0);
    void OnClickLadderClassic() => Choose(1);
    void OnClickTeam() => Choose(2);
    void OnClickEtc() => Choose(3);

    internal override void OnRewarded() => KivNetAPI.Repeat(this, () => KivNetAPI.GetMissionAchievement(this, Fill));

    internal void Take(Achv achievement)
    {
        KivNetAPI.GetMissionAchievementReward(this, data =>
        {
            if (JsonUtils.GetNode(data, "reward") is null)
            {
                if (JsonUtils.GetNode(data, "roster") is { } roster) GameContext.Instance.SetRoster(new(roster), true);
                GameContext.Instance.TakeTeam(data);
                return;
            }
            CommonRecvRewardPopup.create("GIFT", data, null, true);
            if (JsonUtils.GetNode(data, "teamAchvs") is not null) Fill(data);
        }, achievement.achvId, achievement.lv);
    }
}

/// <summary>An achievement at its present level.</summary>
public sealed class Achv(JsonNode? data) : IReuseCellData
{
    public const string Done = "COMPLETE", Ready = "REWARD", Disabled = "DISABLE";

    public readonly int achvId = JsonUtils.GetInt(data, "achvId"), lv = JsonUtils.GetInt(data, "lv"), currCnt = JsonUtils.GetInt(data, "currCnt"), goalCnt = JsonUtils.GetInt(data, "goalCnt"), amount = JsonUtils.GetInt(data, "amount"), ap = JsonUtils.GetInt(data, "ap");
    public readonly string badgeCode = JsonUtils.GetString(data, "badgeCode"), title = JsonUtils.GetString(data, "title"), descr = JsonUtils.GetString(data, "descr"),
        rewardDateStr = JsonUtils.GetText(data, "rewardDateStr"), achvStatus = JsonUtils.GetString(data, "achvStatus"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly bool isLast = JsonUtils.GetBool(data, "last"), isRecvBadge = JsonUtils.GetBool(data, "recvBadge"), isRecvItem = JsonUtils.GetBool(data, "recvItem");

    /// <summary>Of the way to the level's goal.</summary>
    public float Share => goalCnt < 1 ? 0 : (float)currCnt / goalCnt;
    public int Index { get; set; }
}

/// <summary>An achievement with its badge, how far the club is, and what comes next.</summary>
public sealed class MissionAchievementSlot : UIReuseScrollViewCell
{
    [Node] Label m_lbLv = null!, m_lbTitle = null!, m_lbDescr = null!, m_lbCnt = null!, m_lbDate = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!, m_logoReward = null!;
    [Node] KivSwitch m_switchState = null!, m_switchMaxLv = null!, m_switchQuantity = null!;
    [Node] Sprite m_sprGauge = null!;
    [Node] TextureWidget m_textureReward = null!;
    [Node] List<Label> m_listCnt = [];
    Achv achievement = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not Achv entry) return;
        achievement = entry;
        m_logoChangerBadge.SetInfo(achievement.badgeCode);
        m_lbLv.Fill(achievement.lv);
        m_switchMaxLv.SetCase(achievement.isLast ? "final" : "normal");
        (m_lbTitle.Text, m_lbDescr.Text, m_lbDate.Text) = (achievement.title, achievement.descr, achievement.rewardDateStr);
        m_lbCnt.Fill(KivUtils.ConvertComma(achievement.currCnt), KivUtils.ConvertComma(achievement.goalCnt));
        m_sprGauge.Fill = achievement.Share;
        m_switchState.SetCase(achievement.achvStatus switch { Achv.Done => "clear", Achv.Ready => "getReward", Achv.Disabled => "disable", _ => "default" });
        bool isBadge = achievement.isRecvBadge && !achievement.isRecvItem;
        if (isBadge) m_textureReward.Texture = KivUtils.GetTexture2D("badge", achievement.badgeCode);
        else KivUtils.SetTexture(achievement.imgPath, m_textureReward);
        KivUtils.SetLabelRewardQuantity(m_listCnt, achievement.amount, achievement.imgPath, "×{0}");
        m_logoReward.SetInfo(achievement.badgeCode);
        m_logoReward.Node.Active = achievement.isRecvBadge && !isBadge;
        if (isBadge) m_switchQuantity.SetCase(null);
        else KivUtils.SetSwitchRewardQuantity(m_switchQuantity, achievement.imgPath, achievement.amount);
    }

    void OnClickGetReward() => Node.GetAbove<MissionAchievementLayer>()!.Take(achievement);
}
