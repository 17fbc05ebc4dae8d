namespace Game;

/// <summary>A game of the series that the club plays.</summary>
public sealed class LeaguePostseasonListSlot : Component
{
    enum SLOT_STATE { FINISH, READY, EMPTY }

    const int OwnColor = 0, OtherColor = 1;               // places in the lists of colours

    [Node] KivSwitch _switchState = null!;
    [Node] List<Label> _listMatchCount = [], _listAwayTeamName = [], _listHomeTeamName = [];
    [Node] Label _lbAwayTeamScore = null!, _lbHomeTeamScore = null!;
    [Node] KivSpriteChanger _spriteChangerResult = null!;
    [Node] Node _goCurrentGame = null!;
    League _pLeague = new();
    int otherTeamNo = -1;

    public void SetInfo(League league, LeagueGame game, LeagueTeam home, LeagueTeam away, bool isCurrentGame)
    {
        _pLeague = league;
        bool isOver = game.status != LeagueGameStatus.LEAGUE_GAME_STATUS_READY;
        if (isOver)
        {
            SetScore(_lbAwayTeamScore, game.awayScore, away.ownTeam);
            SetScore(_lbHomeTeamScore, game.homeScore, home.ownTeam);
            SetResult(game);
        }
        _switchState.SetCase((isOver ? SLOT_STATE.FINISH : SLOT_STATE.READY).ToString());
        SetMatchCount(game.roundNo);
        SetTeamName(_listAwayTeamName, away.teamName, away.ownTeam);
        SetTeamName(_listHomeTeamName, home.teamName, home.ownTeam);
        otherTeamNo = (home.ownTeam ? away : home).no;
        _goCurrentGame.Active = isCurrentGame;
    }

    public void SetEmpty()
    {
        _switchState.SetCase(nameof(SLOT_STATE.EMPTY));
        _goCurrentGame.Active = false;
        ButtonTouch.Enable(Node, false);
    }

    void SetScore(Label label, int score, bool isOwnTeam)
    {
        label.Text = score.ToString("00");
        SetColor(label, isOwnTeam ? OwnColor : OtherColor);
    }

    void SetResult(LeagueGame game) => _spriteChangerResult.SetSprite(PostSeasonGameList.WinnerOf(game) == _pLeague.ownTeamId ? "win" : "lose");

    void SetMatchCount(int roundNo) => _listMatchCount.ForEach(l => l.Fill(roundNo));

    static void SetTeamName(List<Label> labels, string teamName, bool isOwnTeam)
    {
        foreach (var label in labels)
        {
            label.Text = teamName;
            SetColor(label, isOwnTeam ? OwnColor : OtherColor);
        }
    }

    static void SetColor(Label label, int colorIndex) => label.Node.Get<KivColorChanger>()!.SetColor(colorIndex);

    void OnClickSlot() => UILobby.Instance.VisitClub(otherTeamNo, LAYER_TYPE.OTHER_TEAMINFO_LEAGUE);
}
