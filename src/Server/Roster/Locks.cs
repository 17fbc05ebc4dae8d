namespace Server;

/// <summary>Locked cards can't be released.</summary>
static class Locks
{
    [Post("/roster/{playerId}/lock")]
    public static object Lock(Club club, int playerId, bool @lock)
    {
        var card = club.Lineup.Find(playerId) ?? throw new Refusal("NOT_EXIST_TEAM_PLAYER");
        card.Locked = @lock;
        return new { playerId, @lock };
    }
}
