using System.Security.Cryptography;

namespace Server;

/// <summary>
/// A league of ten clubs. Each is at home against each other once, in the order of the members from its own place on; the results are
/// kept with the home side.
/// </summary>
public sealed class FriendLeague
{
    const int saltBytes = 16, hashBytes = 32, rounds = 50_000;

    public int Id, Creator;
    public LocalText Title;
    public string Type = "";
    /// <summary>The club whose crest or deck all teams must have; none for any.</summary>
    public string Deck = "";
    /// <summary>The number of the limit on a team's overall.</summary>
    public int OverallType = 1;
    public long Founded, Closes, Started;
    /// <summary>The overall that computer clubs have about, as long as no player is in it.</summary>
    public int Strength;
    public List<Member> Members = [];
    /// <summary>Only so much of the password is kept that it can be checked.</summary>
    public byte[]? Salt, Password;

    internal Member? Find(int club) => Members.Find(m => m.Club == club);
    internal FriendLeague Copy()
    {
        var copy = (FriendLeague)MemberwiseClone();
        copy.Members = [.. Members];
        return copy;
    }

    internal bool HasPlayers => Members.Exists(m => !ComputerClubs.Has(m.Club));

    /// <summary>Whom a member receives in one of its home games, counted from 0.</summary>
    internal Member Guest(Member home, int game) => Members[(Members.IndexOf(home) + game + 1) % Members.Count];

    internal void Lock(string password)
    {
        if (password == "") return;
        Salt = RandomNumberGenerator.GetBytes(saltBytes);
        Password = Hash(password);
    }

    internal bool Opens(string password) => Password is null || CryptographicOperations.FixedTimeEquals(Password, Hash(password));

    byte[] Hash(string password) => Rfc2898DeriveBytes.Pbkdf2(password, Salt!, rounds, HashAlgorithmName.SHA256, hashBytes);

    /// <summary>The standings: more wins, then more draws, then fewer losses, then the better runs.</summary>
    internal List<Standing> Table()
    {
        var all = Members.ConvertAll(m => new Standing { Club = m.Club });
        for (int i = 0; i < Members.Count; i++)
            for (int game = 0; game < Members[i].Home.Count; game++)
            {
                var score = Members[i].Home[game];
                all[i].Count(score.Runs, score.Against);
                all[(i + game + 1) % Members.Count].Count(score.Against, score.Runs);
            }
        all = [.. all.OrderByDescending(s => s.Wins).ThenByDescending(s => s.Draws).ThenBy(s => s.Losses).ThenByDescending(s => s.Runs)];
        for (int i = 0; i < all.Count; i++) all[i].Rank = i + 1;
        return all;
    }

    public sealed class Member
    {
        public int Club;
        /// <summary>Points that it gets back if it can't play.</summary>
        public int Paid;
        public List<Score> Home = [];
    }

    public sealed class Score
    {
        public int Runs, Against;
    }

    internal sealed class Standing
    {
        public int Club, Rank, Wins, Draws, Losses, Runs;

        public void Count(int runs, int against)
        {
            Runs += runs - against;
            if (runs > against) Wins++;
            else if (runs < against) Losses++;
            else Draws++;
        }
    }
}
