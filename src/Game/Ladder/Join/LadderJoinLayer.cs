namespace Game;

/// <summary>Chooses the group for a new season, beside its last champion.</summary>
public sealed class LadderJoinLayer : CommonLayer
{
    const int TooWeakPlayers = 2;               // the state of a group for which the club alone is strong enough

    [Node] Label _lbHeader = null!, _lbPrevSeason = null!, _lbChampTeamName = null!, _lbChampPoint = null!, lbToday = null!;
    [Node] Node goWeaker = null!;
    [Node] KivLabelParser _lbChampRecord = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] KivSwitch _switchChamp = null!;
    [Node] RosterInfoSlot _rosterInfoSlot = null!;
    [Node] KivButton _btnJoin = null!;
    [Node] LadderJoinGroupSlot _goGroupSlot = null!;
    readonly List<LadderJoinGroupSlot> _listGroupSlot = [];
    int startPoint;

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        StatusBar.Return();
        var info = LadderMainInfo.Take(data);
        _lbHeader.Fill(info.year, info.no);
        startPoint = info.startPoint;
        _remainTimer.SetInfo(info.endDate, true);
        AskAfter(info.endDate, () => UILobby.Instance.Reopen());
        _switchChamp.SetCase(info.prevWinner is null ? "False" : "True");
        if (info.prevWinner is { } winner)
        {
            _lbPrevSeason.Fill(info.no == 1 ? info.year - 1 : info.year, winner.seasonNo, info.groups.Find(g => g.joinable)?.GetStrClass() ?? "");          // the class that the club would join
            _lbChampTeamName.Text = winner.teamName;
            _lbChampPoint.Text = KivUtils.ConvertComma(winner.point);
            _lbChampRecord.SetString($"{winner.winCnt}", $"{winner.loseCnt}");
        }
        _rosterInfoSlot.SetInfo(info.deckInfo);
        goWeaker.Active = info.IsDefenceWeak;
        lbToday.Fill(KivUtils.ConvertComma(info.overall));
        _btnJoin.SetEnable(false, "Pop_Ladder_Join_001");
        Rows.Fill(_listGroupSlot, _goGroupSlot, info.groups, (slot, group) => slot.SetInfo(group, info.version, OnGroupClick));
        if (_listGroupSlot.Find(s => s.IsJoinable) is var first && first != null) OnGroupClick(first);
    }

    void OnGroupClick(LadderJoinGroupSlot slot)
    {
        if (slot == null || slot.IsSelected) return;
        if (!slot.IsJoinable)
        {
            if (slot.Group.groupState == TooWeakPlayers) KivUtils.CreateCommonOkPopup(LOCALIZINGID.commonPopup_ladder_001, null, false);
            return;
        }
        foreach (var other in _listGroupSlot) other.SetSelected(other == slot);
        _btnJoin.SetEnable(true);
    }

    LadderJoinGroupSlot? GetCurrentSlot() => _listGroupSlot.Find(s => s.IsSelected);

    void OnClickJoin()
    {
        var slot = GetCurrentSlot();
        if (slot == null) return;
        if (slot.Group.IsWarningAClass()) KivUtils.CreateCommonOkPopup(LOCALIZINGID.commonPopup_ladder_001, null, false);
        else CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.CL_LadderJoinLayer_016) + Beginning, OnConfirmJoin, null, true, false, "Contest_JoinStart");
    }

    // Not every server tells it.
    string Beginning => startPoint == 0 ? "" : "\n" + Texts.Of("Ladder_StartPoint", KivUtils.ConvertComma(startPoint));

    void OnConfirmJoin()
    {
        var slot = GetCurrentSlot();
        if (slot != null) KivNetAPI.JoinLadder(this, slot.Group.ladderGroupCode, processJoin, processError);
    }

    void processJoin(JsonNode data)
    {
        NuMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.LADDER_JOIN));
        LayerBackHelper.Instance.RemoveLast(LayerBackHelper.REMOVE_TYPE.LAYER_TYPE, true);
        UILobby.Instance.processLadder(data);
    }

    static bool processError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "CANNOT_LADDER_JOIN") return false;
        UIAlertPopup.create("cannotLadderJoinPopup", null, false);
        return true;
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpLadderTap_001", false);

    void OnClickRoster() => LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null);
}

/// <summary>What stands beside the groups.</summary>
public sealed class LadderJoinLeft : Component;
