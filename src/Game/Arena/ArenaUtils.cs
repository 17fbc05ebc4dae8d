namespace Game;

public enum ARENA_PERIOD_TYPE { PREVIEW, READY, PLAY, FINISH, END }

public enum TEAM_TYPE { HOME, AWAY }

/// <summary>In which period an arena is, and what the club can do in it now.</summary>
public static class ArenaUtils
{
    public const int TICK_TIME = 1000;

    static long Now => GameData.Instance.ServerTime;

    /// <summary>None for the last one, which never ends.</summary>
    public static long GetPeriodEndTime(ARENA_PERIOD_TYPE period, ArenaMatchData arena)
    {
        if (period == ARENA_PERIOD_TYPE.END) return 0;
        long seconds = new[] { arena.previewPeriod, arena.readyPeriod, arena.playPeriod, arena.finishPeriod }.Take((int)period + 1).Sum();
        return arena.startTime + seconds * TICK_TIME;
    }

    /// <summary>What countdowns aim at.</summary>
    public static ulong GetPeriodEndTimeToTimer(ARENA_PERIOD_TYPE period, ArenaMatchData arena) => (ulong)(GetPeriodEndTime(period, arena) + TICK_TIME);

    public static ARENA_PERIOD_TYPE GetCurrentPeriodType(ArenaMatchData arena)
    {
        if (Now < arena.startTime) return ARENA_PERIOD_TYPE.END;
        for (var period = ARENA_PERIOD_TYPE.PREVIEW; period < ARENA_PERIOD_TYPE.END; period++) if (Now < GetPeriodEndTime(period, arena)) return period;
        return ARENA_PERIOD_TYPE.END;
    }

    public static int GetCurrentRoundNumber(ArenaMainLayerData data) => data.listArenaGames.Count(g => g.win) + 1;
    public static bool IsClear(ArenaMainLayerData data) => data.listRoundRewards.Count < GetCurrentRoundNumber(data);
    public static bool IsGameEnd(ArenaMainLayerData data) => data.currLifeCnt < 1 || GetCurrentPeriodType(data.arenaMatchData) == ARENA_PERIOD_TYPE.FINISH || IsClear(data);

    /// <summary>Rounds open one after the other, however soon the last one was won.</summary>
    public static ulong GetNextRoundTime(ArenaMainLayerData data) => IsClear(data) ? 0
        : (ulong)(GetPeriodEndTime(ARENA_PERIOD_TYPE.READY, data.arenaMatchData) + data.arenaMatchData.nextRoundPeriod * (GetCurrentRoundNumber(data) - 1) * TICK_TIME + TICK_TIME);

    public static bool IsMatchedTime(ArenaMainLayerData data) => GetCurrentPeriodType(data.arenaMatchData) == ARENA_PERIOD_TYPE.PLAY && (long)GetNextRoundTime(data) - Now < 1;
    public static bool CanPlayGame(ArenaMainLayerData data) => IsMatchedTime(data) && !IsGameEnd(data);
    public static bool IsEnableEnter(ArenaMatchData arena) => GetCurrentPeriodType(arena) is ARENA_PERIOD_TYPE.READY or ARENA_PERIOD_TYPE.PLAY;

    // ---- what the settings remember of a run

    static string KeyOf(ArenaMainLayerData data) => $"{GameContext.Instance.GetRoster().teamId}{data.arenaMatchData.arenaId}";
    public static string GetLifeUserDefaultKey(ArenaMainLayerData data) => KeyOf(data) + "_ARENA_LIFE_KEY";
    public static string GetVSFadeUserDefaultKey(ArenaMainLayerData data) => KeyOf(data) + "playedVSFadeAnimation_";
    public static string GetOtherTeamNameCardUserDefaultKey(ArenaMainLayerData data, int round) => $"playedMatchAnimation_{KeyOf(data)}{round}";
}
