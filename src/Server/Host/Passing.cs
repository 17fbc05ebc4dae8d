namespace Server;

/// <summary>
/// What goes on while nobody asks: attacks, auctions, payouts. Before a club's next operation each of these hears
/// from when and until when time has passed, in this order.
/// </summary>
static class Passing
{
    const long second = 1000;

    static readonly Action<Club, long, long>[] all =
    [
        Auctions.Pass,
        Managers.Pass,
        ClanLife.Pass,
        LadderPlay.Pass,
        Packages.Pass,
        FriendLife.Pass,
        CupPlay.Pass,
        AfterGame.Pass,
    ];

    public static void Run(Club club)
    {
        var seen = club.Part<LastSeen>();
        long from = seen.Time, until = club.Now;
        if (until >= from && until / second == from / second) return;         // whatever ends, ends with a second: clients ask again at once
        seen.Time = until;
        if (from == 0 || until <= from) return;
        var asked = club.Server.Feature;
        foreach (var pass in all)
        {
            club.Server.Feature = pass.Method.DeclaringType!.Name;
            pass(club, from, until);
        }
        club.Server.Feature = asked;
    }
}

/// <summary>Until when time has passed for a club.</summary>
public sealed class LastSeen
{
    public long Time;
}
