namespace Game;

/// <summary>The season's boards: who has the best eyes for clubs, and who for players.</summary>
public sealed class DailyPickRankLayer : CommonLayer
{
    const string Record = "P", Game = "W";
    const int PageSize = 50;
    internal const string Board = "BOARD";

    [Node] KivSwitch switchRankType = null!;
    [Node] KivRadio radioBoards = null!;
    [Node] KivRemainTimer remainTimer = null!;
    [Node] Node btnGetReward = null!, goRewardGame = null!, goRewardRecord = null!;
    [Node] Label lbHeaderRecord = null!, lbHeaderGame = null!;
    [Node] ScrollView scrollViewRecord = null!, scrollViewGame = null!;
    [Node] DailyPickRankSlot goSlotRecord = null!, goSlotGame = null!, slotRecordMyTeam = null!, slotGameMyTeam = null!;
    [Node] Node goBtnRankingRecordCheck = null!, goBtnRankingGameCheck = null!;
    readonly List<DailyPickRankSlot> slots = [];
    readonly List<RewardInfoLadder> rewards = [];
    string rankType = Game;
    int page = 1;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var info = new DailyPickLeaderboardInfo(data);
        LegacyLog.LogWarning(info);
        var board = info.board ?? new(null);
        var season = board.season ?? new(null);
        (rankType, page) = (board.rankType, board.page);
        radioBoards.SetToggle(rankType);
        remainTimer.SetInfo(season.endDate, true);
        FollowOthers(() => KivNetAPI.GetDailyPickLeaderboard(this, rankType, KivUtils.IsEndRemainTime(season.endDate) ? 1 : page, Leaving(SetInfo)), season.endDate);       // each night brings results
        btnGetReward.Active = board.existRankReward;
        (goRewardGame.Active, goRewardRecord.Active) = rankType == Record ? (board.existOtherReward, false) : (false, board.existOtherReward);
        KivUtils.SetRewardLadder(board.rewardDescr, rewards);
        bool isRecord = rankType == Record;
        switchRankType.SetCase(board.ranks.Count == 0 && page == 1 ? "None" : isRecord ? "R" : "W");
        (isRecord ? lbHeaderRecord : lbHeaderGame).Fill(season.year, season.no);
        Rows.Fill(slots, isRecord ? goSlotRecord : goSlotGame, board.ranks, (slot, rank) => slot.SetInfo(rank, isRecord));
        (isRecord ? slotRecordMyTeam : slotGameMyTeam).SetMine(board.rank, isRecord);
        ShowMore(isRecord ? goBtnRankingRecordCheck : goBtnRankingGameCheck, board.ranks.Count);
        var list = isRecord ? scrollViewRecord : scrollViewGame;
        list.ResetPosition();
        SetObjForParam(Board, (rankType, page));
        KeepPlace(list);
    }

    // The way to the other page stands below the first one and above the second.
    void ShowMore(Node button, int count)
    {
        button.Active = page > 1 || count >= PageSize;
        button.Index = page > 1 ? 0 : button.Parent!.Children.Count - 1;
        foreach (var text in button.All<KivLabelChangerParser>()) text.SetLabel(page > 1 ? 1 : 0);
    }

    void Ask(string type, int page) => KivNetAPI.GetDailyPickLeaderboard(this, type, page, SetInfo);

    void OnPressBoard()
    {
        if (radioBoards.PressedButtonKey != rankType) KivNetAPI.Watch(() => radioBoards.SetToggle(rankType), () => Ask(radioBoards.PressedButtonKey, 1));
    }

    void OnClickRankCheckRecord() => OnClickRankCheckGame();

    void OnClickRankCheckGame() => Ask(rankType, page == 1 ? 2 : 1);

    void OnClickRewardInfo() => DailyPickRewardInfoPopup_ver2.create(rewards, false);

    internal override void OnRefused() => KivNetAPI.Repeat(this, () => Ask(rankType, 1));

    void OnClickGetReward()
    {
        KivNetAPI.PostDailyPickLeaderboardReward(this, rankType, data =>
        {
            var season = JsonUtils.GetNode(data, "season");
            int rank = JsonUtils.GetInt(data, "rank");
            CommonRecvRewardPopup.create("DEFAULT", data, OnRefused, purpose: Texts.Of("Pick_Season", JsonUtils.GetInt(season, "year"), JsonUtils.GetInt(season, "no")) + (rank > 0 ? " · " + Texts.Of("Pick_Rank", rank) : ""));
        });
    }
}

/// <summary>A row of either board.</summary>
public sealed class DailyPickRankSlot : Component
{
    const int Medals = 3, LastPlace = 100;
    const string NoFigure = "-";

    [Node] KivSpriteChanger sprChangerRank = null!;
    [Node] KivSwitch switchRankType = null!, switchVar = null!;
    [Node] Label lbRank = null!, lbRankPer = null!, lbCntUp = null!, lbCntDown = null!, lbTeamName = null!, lbHitCnt = null!, lbSecond = null!, lbThird = null!;
    [Node(Optional = true)] Label? lbFourth;
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Node goOwn = null!;

    public void SetInfo(DailyPickLeaderboardRankInfo info, bool isRecord)
    {
        goOwn.Active = GameContext.Instance.IsMyTeam(info.teamId);
        bool isNamed = info.rank is >= 1 and <= LastPlace;
        ShowPlace(info.rank, info.rankPer, isNamed);
        switchVar.SetCase(!isNamed ? null : info.rankDiff > 0 ? "Up" : info.rankDiff < 0 ? "Down" : "None");
        lbCntUp.Text = lbCntDown.Text = $"{Math.Abs(info.rankDiff)}";
        ShowClub(info.badgeCode, info.teamName);
        (lbHitCnt.Text, lbSecond.Text, lbThird.Text) = ($"{info.successCnt}", isRecord ? $"{info.successRatio}%" : $"{info.point}", KivUtils.ConvertComma(info.maxPoint));
        ShowWorth(KivUtils.ConvertComma(info.maxPoint + info.successCnt));
    }

    /// <summary>The player's own row, also before his first pick.</summary>
    public void SetMine(DailyPickLeaderboardRankInfo? info, bool isRecord)
    {
        if (info is not null)
        {
            SetInfo(info, isRecord);
            goOwn.Active = false;                               // this row is his anyway
            return;
        }
        var team = GameContext.Instance.GetTeam();
        switchRankType.SetCase(null);
        sprChangerRank.Node.Active = false;
        switchVar.SetCase("None");
        ShowClub(team.badgeCode ?? "", team.teamName ?? "");
        lbHitCnt.Text = lbSecond.Text = lbThird.Text = NoFigure;
        ShowWorth(NoFigure);
    }

    // By which the board of clubs is ranked.
    void ShowWorth(string worth)
    {
        if (lbFourth != null) lbFourth.Text = worth;
    }

    // Beyond the best hundred without a plate and without moves; who has no place is told his share of all.
    void ShowPlace(int rank, int percent, bool isNamed)
    {
        switchRankType.SetCase(isNamed ? "1" : "2");
        lbRank.Text = $"{rank}";
        lbRankPer.Node.Get<KivLabelChangerParser>()!.SetLabel(rank > 0 ? 0 : 1);
        if (rank > 0 || rank == 0 && percent > 0) lbRankPer.Fill(rank > 0 ? rank : percent);
        else lbRankPer.Text = NoFigure;
        sprChangerRank.Node.Active = rank is >= 1 and <= Medals;
        if (sprChangerRank.Node.Active) sprChangerRank.SetSprite($"{rank}");
    }

    void ShowClub(string badge, string name)
    {
        logoChangerBadge.SetInfo(badge);
        lbTeamName.Text = name;
    }
}

/// <summary>What each place earns at the end of the season.</summary>
public sealed class DailyPickRewardInfoPopup_ver2 : LadderRewardInfoPopup
{
    public static void create(List<RewardInfoLadder> rewards, bool isAccumulate) => Open<DailyPickRewardInfoPopup_ver2>("DailyPickRewardInfoPopup_ver2", isAccumulate).SetInfo(rewards);

    void SetInfo(List<RewardInfoLadder> rewards)
    {
        m_listRewardInfo.AddRange(rewards);
        GenerateSlotList();
    }

    /// <summary>For previews: a board.</summary>
    public void ShowSample(JsonNode data)
    {
        KivUtils.SetRewardLadder(JsonUtils.GetString(data["board"], "rewardDescr"), m_listRewardInfo);
        GenerateSlotList();
    }
}
