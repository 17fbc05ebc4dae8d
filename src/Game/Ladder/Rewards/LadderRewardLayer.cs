namespace Game;

/// <summary>The rewards along the points of a season, as a road.</summary>
public abstract class LadderRewardLayer : CommonLayer
{
    const float FirstShare = .05f, LastShare = .95f;

    [Node] LadderRewardLayerRewardSlot _goRewardSlot = null!;
    [Node] Label _lbStartPoint = null!;
    [Node] Node _texBG = null!;
    [Node] protected ScrollView scrollView = null!;
    readonly List<LadderRewardLayerRewardSlot> _listRewardSlots = [];

    protected List<PointRewardReceiveInfo> Rewards { get; private set; } = [];

    /// <summary>Steps up to the reached points can be taken, one after the other; without points none of them counts.</summary>
    protected void ShowRewards(List<PointRewardReceiveInfo> rewards, int? reached)
    {
        Rewards = rewards;
        int start = GameConstant.ladderStartPoint;
        _lbStartPoint.Text = KivUtils.ConvertComma(start);
        LadderRewardLayerRewardSlot? before = null;
        Rows.Fill(_listRewardSlots, _goRewardSlot, rewards, (slot, reward) =>
        {
            slot.SetInfo(reward, reached, before == null ? start : before.Reward.point, before, TakeReward);
            before = slot;
        });
        if (StatusBar.Instance != null) StatusBar.Instance.slideUp();
    }

    // The picture behind the road goes along more slowly. A wide screen shows nearly all of it.
    protected override void OnUpdate()
    {
        float hidden = scrollView.bounds.Size.X - scrollView.panel.ClipSize.X, share = scrollView.panel.ClipOffset.X / Math.Max(1, hidden);
        _texBG.Shift = GameData.Instance.IsWide ? default : new((.5f - Math.Clamp(share, FirstShare, LastShare)) * (_texBG.Width - _texBG.Parent!.Width), 0, 0);
    }

    protected LadderRewardLayerRewardSlot? Next => _listRewardSlots.Find(s => s.CanReceive);
    protected int Waiting => _listRewardSlots.Count(s => s.CanReceive);
    protected bool HasMore => _listRewardSlots.Exists(s => !s.Reward.isReceived && !s.CanReceive);

    void TakeReward() => KivNetAPI.SetLadderReward(this, ShowTaken);
    protected void TakeAll() => KivNetAPI.SetAllLadderRewards(this, ShowTaken);

    // The server decides how many of the reached rewards it pays; who doesn't tell pays the first.
    void ShowTaken(JsonNode data) => CommonRecvRewardPopup.create("LADDER_POINT_REWARD", data, () =>
    {
        var paid = JsonUtils.GetInts(data, "points");
        if (paid.Count == 0 && Next is var next && next != null) paid.Add(next.Reward.point);
        foreach (var reward in Rewards.Where(r => paid.Contains(r.point))) reward.isReceived = true;
        OnFinishedPointReward();
    });

    protected virtual void OnFinishedPointReward()
    {
        foreach (var slot in _listRewardSlots) slot.InitSlotState();
    }
}

/// <summary>The club's own season: its points climb along the road, and what they have reached can be taken.</summary>
public sealed class LadderRewardLayerMain : LadderRewardLayer
{
    const int Climb = 60;               // points that the number runs through

    [Node] KivExtNumberLabel _extLbPoint = null!;
    [Node] Label _lbRewardCount = null!;
    [Node] Sprite _sprGauge = null!;
    [Node] Node _goMyPoint = null!, _goRoad = null!;
    [Node] KivSwitch switchTake = null!;
    bool _isPlayStanceDirectEnd, isOver;

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        int point = Fill(data).team.point, start = GameConstant.ladderStartPoint;
        _extLbPoint.SetUpdateCallback(Follow);
        _extLbPoint.Finished.Add(OnFinishedDirect);
        _extLbPoint.SetNumber(Math.Max(Math.Min(start, point), point - Climb));
        _extLbPoint.SetNewNumber(point);
        scrollView.Enabled = false;
        Follow(point);
    }

    // What can be taken stays in view, else the club's own place does.
    void Follow(int point)
    {
        ShowPoint(point);
        ScrollViewController.ScrollToMiddle(scrollView, Next is var next && next != null ? next.Node : _goMyPoint);
    }

    LadderMainInfo Fill(JsonNode? data)
    {
        var info = LadderMainInfo.Take(data);
        isOver = info.mode == nameof(LadderMainInfo.MODE_TYPE.REWARD);
        ShowRewards(info.pointRewardInfo.rewards, info.pointRewardInfo.maxPoint);
        ShowCount();
        return info;
    }

    internal override void OnRewarded() => WhenFree(() => KivNetAPI.GetCurrentLadder(this, data =>
    {
        Fill(data);
        CompleteAchvPopup.Announce(CompleteAchv.Take(data), null);
    }));

    // Between two rewards the way is as long as between any others.
    void ShowPoint(int point)
    {
        float way = 0, step = 1f / Math.Max(1, Rewards.Count);
        int before = GameConstant.ladderStartPoint;
        foreach (var reward in Rewards)
        {
            way += step * Math.Clamp((float)(point - before) / Math.Max(1, reward.point - before), 0, 1);
            before = reward.point;
        }
        _sprGauge.Fill = way;
        _goMyPoint.Shift = new(way * _goRoad.Width, 0, 0);
    }

    void ShowCount()
    {
        _lbRewardCount.Fill(Rewards.Count(r => r.isReceived), Rewards.Count);
        // A single one is taken where it lies; who can't reach any more needs no hint.
        switchTake.SetCase(Waiting > 1 ? "take" : "hint");
        switchTake.Node.Active = Waiting > 1 || HasMore && !isOver;
    }

    void OnClickTake() => TakeAll();

    protected override void OnFinishedPointReward()
    {
        base.OnFinishedPointReward();
        ShowCount();
    }

    // A new reward opens this screen before the ladder, which would have told them.
    void OnFinishedDirect()
    {
        _isPlayStanceDirectEnd = scrollView.Enabled = true;
        _goMyPoint.Get<ClipPlayer>()!.Play("arrived");
        if (CompleteAchv.Take(GameData.Instance.CurrentLadderData) is { Count: > 0 } completed) WhenFree(() => CompleteAchvPopup.create(completed, null, false));
    }

    /// <summary>Always back to the ladder, wherever the screen was opened.</summary>
    public override void OnClickBack()
    {
        if (!_isPlayStanceDirectEnd || !IsAvailableBack()) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_BACK);
        UILobby.Instance.LeaveLadderRewards();
    }
}

/// <summary>What a group pays, before one has joined it.</summary>
public sealed class LadderRewardLayerJoin : LadderRewardLayer
{
    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        ShowRewards(JsonUtils.GetList(data, "rewards", r => new PointRewardReceiveInfo(r)), null);
    }
}
