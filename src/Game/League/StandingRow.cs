namespace Game;

/// <summary>A club's row in standings, which can move to another place.</summary>
public abstract class StandingRow : Component
{
    const float MoveSeconds = .3f;
    const int PostSeasonRanks = 4;

    LeagueTeam team = new();
    Action<LeagueTeam>? moved;
    bool isPostVisible;
    float height;

    public int getTeamId() => team.teamId;
    public string getTeamName() => team.teamName;

    /// <summary>Whether the row bears the mark of the clubs that would play on.</summary>
    protected bool IsInPostSeason => isPostVisible && team.prevRank <= PostSeasonRanks;

    public void SetInfo(LeagueTeam team, bool isPostVisible, Action<LeagueTeam> moved, float height)
    {
        (this.isPostVisible, this.moved, this.height) = (isPostVisible, moved, height);
        Node.Get<PositionTween>()!.Enabled = false;             // a move of an earlier fill
        refresh(team, false);
    }

    /// <summary>Shows the club with the place that it had before the last round, until the standings move.</summary>
    public void refresh(LeagueTeam team, bool keepPosition)
    {
        this.team = team;
        Show(team);
        if (!keepPosition) Node.LocalPosition = PlaceOf(team.prevRank);
    }

    protected abstract void Show(LeagueTeam team);

    public void EnableTweenPosition(int rank)
    {
        var place = PlaceOf(rank);
        Node.Get<Sprite>()!.Depth = place.Y > Node.LocalPosition.Y ? 1 : 0;     // who rises passes in front
        Tween.Begin<PositionTween>(Node, MoveSeconds).To = place;
    }

    Vector3 PlaceOf(int rank) => Node.LocalPosition with { Y = -height * (rank - 1) };

    void onSlotMoveFinished()
    {
        Node.Get<Sprite>()!.Depth = 0;
        moved?.Invoke(team);
    }

    void OnClickOtherTeamInfo()
    {
        if (!team.ownTeam) UILobby.Instance.VisitClub(team.no, LAYER_TYPE.OTHER_TEAMINFO_LEAGUE);
    }
}
