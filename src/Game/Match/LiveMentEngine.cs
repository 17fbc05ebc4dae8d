namespace Game;

/// <summary>Runs the scripts that tell a game, and passes their commands on to the live view.</summary>
public sealed class LiveMentEngine : CommonScriptEngine
{
    sealed class Shared
    {
        public LiveMentEngine? Instance;
    }

    ILiveView? m_pController;

    public static LiveMentEngine? Instance => Stage.Current.One<Shared>().Instance;

    protected override void OnCreate()
    {
        Stage.Current.One<Shared>().Instance = this;
        Node.IsKept = true;
    }

    public void SetLiveLayer(ILiveView? view) => m_pController = view;

    // ---- what the scripts know

    protected override void onLoadingFinished()
    {
        foreach (var type in new[] { PlayerType.NORMAL, PlayerType.SEASON, PlayerType.SPECIAL, PlayerType.MONSTER, PlayerType.ACE }) m_state[type.ToString()] = (double)type;
        m_state.Register("live_call", Command);
    }

    void Command(ScriptArguments a)
    {
        var name = a.Text(1);
        if (m_pController is not { } view || view is Thing { IsDestroyed: true }) return;
        switch (name)
        {
            case "showMent": view.showMent(a.Text(2), (float)a.Number(3), a.Text(4), a.Text(5), a.Truth(6)); break;
            case "showStillCut": view.showStillCut(a.Text(2)); break;
            case "showInning": view.showInning(a.Integer(2), a.Truth(3), a.Text(4)); break;
            case "showBatter": view.showBatter(a.Truth(2), a.Integer(3), a.Texts(4)); break;
            case "showScoreboard": view.showScoreboard(a.Integer(2), a.Truth(3), a.Integer(4), a.Integer(5), a.Integer(6), a.Integer(7), a.Integer(8), a.Truth(9) ? a.Text(9) : null); break;
            case "setOutCnt": view.setOutCnt(a.Integer(2)); break;
            case "moveRunner": view.moveRunner(a.Integer(2), a.Integer(3)); break;
            case "removeRunner": view.removeRunner(a.Integer(2)); break;
            case "updateScoreboard": view.updateScoreboard(a.Integer(2), a.Truth(3), a.Text(4), a.Integer(5)); break;
            case "addScore": view.addScore(a.Integer(2), a.Truth(3), a.Truth(4)); break;
            case "setScore": view.setScore(a.Integer(2), a.Truth(3), a.Integer(4)); break;
            case "changePitcher": view.changePitcher(a.Truth(2), a.Integer(3)); break;
            case "setPitcher": view.setPitcher(a.Truth(2), a.Integer(3)); break;
            case "setGameover": view.setGameover(a.Integer(2), a.Truth(3)); break;
            case "addHistory": view.addHistory(a.Truth(2), a.Integer(3), a.Text(4), a.Truth(5) ? a.Text(5) : null); break;
            case "showBatterEffect": view.showBatterEffect(); break;
            case "showBatterSkills": view.showBatterSkills(a.Texts(2)); break;
            case "showPitcherSkills": view.showPitcherSkills(a.Texts(2)); break;
        }
    }

    // ---- what the game tells the scripts

    public void init(ILiveView view, GameResultHeader result)
    {
        SetLiveLayer(view);
        int viewer = result.viewTeamId > 0 ? result.viewTeamId : GameContext.Instance.GetTeam()?.teamId ?? 0;
        // A game of others is told from the winner's side.
        bool isHome = viewer == result.homeTeam.teamId || viewer != result.awayTeam.teamId && result.homeScore > result.awayScore;
        var texts = new Dictionary<string, object?>();
        foreach (var line in DataParser.Instance.LiveMentList) texts[line.ID ?? ""] = DataParser.Instance.GetStringByStringData(line);
        Call("init", Team(result.homeTeam, result.home), Team(result.awayTeam, result.away), Players(result.home), Players(result.away), Positions(result.home), Positions(result.away),
            $"{result.home.pitcherIds[0]}", $"{result.away.pitcherIds[0]}", $"{result.home.cpId}", $"{result.away.cpId}", isHome, result.replayData, result.seed, texts);
    }

    static Dictionary<string, object?> Team(SimpleTeam team, GameResultTeamSet side) =>
        new() { ["teamName"] = team.teamName, ["nickname"] = Script.DeckSvc.NameOf(team.badgeCode ?? ""), ["fgColor"] = side.fgColor, ["bgColor"] = side.bgColor };

    static Dictionary<string, object?> Players(GameResultTeamSet side) => side.players.ToDictionary(p => $"{p.Key}",
        p => (object?)new Dictionary<string, object?> { ["playerType"] = (int)p.Value.playerType, ["name"] = CardTexts.Name(p.Value, false), ["fullName"] = p.Value.name, ["shortName"] = side.ShortNameOf(p.Value) });

    static Dictionary<string, object?> Positions(GameResultTeamSet side) => side.startings.DistinctBy(s => s.posStr).ToDictionary(s => s.posStr, s => (object?)$"{s.playerId}");

    public void proceed()
    {
        if (Call("proceed") is null && GameData.Instance.GetGameResultHeader() is { } game) EMailManager.GetOrCreateInstance().SendMail("[live lua error occur!!!]", game.replayData, "");
    }

    public void setRunnerFinished(int @base, int playerId) => Call("setRunnerFinished", @base, $"{playerId}");
    public void setPause(bool isPause) => Call("setPause", isPause);
    /// <summary>Skips to the end.</summary>
    public void stop() => Call("stop");
    /// <summary>For developers.</summary>
    public void process(LiveCommand command) => Call("process", [command.code, .. command.mParams]);
}
