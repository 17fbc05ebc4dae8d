namespace Server;

/// <summary>What a club has to do with clans.</summary>
public sealed class ClanTies
{
    /// <summary>The one that it belongs to; 0 for none.</summary>
    public int Clan;
    /// <summary>When it left one by itself.</summary>
    public long Left;
    public bool HadPresent;
    public List<int> Applied = [];
    /// <summary>Activity stages whose reward it took in a week.</summary>
    public int Week;
    public List<int> Stages = [];
    /// <summary>Club match stages whose reward it took in a season.</summary>
    public int Season;
    public List<int> MatchStages = [];
    /// <summary>The clan's place in the past week, and in the past season, until their rewards are taken.</summary>
    public int DueWeek, DueSeason;
    /// <summary>The same for the season of the club match, which may also bring a badge.</summary>
    public int DueMatches;
    public bool DueBadge;
    /// <summary>What it bought in the shop of a week, by the number of the offer.</summary>
    public int ShopWeek;
    public Dictionary<int, int> Bought = [];
    /// <summary>The cards offered to it this week.</summary>
    public List<int> Offers = [];
    /// <summary>The line-up that defends now, and the one from the next match on.</summary>
    public Lineup? Current, Next;
}
