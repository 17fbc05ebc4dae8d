namespace Server;

/// <summary>How a player plays: what a pitcher throws and how, and where a fielder likes to bat.</summary>
static class Repertoire
{
    static readonly string[] breaking = ["SL", "CU", "CH", "FC", "FS", "KC", "SI", "SC", "FO", "KN"];

    /// <summary>Overhand, from the side or from below.</summary>
    public static string Delivery(Person person) => (Dice.Mix((uint)person.Id, 70) % 20) switch { 0 => "U", 1 or 2 => "S", _ => "O" };

    /// <summary>Pitches with their grades: the fastball first, starters have more of them.</summary>
    public static string Pitches(Card card)
    {
        uint person = (uint)card.Season.Person.Id;
        int count = card.Season.Position == Position.SP ? 4 + (int)(Dice.Mix(person, 71) % 2) : 2 + (int)(Dice.Mix(person, 71) % 2);
        var pitches = new List<string> { Dice.Mix(person, 72) % 4 == 0 ? "FT" : "FA" };
        for (uint i = 0; pitches.Count < count; i++)
        {
            // The first ones of the list are thrown most.
            var pitch = breaking[Math.Min(Dice.Mix(person, 80 + i) % breaking.Length, Dice.Mix(person, 180 + i) % breaking.Length)];
            if (!pitches.Contains(pitch)) pitches.Add(pitch);
        }
        return string.Join(',', pitches.Select((p, i) => $"{p}|{Grade((card.Ratings[0] * 2 + card.Ratings[1]) / 3 + 6 - 5 * i + (int)(Dice.Mix(person, (uint)(90 + i)) % 9) - 4)}"));
    }

    /// <summary>First, in the middle, at the end, or anywhere.</summary>
    public static string Order(Card card)
    {
        var (contact, power, speed) = (card.Ratings[0], card.Ratings[1], card.Ratings[3]);
        return speed - power > 18 ? "UP" : power - speed > 12 ? "CU" : contact + power < card.Overall * 2 - 12 ? "DN" : "BL";
    }

    static char Grade(int rating) => rating >= 90 ? 'S' : rating >= 75 ? 'A' : rating >= 62 ? 'B' : rating >= 48 ? 'C' : 'D';
}
