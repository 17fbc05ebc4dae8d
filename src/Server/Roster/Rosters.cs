namespace Server;

/// <summary>The roster by itself, for who has lost sight of it.</summary>
static class Rosters
{
    [Get("/roster")]
    public static object Show(Club club) => club.Roster;
}
