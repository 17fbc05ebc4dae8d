namespace Server;

/// <summary>The events with a single match a day, found by what they bring: energy or tickets.</summary>
static class DailyMatches
{
    static int Key(Club club, string chargingType) => Array.Find(LiveEvents.Table(club).Events, e => e.TypeCode == "SC_DC_" + chargingType)?.Key ?? throw new Refusal("INVALID_REQUEST");

    [Get("/dailyCharge/{chargingType}/@current")]
    public static object Status(Club club, string chargingType) => LiveEvents.Status(club, Key(club, chargingType));

    [Post("/dailyCharge/{chargingType}/@new")]
    public static object Create(Club club, string chargingType)
    {
        LiveEvents.Create(club, Key(club, chargingType));
        return Status(club, chargingType);
    }

    [Get("/dailyCharge/{chargingType}/lobby")]
    public static object Lobby(Club club, string chargingType) => LiveEvents.Lobby(club, Key(club, chargingType));

    [Post("/dailyCharge/{chargingType}/play")]
    public static object Play(Club club, string chargingType) => LiveEvents.Play(club, Key(club, chargingType), matchNo: 1);

    [Get("/dailyCharge/{chargingType}/result")]
    public static object Result(Club club, string chargingType) => LiveEvents.Result(club, Key(club, chargingType));

    [Post("/dailyCharge/{chargingType}/reward")]
    public static object Take(Club club, string chargingType) => LiveEvents.Take(club, Key(club, chargingType));
}
