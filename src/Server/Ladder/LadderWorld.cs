namespace Server;

/// <summary>All groups of the ladder, with everybody's points. It moves on by the hour.</summary>
public sealed class LadderWorld
{
    /// <summary>The season, as the number of its week.</summary>
    public int Week;
    /// <summary>The overall that the player's club had this morning.</summary>
    public int Overall;
    public List<LadderGroup> Groups = [];

    public LadderGroup Find(string code) => Groups.Find(g => g.Code == code) ?? throw new Refusal("INVALID_REQUEST");
}

/// <summary>Who climbs together.</summary>
public sealed class LadderGroup
{
    public string Code = "";
    public List<LadderClub> Clubs = [];
    public List<LadderChampion> Champions = [];

    public LadderClub? Find(int club) => Clubs.Find(c => c.Id == club);
    public IEnumerable<LadderClub> Ranked => Clubs.OrderByDescending(c => c.Point).ThenByDescending(c => c.Wins).ThenBy(c => c.Id);
    public int RankOf(LadderClub club) => 1 + Clubs.Count(c => c.Point > club.Point || c.Point == club.Point && (c.Wins > club.Wins || c.Wins == club.Wins && c.Id < club.Id));
}

/// <summary>A club's season on the ladder, and what it had this morning.</summary>
public sealed class LadderClub
{
    public int Id, Point, Wins, Draws, Losses, Morning, Today;

    /// <summary>A game that the club itself has looked for.</summary>
    public void Count(int result)
    {
        Today++;
        if (result > 0) Wins++;
        else if (result < 0) Losses++;
        else Draws++;
    }
}

/// <summary>Who won a season.</summary>
public sealed class LadderChampion
{
    public int Week;
    public LadderClub Club = new();
}
