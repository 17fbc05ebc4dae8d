/*
 * Invents a season's results from ratings and dice. Fill first turns the club's average overall
 * into a number of wins, then gives each fielder a batting record through Bat and all pitchers
 * theirs through Pitch, which shares those wins out. The Dice is passed by reference through all
 * of it, so every draw moves the same sequence on: adding, dropping or reordering one changes all
 * results drawn after it. Ratings must be set beforehand, and each Record is replaced.
 */
namespace Server;

/// <summary>Fills a club's real season with results that fit its players' ratings.</summary>
static class Statistics
{
    const int games = 162;

    public static void Fill(ReadOnlySpan<Season> club, ref Dice dice)
    {
        double strength = 0;
        foreach (var season in club) strength += season.Overall;
        // An average overall of 55.5 gives half the games, 81 wins, before luck; each point more
        // adds about 3.5. The limits keep a club between 55 and 110 wins.
        int wins = (int)(games * Math.Clamp(.5 + (strength / club.Length - 55.5) * .022 + dice.Around(.02), .34, .68));
        for (int i = 0; i < club.Length; i++)
            if (!club[i].IsPitcher) Bat(club[i], Regular(club, i), ref dice);
        Pitch(club, wins, ref dice);
    }

    // The better of those who share a place plays more; three of the outfielders do.
    static bool Regular(ReadOnlySpan<Season> club, int index)
    {
        // Equal overalls are settled by the lower index, so that a place never has two regulars:
        // of two catchers with 70, the first plays. A club of one season is always a regular.
        int better = 0;
        for (int i = 0; i < club.Length; i++)
            if (club[i].Position == club[index].Position && (club[i].Overall, -i).CompareTo((club[index].Overall, -index)) > 0) better++;
        return better < (club[index].Position == Position.OF ? 3 : 1);
    }

    static void Bat(Season season, bool regular, ref Dice dice)
    {
        var (contact, power, eye, speed) = (season.Ratings[0], season.Ratings[1], season.Ratings[2], season.Ratings[3]);
        // Regulars get 128 to 160 games, the others 45 to 104.
        int games = regular ? 128 + dice.Next(33) : 45 + dice.Next(60);
        int trips = (int)(games * (regular ? 4.25 : 2.9));
        // An eye of 55 walks in 8.2% of trips; the exponent makes each further 32 points multiply
        // that by about 2.7.
        int walks = (int)(trips * .082 * Math.Exp((eye - 55) / 32.0));
        int atBats = trips - walks;
        double average = Math.Clamp(.252 + (contact - 55) * .00195 + (speed - 54) * .0003 + dice.Around(.011), .165, .372);
        int hits = (int)Math.Round(atBats * average);
        // Never more than half the hits, so that homers can't outgrow a poor average.
        int homers = Math.Min(hits / 2, (int)Math.Round(atBats * .025 * Math.Exp((power - 55) / 30.0) * (1 + dice.Around(.12))));
        season.Record = new()
        {
            batG = games, batAb = atBats, batHit = hits, batHr = homers, batBb = walks,
            batSo = (int)(atBats * Math.Clamp(.215 - (contact - 54) * .0032 + (power - 54) * .0015, .06, .38)),
            batRbi = (int)(homers * 1.75 + (hits - homers) * .24 * (1 + dice.Around(.1))),
            batSb = (int)Steals(trips / 620.0 * 6.5 * Math.Exp((speed - 55) / 16.0) * (1 + dice.Around(.15))),
        };
    }

    // Whoever gets on base waits for the others, too: even the fastest seldom run more than seventy times.
    static double Steals(double wanted) => wanted < 40 ? wanted : 40 + (wanted - 40) * .4;

    static void Pitch(ReadOnlySpan<Season> club, int wins, ref Dice dice)
    {
        // Wins not yet given to a pitcher. They go out in the order of the list, and once none are
        // left the later pitchers only lose.
        int starts = 0, rest = wins;
        foreach (var season in club)
        {
            if (!season.IsPitcher) continue;
            var (movement, control, ground, nerve, stamina) = (season.Ratings[0], season.Ratings[1], season.Ratings[2], season.Ratings[3], season.Ratings[4]);
            bool starter = season.Position == Position.SP;
            int played = starter ? 26 + dice.Next(8) : 44 + dice.Next(29);
            double innings = starter ? played * Math.Clamp(5.7 + (stamina - 58) * .035, 4.6, 7.4) : played * (season.Position == Position.CP ? .98 : 1.05 + dice.Next(20) * .01);
            double strikeouts = Math.Clamp(7.6 + (movement - 54) * .115 + (starter ? 0 : .5), 3.5, 14.5), walks = Math.Clamp(3.2 - (control - 54) * .05, .9, 6);
            double hits = Math.Clamp(8.9 - (movement - 54) * .045 - (control - 54) * .02, 5.2, 12);
            double runs = Math.Clamp(4.4 - (season.Overall - 55) * .062 - (ground - 54) * .012 - (nerve - 54) * .006 + dice.Around(.38), .9, 8.2);
            // Turns a rate per nine innings into a count, using the innings before pitIp cuts off
            // their fraction.
            int Per9(double rate) => (int)Math.Round(rate * innings / 9);
            season.Record = new()
            {
                pitG = played, pitIp = (int)innings, pitK = Per9(strikeouts), pitBb = Per9(walks), pitHit = Per9(hits), pitEr = Per9(runs),
            };
            if (starter) starts += played;
        }
        // A starter decides two games of three, and better ones win more of them.
        foreach (var season in club)
        {
            if (!season.IsPitcher) continue;
            var record = season.Record;
            // At 81 wins and an ERA of 4.2 the share is .5, so a starter with 19 decisions rounds
            // 9.5 to 10 wins and has 9 losses. The ERA comes from the record made in the first
            // loop.
            double share = Math.Clamp((double)wins / games + (4.2 - record.pitEra) * .07, .18, .86);
            int decisions = season.Position == Position.SP ? (int)(record.pitG * (.6 + .02 * dice.Next(9))) : 5 + dice.Next(10);
            record.pitW = Math.Min(rest, (int)Math.Round(decisions * share));
            record.pitL = decisions - record.pitW;
            rest -= record.pitW;
            if (season.Position == Position.CP) record.pitS = (int)(wins * (.36 + .012 * dice.Next(10)) * Math.Clamp(1 + (4 - record.pitEra) * .05, .7, 1.2));
            // A closer drawn for 44 games with 10 decisions and 40 saves is raised to 50. This
            // must follow the saves and precede pitH, which is a part of pitG.
            record.pitG = Math.Max(record.pitG, decisions + record.pitS);           // each in a game of its own
            if (season.Position == Position.RP) record.pitH = (int)(record.pitG * Math.Clamp(.17 + (4.2 - record.pitEra) * .06, .02, .5));
        }
    }
}
