namespace Game;

/// <summary>Changing players. Each change counts at once on this side; the server gets the line-up when the player leaves.</summary>
public abstract class NewPlayerChangeLayer : CommonLayer
{
    const string Choice = "Choice";

    [Node] KivSwitch _switchPlayerOrCompare = null!;
    [Node] protected NewPlayerChangeLayerPlayerChange _playerChange = null!;
    [Node] NewPlayerChangeLayerComparePlayer _comparePlayer = null!;
    protected PlayerCategory _playerCategory;
    protected TeamRoster _roster = null!;
    protected List<DeckChangeCondition> _deckChangeConditions = [];
    bool _isChangeLayer = true;
    DataContext? way;                           // whoever comes back from further on finds there what he has left

    public virtual void SetInfo(PlayerCategory playerCategory, TeamRoster roster, List<DeckChangeCondition> rules)
    {
        (_playerCategory, _roster, _deckChangeConditions) = (playerCategory, roster, rules);
        _playerChange.SetInfo(playerCategory, roster, rules, SetCompareLayer, OnClickPlayerCategory, OnModified);
        way = UILobby.Exists ? UILobby.Instance.currentLayerChangeHelper?.GetDataContext() : null;
        if (way?.GetValueOrDefault(Choice) is NewPlayerChangeLayerPlayerChange.Choice choice) _playerChange.Chosen = choice;
        SetChangeLayer();
    }

    public abstract void LeaveLayer();
    public abstract void SaveRosterToServer(string startings, string backupIds, string spIds, string rpIds, string cpIds);

    protected override void OnDestroy()
    {
        if (way is not null) (way["PlayerCategory"], way[Choice]) = (_playerCategory, _playerChange.Chosen);
        base.OnDestroy();
    }

    void OnClickPlayerCategory(PlayerCategory category) => _playerCategory = category;

    // The job comes with each change, as a way out that failed has taken it along.
    void OnModified()
    {
        GameContext.Instance.pushJob(UpdateJob, false);
        UpdateRoster();
    }

    /// <summary>The club plays so from now on.</summary>
    protected virtual void UpdateRoster()
    {
        foreach (var player in _roster.players) player.deckBufStat = 0;
        _roster.SetDeckStatToFirstPlayers();
        _roster.SetAllStarRecordsEffectApply();
        GameContext.Instance.SetRoster(_roster, true);
    }

    public void SetChangeLayer() => ShowPage(true);

    public void SetCompareLayer(TeamPlayer left, TeamPlayer right, bool isChangeable)
    {
        ShowPage(false);
        _comparePlayer.SetInfo(left, right, isChangeable, ChangeCompared);
    }

    protected virtual void ShowPage(bool isChange)
    {
        _isChangeLayer = isChange;
        _switchPlayerOrCompare.SetCase(isChange ? 0 : 1);
        HasTurned();
    }

    void ChangeCompared()
    {
        SetChangeLayer();
        _playerChange.OnClickChange();
    }

    protected override void GoBack()
    {
        if (_isChangeLayer) GameContext.Instance.pushJob(GoToBackJob, true); else SetChangeLayer();
    }

    bool GoToBackJob()
    {
        LeaveLayer();
        return false;
    }

    /// <summary>Sends a changed line-up; its answer lets what waits go on.</summary>
    protected bool UpdateJob()
    {
        if (!_playerChange.IsModified()) return true;
        var data = _roster.GetModifiedData();
        string Text(string key) => (string)data[key]!;
        SaveRosterToServer(Text("strStarting"), Text("strBackup"), Text("strSpId"), Text("strRpId"), Text("strCpId"));
        return false;
    }

    /// <summary>The server was out of reach, and the player has seen it: the line-up is sent again.</summary>
    protected void OnMsg(Msg msg)
    {
        if (msg.msgType == (int)MSG_TYPE.SERVER_ERROR) UpdateJob();
    }

    public virtual void Process(JsonNode data)
    {
        GameContext.Instance.SetRoster(new(data), true);
        if (TutorialManager.IsRunning)
            KivNetAPI.GetFeeds(this, UILobby.Instance.processClubHouse);
        else GameContext.Instance.popJob(true);
    }

    /// <summary>After a refusal the server's line-up counts, and stands on the screen again.</summary>
    protected bool OnRefused(string code, JsonNode? values)
    {
        GameContext.Instance.cancelAllJobs();
        KivNetAPI.GetRoster(this, data =>
        {
            GameContext.Instance.SetRoster(_roster = new(data), true);
            _playerChange.Restore(_roster);
        });
        return false;
    }
}
