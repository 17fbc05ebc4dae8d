namespace Server;

/// <summary>A clan: who belongs to it, how it takes new clubs, and where it stands.</summary>
public sealed class Clan
{
    public int Id;
    public LocalText Name, Greeting;
    public int Stadium = 1;
    public long Founded;
    public bool Recruits = true, Immediate;
    /// <summary>How many of its attacks a member usually plays.</summary>
    public int Busy = 2;
    /// <summary>The average overall of its members' cards.</summary>
    public int Strength;
    public List<ClanMember> Members = [];
    /// <summary>The most that one member had won when somebody last left.</summary>
    public int FormerAttackWins, FormerDefenceWins;
    /// <summary>What those who have left did this week.</summary>
    public int FormerActivity;
    public List<ClanApplicant> Applicants = [];
    /// <summary>Whom a player has expelled or turned away, and who doesn't ask again.</summary>
    public List<int> Unwanted = [];
    /// <summary>Where it stands in the weekly league, and in the club matches.</summary>
    public ClanStanding League = new(), Matches = new();

    internal int Activity => Members.Sum(m => m.Activity) + FormerActivity;
    internal int MostAttackWins => Members.Select(m => m.AttackWins).Append(FormerAttackWins).Max();
    internal int MostDefenceWins => Members.Select(m => m.DefenceWins).Append(FormerDefenceWins).Max();
    internal ClanMember? Find(int club) => Members.Find(m => m.Club == club);
    /// <summary>The applications that still hold.</summary>
    internal IEnumerable<ClanApplicant> Waiting(long time) => Applicants.Where(a => a.Expires > time);
    internal int MasterId => Members.Find(m => m.Role == ClanMember.Master)?.Club ?? 0;
    /// <summary>Whether somebody plays in it.</summary>
    internal bool HasPlayers => Members.Exists(m => !ComputerClubs.Has(m.Club));
}
