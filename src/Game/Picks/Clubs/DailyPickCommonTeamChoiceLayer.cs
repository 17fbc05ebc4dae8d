namespace Game;

/// <summary>The base of all screens on which a game of the evening is chosen, and one of its clubs.</summary>
public abstract class DailyPickCommonTeamChoiceLayer : CommonLayer
{
    const string Kept = "clubs";

    [Node] protected DailyPickHeader header = null!;
    [Node] protected DailyPickGameSelect gameSelect = null!;
    [Node] protected DailyPickTeamSelect teamSelect = null!;
    [Node] protected DailyPickInfoCompare infoCompare = null!;
    [Node] KivLabelChangerParser labelChangerParserStatus = null!;
    protected DailyPickWTeamSelectInfo info = null!;
    readonly Dictionary<int, string> chosen = [];           // by game, for a look at the others
    string seen = "";
    string[] picked = [];

    protected DailyPickSchedule Game => gameSelect.Current;
    /// <summary>The game can be picked, and nothing is yet.</summary>
    protected bool IsOpen => Game.IsReady && !info.IsContainsBettingTeam && !info.existResult;
    /// <summary>So can any of the evening: the pick of one game and that of several lead to each other.</summary>
    protected bool IsAnyOpen => info.schedules.Exists(s => s.IsReady) && !info.IsContainsBettingTeam && !info.existResult;

    protected void Show(DailyPickWTeamSelectInfo info)
    {
        this.info = info;
        var kept = Handed ?? GetPreObj(Kept, true);
        (Handed, picked) = (null, []);
        if (kept is (int day, string[] clubs) && day == info.date.day && !info.IsContainsBettingTeam) Restore(clubs);
        gameSelect.SetInfo(info, seen, ShowGame, IsPicked, OnGameBegun);
        ShowGame();
        ShowEvening();
        AskAfter(info.refreshDate, Refresh);
        SetUpdateJob();
    }

    /// <summary>What is chosen over a look at another screen: first the club in sight, then those picked for several games.</summary>
    protected string[] Clubs => [(teamSelect.Current ?? Game.away).teamCode, .. Picked];
    protected virtual IEnumerable<string> Picked => picked;
    protected virtual void Restore(string[] clubs) => (seen, picked) = (clubs[0], clubs[1..]);

    /// <summary>The pick of one game and that of several show the same game, and nothing picked is lost between them.</summary>
    protected void HandOver() => Handed = (info.date.day, Clubs);

    /// <summary>Also for whoever comes back tonight.</summary>
    protected virtual object? Handed { get => Stage.Current.One<HandedClubs>().Clubs; set => Stage.Current.One<HandedClubs>().Clubs = value; }
    sealed class HandedClubs { public object? Clubs; }

    /// <summary>Several games are picked, but not sent.</summary>
    protected bool HasPicks => Picked.Any() && !info.IsContainsBettingTeam && !info.existResult;

    public override bool CommonUpdateJob()
    {
        Handed = HasPicks ? (info.date.day, Clubs) : null;
        SetObjForParam(Kept, (info.date.day, Clubs));
        return base.CommonUpdateJob();
    }

    public override void OnClickBack()
    {
        if (HasPicks) HandOver();
        base.OnClickBack();
    }

    protected virtual void Refresh() => KivNetAPI.GetDailyPickWMain(this, SetInfo, UILobby.Instance.ProcessErrorDailyPick);

    enum Notice { READY, CLOSED, PLAYING, CALCULATE, RESULT }

    /// <summary>How the evening stands; nothing while a pick waits for its games.</summary>
    void ShowEvening()
    {
        bool isOpen = info.scheduleStatus == "READY" && info.schedules.Exists(s => s.IsReady), isPicked = info.IsContainsBettingTeam;
        labelChangerParserStatus.Node.Active = info.existResult || !isPicked || !isOpen;
        labelChangerParserStatus.SetLabel((int)(info.existResult ? Notice.RESULT : info.scheduleStatus switch
        {
            "READY" when isOpen => Notice.READY, "READY" when isPicked => Notice.PLAYING, "PLAYING" => Notice.PLAYING, "CALCULATING" => Notice.CALCULATE, _ => Notice.CLOSED,
        }));
    }

    /// <summary>With the last one the evening is closed.</summary>
    protected virtual void OnGameBegun() => ShowEvening();

    protected virtual bool IsPicked(DailyPickSchedule game) => game.IsBetted;

    /// <summary>When the game begins, it is shown again as closed.</summary>
    protected virtual void ShowGame()
    {
        header.SetInfo(info.date, CountsDownTo, ShowGame);
        teamSelect.SetInfo(Game, Chosen, IsPicked(Game), IsOpen, OnTeamChosen);
        infoCompare.SetInfo(Game);
    }

    /// <summary>Who has picked has no time to lose.</summary>
    protected virtual ulong CountsDownTo => info.IsContainsBettingTeam ? 0 : Game.endDate;

    /// <summary>The picked club; before that the one chosen here or picked last, or the visitors.</summary>
    protected virtual string Chosen => Game.IsBetted ? Game.BettedTeamCode : !IsOpen ? "" : Game.Has(Seen) ? Seen : Game.home.teamCode == DailyPickGameSelect.RememberedTeam ? Game.home.teamCode : Game.away.teamCode;

    string Seen => chosen.GetValueOrDefault(Game.no, seen);

    protected virtual void OnTeamChosen() => chosen[Game.no] = teamSelect.Current!.teamCode;

    protected bool OnRefused(string code, JsonNode? values) => PickErrors.Handle(code, AskAgain);
    protected virtual void AskAgain() => UILobby.Instance.GetDailyPickWMain();
}
