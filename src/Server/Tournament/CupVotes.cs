namespace Server;

/// <summary>Who wins the final? Between the semi-finals and the final every club that is out has a vote.</summary>
static class CupVotes
{
    // 200 points more in the overall convince 73 of 100, as they win so many games.
    const double scale = 200;

    static long From(Club club, Cup cup) => CupPlay.Table(club).Decided(cup.No, cup.Rounds - 1);
    static long Until(Club club, Cup cup) => CupPlay.Table(club).Round(cup.No, cup.Rounds);

    public static bool IsOpen(Club club, Cup cup) => cup.Next == cup.Rounds && cup.Vote == 0 && club.Now < Until(club, cup);

    /// <summary>The votes for a finalist so far. The managers of the beaten clubs make up their minds one after the other.</summary>
    public static int Count(Club club, Cup cup, int place)
    {
        var final = cup.Slots[cup.Rounds - 1];
        var (away, home) = (club.Server.Clubs.Get(final[0].Club), club.Server.Clubs.Get(final[1].Club));
        double share = 1 / (1 + Math.Exp((home.Overall - away.Overall) / scale)), passed = (double)(club.Now - From(club, cup)) / (Until(club, cup) - From(club, cup));
        int count = cup.Vote == place ? 1 : 0;
        foreach (var voter in cup.Slots[0])
        {
            if (voter.Club == 0 || voter.Club == club.Id || voter.Club == away.Id || voter.Club == home.Id) continue;
            var dice = new Dice(Dice.Mix((uint)voter.Club, (uint)cup.No));
            if (dice.Part() <= passed && dice.Part() < share == (place == 1)) count++;
        }
        return count;
    }
}
