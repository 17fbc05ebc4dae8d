namespace Server;

/// <summary>The missions of the day, the week and the first weeks, and what growing pays.</summary>
sealed class MissionTable
{
    /// <summary>0 sends the week's missions as older clients know them: one reward each, without steps.</summary>
    public int WeeklyVersion = 1;
    public MissionRow[] Daily = [], Weekly = [], Newbie = [];
    public Good[] DailyAllClear = [];
    /// <summary>The mission for all of the week's, for older clients.</summary>
    public LocalText WeeklyAll;
    public ClearStep[] WeeklyClear = [];
    public GrowthRows Growth = new();

    public static MissionTable Of(Club club) => club.Tables.Read<MissionTable>("missions");

    /// <summary>Something to do so often. Those with levels go on after each reward.</summary>
    public sealed class MissionRow
    {
        public int MissionId, Goal;
        public string Action = "", Link = "";
        public LocalText Title;
        public Good[] Goods = [];
        public ClearStep[] Levels = [];
        /// <summary>Asks for all the others.</summary>
        public bool AllClear;
    }

    public sealed class ClearStep
    {
        public int Goal;
        public Good[] Goods = [];
    }

    public sealed class GrowthRows
    {
        public GrowthRow[] LeagueGrade = [], HighOverall = [];
    }

    /// <summary>A league to reach, or a strength.</summary>
    public sealed class GrowthRow
    {
        public int MissionId, Goal;
        public Good[] Goods = [];
    }
}
