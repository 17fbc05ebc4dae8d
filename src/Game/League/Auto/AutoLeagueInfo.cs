namespace Game;

/// <summary>What automatic games know: how far they are, what may refill the energy, and what the player wants.</summary>
public sealed class AutoLeagueInfo
{
    public enum AutoLeagueState { NONE, PREPARE_START, AUTO_PLAYING, STOP }
    public enum AutoLeaguePlayingState { NONE, PREPARE_READY, READY, PREPARE_LIVE, LIVE, NEWS, ENERGY_REFILL }
    public enum AutoLeagueType { SUMMARY, TOTAL }
    /// <summary>The names are those of the items.</summary>
    [Flags]
    public enum AutoEnergyRefilUsageType { NONE = 0, ENERGY_10 = 1, ENERGY_20 = 2, ALL = 3 }

    /// <summary>Kept in this order and with these names.</summary>
    public sealed class Settings
    {
        /// <summary>Whether games are skipped or watched.</summary>
        public AutoLeagueType autoLeagueType;
        public int autoLeagueCount = 10;
        public AutoEnergyRefilUsageType autoEnergyRefilUsageType;
        public bool autoCashBuyable;
        /// <summary>Among the items to buy.</summary>
        public int energyRefilBuyIndex;
    }

    const string SettingsKey = "_AutoSettingInfo";

    public AutoLeagueState autoLeagueState;
    public AutoLeaguePlayingState autoLeaguePlayingState;
    /// <summary>What can be bought, and how many of each energy item the club has.</summary>
    public List<Item> rechargeItems = [];
    public Dictionary<string, int> ownItems = [];
    public bool isAutoMode, isEnergyTime, isAvailableAutoPlay = true;
    /// <summary>The number of the next game of this run, from 1.</summary>
    public int currentLeaguePlayCount = 1;
    /// <summary>Seconds between two looks at the screen, and at least between two questions for the league.</summary>
    public float autoPlayReqDelay = 3, autoPlayRoundDelay = 40;
    public MainLeagueInfo currentMainLeagueInfo = new();
    public Settings settings = new();

    static string Key => GameContext.Instance.GetTeam().teamId + SettingsKey;

    /// <summary>Follows each answer about the league.</summary>
    public void RefreshCurrentLeagueInfo()
    {
        if (GameData.Instance.CurrentLeagueData is not { } data) return;
        var now = new MainLeagueInfo(currentMainLeagueInfo);
        TakeStanding(now, data);
        if (JsonUtils.GetNode(data, "team") is { } team) now.grade = JsonUtils.GetInt(team, "grade");
        if (JsonUtils.GetNode(data, "league") is { } document)
        {
            var league = new League(document);
            (now.grade, now.roundNo, now.maxRoundNo, now.isPostSeason) = (league.grade, league.nextRoundNo, league.maxRoundNo, !league.IsPennantRace);
        }
        // A series counts its own games, which the news between them don't tell.
        if (now.isPostSeason && JsonUtils.GetNode(JsonUtils.GetNode(data, "mainInfo"), "games") is { } series)
            (now.winCnt, now.loseCnt) = PostSeasonGameList.RecordOf(GameContext.Instance.GetTeam().teamId, LeagueGame.getGames(series));
        else if (now.isPostSeason && currentMainLeagueInfo.isPostSeason) (now.winCnt, now.loseCnt) = (currentMainLeagueInfo.winCnt, currentMainLeagueInfo.loseCnt);
        currentMainLeagueInfo = now;
    }

    static void TakeStanding(MainLeagueInfo now, JsonNode data)
    {
        if (JsonUtils.GetNode(data, "teams") is { } teams && new LeagueTeamList(teams).teams.Find(t => t.ownTeam) is { } own)
            (now.winCnt, now.loseCnt, now.drawCnt, now.rank) = (own.winCnt, own.loseCnt, own.drawCnt, own.rank);
    }

    /// <summary>Where a game has led to, while the round is still its own.</summary>
    public MainLeagueInfo After(JsonNode game, string result)
    {
        var then = new MainLeagueInfo(currentMainLeagueInfo);
        if (!then.isPostSeason) TakeStanding(then, game);
        else if (result == "WIN") then.winCnt++;
        else then.loseCnt++;
        return then;
    }

    public int GetCurrentLeagueMaxRoundNo() => currentMainLeagueInfo.maxRoundNo;

    public void StoreSettingInfo() => KivUserDefault.Instance.SetClassAtJsonWithKey(Key, settings);

    public void RestoreSettingInfo()
    {
        if (!KivUserDefault.Instance.HasKey(Key)) return;
        settings = KivUserDefault.Instance.GetClassAtJsonWithKey<Settings>(Key) ?? new();
        CheckRechargeItemCount();
    }

    // Items that the club doesn't have can't be used.
    void CheckRechargeItemCount()
    {
        foreach (var item in new[] { AutoEnergyRefilUsageType.ENERGY_10, AutoEnergyRefilUsageType.ENERGY_20 })
            if (!ownItems.ContainsKey(item.ToString())) settings.autoEnergyRefilUsageType &= ~item;
    }

    /// <summary>Counts one less, or says that there is none.</summary>
    public bool UseItem(string itemCode)
    {
        if (ownItems.GetValueOrDefault(itemCode) < 1) return false;
        ownItems[itemCode]--;
        return true;
    }
}
