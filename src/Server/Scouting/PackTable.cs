namespace Server;

/// <summary>The card packs on sale, and what their mileage brings.</summary>
sealed class PackTable
{
    public PackRow[] Packs = [];
    public MileageLevel[] Mileage = [];
    public LiveRow Preview = new();

    /// <summary>A code with {club} or {year} stands for one pack of each.</summary>
    public sealed class PackRow
    {
        public string Code = "", Category = "";
        public int ItemId, Cnt;
        /// <summary>The prices of one card and of ten.</summary>
        public Good[] One = [], Ten = [];
        public FreeRule? Free;
        /// <summary>DAILY, WEEKLY or MONTHLY, and how often in that time.</summary>
        public Good Limit;
        public bool Tutorial;
    }

    public sealed class FreeRule
    {
        public string Token = "";
        public int Hours;

        /// <summary>The token lies in the club's hands until the next one is free.</summary>
        public bool IsReady(Club club) => !club.Purse.Tokens.TryGetValue(Token, out var token) || token.Expires <= club.Now;
        public long Next(Club club) => IsReady(club) ? 0 : club.Purse.Tokens[Token].Expires;

        public void Take(Club club)
        {
            if (!IsReady(club)) throw new Refusal("EXCEED_PLAYER_PACK_LIMIT");
            club.Purse.Tokens.Remove(Token);
            club.Mark(Token, 1, club.Now + Hours * ServerClock.OneHour / (Newcomers.IsOn(club) ? Newcomers.Faster : 1));
        }
    }

    public sealed class LiveRow
    {
        public int[] PackId = [];
        public Dictionary<string, double> Odds = [];
        public Good[] One = [], Five = [];
    }
}
