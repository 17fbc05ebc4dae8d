/*
 * Holds the drawn names that a club may sign, as the common base of the normal and the special
 * report. Fill starts a fresh sheet and calls Add for each place; Sign takes a name off by its
 * number and notes the card in RecentPlayers.
 */
namespace Server;

/// <summary>The players whom scouts have found. Who signs leaves the sheet; the others keep their numbers.</summary>
public class ReportSheet
{
    public sealed class Name
    {
        public int No, Card, Ap;
    }

    public List<Name> Names = [];
    public int Extended;
    /// <summary>Not shown yet.</summary>
    public bool New;

    public void Fill(Club club, CardDraw draw, int places, int ratio)
    {
        (Names, Extended, New) = ([], 0, true);
        for (int i = 0; i < places; i++) Add(club, draw, ratio);
    }

    public void Add(Club club, CardDraw draw, int ratio)
    {
        var card = club.DrawFor(Names.Select(n => n.Card), draw);
        // Counts on from the last name left, so 1 and 3 are followed by 4 and no number on the
        // sheet is used twice. The ratio is a percentage of the table price, rounded down: 55 at
        // 50 gives 27.
        Names.Add(new() { No = Names.Count == 0 ? 1 : Names[^1].No + 1, Card = card.Id, Ap = club.Tables.Read<ReportTable>("reports").Price(card) * ratio / 100 });
    }

    /// <summary>Pays the contract and takes the player in.</summary>
    public CardGet Sign(Club club, int slotNo)
    {
        var name = Names.Find(n => n.No == slotNo) ?? throw new Refusal("NOT_EXIST_SR_SLOT");
        club.NeedGrowth(name.Card);
        // A card the club already owns takes no new place, so only others need room. This check
        // comes before the charge.
        if (club.Lineup.Find(name.Card) is null) Scouting.NeedRoom(club, 1);
        club.Charge(new Good(Good.Ap, name.Ap));
        var got = club.Receive(club.World.Find(name.Card)!);
        Names.Remove(name);
        var recent = club.Part<RecentPlayers>().Cards;
        recent.Remove(name.Card);
        recent.Remember(name.Card, RecentPlayers.Most);
        club.Did("SCOUT");
        return got;
    }

    public object View(Club club) => Names.Select(n => new
    {
        slotNo = n.No, player = Scouting.View(club, club.World.Find(n.Card)!), contractAp = n.Ap, owned = club.Lineup.Find(n.Card) is not null, wish = Wishes.Has(club, n.Card),
    });
}
