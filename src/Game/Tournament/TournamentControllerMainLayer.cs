using static Game.TmStatus;

namespace Game;

/// <summary>The way to the tournament, with what goes on there.</summary>
public sealed class TournamentControllerMainLayer : Component
{
    const int Soon = 0, Apply = 1, FinalOn = 2, RoundOn = 3, FinalOver = 4, RoundOver = 5, Rewards = 6, Yesterday = 8, SemiFinalsOver = 9, None = 10, Entered = 11;

    [Node] KivButton goTournament = null!;
    [Node] KivLabelChangerParser lbChangerTmStatus = null!;
    [Node] KivTicker tickerTournamentState = null!;
    [Node] Node spriteNotify = null!;
    (int Label, int Clubs) shown;

    static Tournament? Current => GameContext.Instance.getMainInfo()?.tm;
    static TmStatus Status => Current!.GetStatus(GameData.Instance.ServerTime);
    /// <summary>Rounds after the one that goes on.</summary>
    static int Left => Current!.maxRoundNo - Current.GetRoundNo(GameData.Instance.ServerTime);

    public static bool IsOpenTournament() => Current is { isToday: true } or { isPrevDay: true };
    /// <summary>The tournament that was last heard of hasn't ended.</summary>
    public static bool IsUnderWay => Current is { isToday: true } && Status != TM_STATUS_FINISHED;
    /// <summary>There is something left to do that doesn't wait: to enter, or to vote for the winner.</summary>
    public static bool IsNotifyStatus() =>
        Current is { isToday: true } now && (!now.applied && Status is (TM_STATUS_FIRST_APPLY or TM_STATUS_SECOND_APPLY) || !now.voted && Status == TM_STATUS_ROUND_END && Left == 1);

    public void SetInfo()
    {
        goTournament.SetEnable(IsOpenTournament());
        shown = (-1, 0);
        Follow();
    }

    /// <summary>Rounds begin and end while it is looked at.</summary>
    public void Follow()
    {
        spriteNotify.Active = IsOpenTournament() && Status == TM_STATUS_REWARD;
        if (Text() == shown) return;
        var (label, clubs) = shown = Text();
        if (clubs > 0) lbChangerTmStatus.SetLabel(label, clubs.ToString()); else lbChangerTmStatus.SetLabel(label);
        tickerTournamentState.Init();
    }

    static (int Label, int Clubs) Text() => Current switch
    {
        { isToday: true } now => Status switch
        {
            TM_STATUS_FIRST_APPLY or TM_STATUS_SECOND_APPLY_WAIT or TM_STATUS_SECOND_APPLY when now.applied => (Entered, 0),
            TM_STATUS_FIRST_APPLY_WAIT or TM_STATUS_SECOND_APPLY_WAIT => (Soon, 0),
            TM_STATUS_FIRST_APPLY or TM_STATUS_SECOND_APPLY => (Apply, 0),
            TM_STATUS_PLAYING => Left == 0 ? (FinalOn, 0) : (RoundOn, 2 << Left),
            TM_STATUS_ROUND_END => Left switch { 0 => (FinalOver, 0), 1 when !now.voted => (SemiFinalsOver, 0), _ => (RoundOver, 1 << Left) },
            _ => (Rewards, 0),
        },
        { isPrevDay: true } => (Yesterday, 0),
        _ => (None, 0),
    };

    void OnClickTournament()
    {
        if (!IsOpenTournament()) return;
        Popup.Instance.HideAll();
        KivNetAPI.GetTournamentApply(null, UILobby.Instance.processTournament, UILobby.Instance.processMainError);
    }
}
