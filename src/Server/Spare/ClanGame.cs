namespace Server;

/// <summary>The club match as it is reached from the clan's page, which stands before and after it.</summary>
static class ClanGame
{
    [Get("/clan/game")]
    public static object Show(Club club) => ClubMatch.Now(club) ?? ClanView.Page(Clans.Own(club), club);

    [Post("/clan/game/play")]
    public static object Begin(Club club, bool playForce)
    {
        SingleGame.Check(club, playForce);
        return ClubMatch.Begin(club);
    }

    [Post("/clan/game/proceed")]
    public static object Proceed(Club club)
    {
        ClubMatch.GoOn(club);
        return Show(club);
    }
}
