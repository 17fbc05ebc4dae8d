namespace Server;

/// <summary>The first days of a club: free packs come back sooner.</summary>
static class Newcomers
{
    public const int Faster = 2;
    const string token = "NU_EVENT";
    const int days = 7;

    public static void Begin(Club club) => club.Mark(token, 1, ServerClock.Midnight(club.Now, days));
    public static bool IsOn(Club club) => club.Purse.Tokens.TryGetValue(token, out var mark) && club.Now < mark.Expires;
}
