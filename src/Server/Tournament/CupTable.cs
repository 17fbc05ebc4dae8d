namespace Server;

/// <summary>When tournaments are held, who may enter, and what they cost and pay.</summary>
sealed class CupTable
{
    const long second = 1000;

    public int[] StartHours = [];
    /// <summary>Seconds, as the client reads them.</summary>
    public int maxRoundNo, roundPeriod, playingPeriod, firstApplyPeriod, secondApplyTime;
    public Good[] Apply = [];
    public Field[] Fields = [];
    public Row[] Rewards = [];
    public Good[] PollReward = [];
    public LocalText Champion;
    public HelpRow Help = new();
    public Dictionary<string, LocalText> Texts = [];

    /// <summary>What is asked of the clubs, and how much stronger than the player's they are.</summary>
    public sealed class Field
    {
        public string tmTypeCode = "", Cond = "";
        public int Strength;
        public LocalText Name, Descr;
    }

    public sealed class Row
    {
        public int LastRoundNo;
        public Good[] Goods = [];
    }

    /// <summary>What can be bought for the next game.</summary>
    public sealed class HelpRow
    {
        public Aid[] Equipment = [];
        public Aid Spirit = new(), OtherStarters = new();
    }

    public sealed class Aid
    {
        public string Item = "";
        public Good Price;
        /// <summary>Added to all ratings of all players.</summary>
        public int Bonus;
    }

    // ---- the calendar: tournaments are numbered through all days

    /// <summary>The one whose entries have opened last.</summary>
    public int At(long time)
    {
        int no = (ServerClock.Day(time) + 1) * StartHours.Length;
        while (Opens(no) > time) no--;
        return no;
    }

    /// <summary>When the first round begins.</summary>
    public long Begins(int no) => ServerClock.Start(no / StartHours.Length) + StartHours[no % StartHours.Length] * ServerClock.OneHour;
    public long Opens(int no) => Begins(no) - (firstApplyPeriod + secondApplyTime) * second;
    public long Round(int no, int round) => Begins(no) + (round - 1) * roundPeriod * second;
    /// <summary>When the round's games are over.</summary>
    public long Decided(int no, int round) => Round(no, round) + playingPeriod * second;

    public Field Of(int no) => Fields[no % Fields.Length];

    /// <summary>In a larger tournament the last rounds pay the same as in a small one.</summary>
    public Good[] Reward(int lastRound, int rounds) => Rewards[Math.Max(1, lastRound - rounds + maxRoundNo) - 1].Goods;
}
