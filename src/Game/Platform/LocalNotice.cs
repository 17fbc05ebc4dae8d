namespace Game;

/// <summary>What the player will be told at a time, in milliseconds since 1970.</summary>
public sealed record LocalNotice(int Id, string Title, string Message, long Due)
{
    /// <summary>The number of all that tell of a medal; nobody has ordered them.</summary>
    public const int Honour = 0;

    /// <summary>What is full or ready is so later on, too; a tournament's entry has opened or closed meanwhile.</summary>
    public bool IsOver(long now) => Id == PushManager.LOCAL_PUSH_TOURNAMENT_ID && now - Due >= PushManager.TournamentLead;
}
