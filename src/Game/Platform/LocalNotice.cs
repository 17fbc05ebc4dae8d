namespace Game;

/// <summary>What the player will be told at a time, in milliseconds since 1970.</summary>
public sealed record LocalNotice(int Id, string Title, string Message, long Due)
{
    /// <summary>The number of all that tell of a medal; nobody has ordered them.</summary>
    public const int Honour = 0;

    const long Tolerance = 10_000;              // the clocks of the notices and of the server may differ a little

    /// <summary>Energy and tickets may have been spent meanwhile, and a tournament's entry has opened or closed, or the club is in.</summary>
    public bool IsOver(long now) => Id switch
    {
        PushManager.LOCAL_PUSH_TOURNAMENT_ID => now - Due >= PushManager.TournamentLead || GameContext.Instance.getMainInfo()?.tm is { applied: true },
        PushManager.LOCAL_PUSH_ENERGY_ID => IsSpent(GameContext.Instance.GetTeam()?.energy),
        PushManager.LOCAL_PUSH_TICKET_ID => IsSpent(GameContext.Instance.GetTeam()?.ticket),
        _ => false,
    };

    static bool IsSpent(Refillable? refill) => refill is not null && (long)refill.getFullRefillTime() > GameData.Instance.ServerTime + Tolerance;
}
