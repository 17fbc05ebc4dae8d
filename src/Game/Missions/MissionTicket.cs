namespace Game;

/// <summary>A mission as a ticket whose stub is torn off for the reward. The large one stands for all of them.</summary>
public sealed class MissionTicket : Component
{
    public enum STATE { DEFAULT, CLEAR, GETREWARD }

    [Node] KivSwitch _switchState = null!;
    [Node] Label _lbProgress = null!;
    [Node(Optional = true)] Label? _lbNumber, _lbTitle;
    [Node(Optional = true)] KivSpriteChanger? _goDot;
    [Node(Optional = true)] Node? _goFinal, _btnGo;
    [Node] List<MissionSlotRewardItem> _listRewardItem = [];
    [Node(Optional = true)] List<KivRemainTimer> _remainTimer = [];      // one for each state, as only what is shown counts down
    readonly List<KivSpriteChanger> dots = [];
    string link = "";
    Action? take;

    /// <summary>How far the player is, and what happens when the reward is taken.</summary>
    public void SetInfo(int current, int goal, bool isClear, bool isReceived, Action take)
    {
        this.take = take;
        _lbProgress.Node.Active = goal > 0;
        _lbProgress.Fill(Math.Min(current, goal), goal);
        _switchState.SetCase(nameof(STATE.DEFAULT));
        _switchState.SetCase($"{(isReceived ? STATE.CLEAR : isClear ? STATE.GETREWARD : STATE.DEFAULT)}");
    }

    public void SetInfo(MissionInfo mission, string title, Action take)
    {
        SetInfo(mission.currCnt, mission.goalCnt, mission.IsClear(), mission.isReceived, take);
        SetText(mission.lv, title, mission.link);
    }

    public void SetText(int number, string title, string link)
    {
        this.link = link;
        if (_lbNumber != null) _lbNumber.Node.Active = number > 0;
        if (_lbNumber != null) _lbNumber.Fill(number);
        if (_lbTitle != null) _lbTitle.Text = title;
        if (_btnGo != null) _btnGo.Active &= link != "";
    }

    /// <summary>Fills the title that the template wrote.</summary>
    public void SetStep(int step)
    {
        if (_lbTitle != null) _lbTitle.Fill(step);
    }

    public void SetRewards(params ReadOnlySpan<(string ImgPath, int Amount)> rewards)
    {
        for (int i = 0; i < _listRewardItem.Count; i++)
        {
            bool has = i < rewards.Length && !PrimitiveUtils.IsNullOrEmpty(rewards[i].ImgPath);
            _listRewardItem[i].Node.Active = has;
            if (has) _listRewardItem[i].SetInfo(rewards[i].ImgPath, rewards[i].Amount);
        }
    }

    /// <summary>A base for each time it can be done, and home plate after the last.</summary>
    public void SetLevels(int level, int levels)
    {
        if (_goDot == null || _goFinal == null) return;
        Rows.Fill(dots, _goDot, Enumerable.Range(0, levels > 1 ? levels : 0), (dot, i) => dot.SetSprite(i < level ? "full" : "empty"));
        _goFinal.Active = levels > 0 && level >= levels;
    }

    /// <summary>No time or one that is over shows none.</summary>
    public void SetEnd(ulong end)
    {
        bool runs = end > (ulong)GameData.Instance.ServerTime;
        foreach (var timer in _remainTimer)
        {
            timer.Node.Active &= runs;
            if (runs) timer.SetInfo(end);
        }
    }

    void OnClickReceiveReward() => take?.Invoke();

    void OnClickLink()
    {
        if (PrimitiveUtils.IsNullOrEmpty(link)) return;
        // The missions of the day are on the same screen as those of the week.
        if (link == LinkController.LINK_MISSION && Node.GetAbove<MissionTotalLayer>() is var missions && missions != null) missions.OnClickTabDaily();
        else CommonLayer.LeaveFrom(this, () => Node.GetOrAdd<LinkController>().SetInfo(link, LinkController.CALL_BACK_TYPE.HIDE_POPUP));
    }
}
