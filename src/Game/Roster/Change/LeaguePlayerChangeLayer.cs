namespace Game;

/// <summary>Changing the players of the club's own line-up.</summary>
public sealed class LeaguePlayerChangeLayer : NewPlayerChangeLayer
{
    [Node] LeagueChangerLayerTutorialHelper _tutorialHelper = null!;

    /// <summary>For the session's roster.</summary>
    public override void SetInfo(JsonNode? data) =>
        SetInfo((PlayerCategory)JsonUtils.GetInt(data, "category"), GameContext.Instance.GetRoster(), LeaguePlayerChangeLayerChangeHelper.Rules());

    public override void SetInfo(PlayerCategory playerCategory, TeamRoster roster, List<DeckChangeCondition> rules)
    {
        base.SetInfo(playerCategory, roster, rules);
        _tutorialHelper.SetTutorial015Callback(EndLesson);
    }

    protected override void OnStart()
    {
        base.OnStart();
        FollowRoster();
    }

    protected override void ShowPage(bool isChange)
    {
        base.ShowPage(isChange);
        _tutorialHelper.StepAside(!isChange);
    }

    // A reward that is taken over this screen renews the roster, and so does midnight: new cards come to the bench, and the changes stay.
    protected override void OnUpdate()
    {
        if (GameContext.Instance.GetRoster() is not { } roster || ReferenceEquals(roster, _roster)) return;
        bool isModified = _playerChange.IsModified();
        if (isModified) roster.TakeLineUp(_roster);
        _roster = roster;
        if (isModified) UpdateRoster();
        _playerChange.Restore(roster, isModified);
    }

    // Without a change there is nothing to save: the lesson goes on.
    void EndLesson()
    {
        if (UpdateJob()) KivNetAPI.GetFeeds(this, UILobby.Instance.processClubHouse);
    }

    public override void LeaveLayer() => UILobby.Instance.gotoBack(new() { ["PlayerCategory"] = _playerCategory });

    public override void SaveRosterToServer(string startings, string backupIds, string spIds, string rpIds, string cpIds) =>
        KivNetAPI.ModifyRoster(this, startings, backupIds, spIds, rpIds, cpIds, Process, OnRefused, OnMsg);

    public override void Process(JsonNode data)
    {
        TeamDeckChangeData.Keep(_roster.teamId, true);
        _playerChange.OnSaved();
        base.Process(data);
    }
}
