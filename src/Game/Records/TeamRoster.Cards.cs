namespace Game;

// Keeps the cards in step with the line-up, and takes in new and changed ones.
partial class TeamRoster
{
    /// <summary>Whether a place in the batting order, 1 for the first, suits a card.</summary>
    public bool IsPreferBO(string preferBO, int bo) => preferBO switch
    {
        Player.PREFER_BO_UP => bo is 1 or 2,
        Player.PREFER_BO_CU => bo is >= 3 and <= 5,
        Player.PREFER_BO_DN => bo >= 6,
        _ => false
    };

    /// <summary>Whether a reliever closes or a closer relieves.</summary>
    public bool IsBadBullpen(TeamPlayer player, List<int> rpIds, List<int> cpIds) => player.pitPos switch
    {
        PitcherPosition.PITCHER_POS_SP => false,
        PitcherPosition.PITCHER_POS_RP => cpIds.Contains(player.playerId),
        _ => rpIds.Contains(player.playerId)
    };

    public void SetIsFirstPlayer()
    {
        foreach (var player in GetStartingFielders()) player.isFirstPlayer = true;
    }

    public virtual void SetDeckStatToFirstPlayers()
    {
        foreach (var player in GetFirstPlayers()) player.deckBufStat = 0;
        DeckManager.Instance.applyDeckStat(this);
    }

    /// <summary>Gives the bonus for all-star records to every card that has a fully upgraded one.</summary>
    public void SetAllStarRecordsEffectApply()
    {
        var bonus = TraitUtils.GetStatsAllStarEffectFromRoster(this);
        foreach (var player in players) ApplyAllStarBonus(player, bonus);
    }

    public void SetAllStarRecordEffectApply(TeamPlayer player) => ApplyAllStarBonus(player, TraitUtils.GetStatsAllStarEffectFromRoster(this));

    static void ApplyAllStarBonus(TeamPlayer player, Stats bonus)
    {
        if (player.GetRecordList().Exists(t => t.IsAllStar() && t.IsUpgraded())) player.allStarStats = bonus;
    }

    public void SetItemBufStats(Stats stats)
    {
        ShareItemBufStats(stats);
        SetAllStarRecordsEffectApply();
    }

    void ShareItemBufStats(Stats stats)
    {
        itemBufStats = stats;
        foreach (var player in players) player.itemBufStats = stats;
    }

    public TeamPlayer? FindPlayer(int playerId) => players.Find(p => p.playerId == playerId);

    public void LockPlayer(int playerId, bool isLock)
    {
        if (FindPlayer(playerId) is { } player) player.isLock = isLock;
    }

    /// <summary>A single card comes without what the club adds. With it, it is worth as much as it will be here.</summary>
    public TeamPlayer Join(TeamPlayer player)
    {
        (player.itemBufStats, player.deckBufStat) = (itemBufStats, GetPlayer(player.playerId)?.deckBufStat ?? player.deckBufStat);
        SetAllStarRecordEffectApply(player);
        return player;
    }

    /// <summary>Puts a changed copy in a card's place, and renews what depends on it.</summary>
    public void UpdatePlayer(TeamPlayer player)
    {
        int id = player.playerId, index = players.FindIndex(p => p.playerId == id);
        if (index >= 0) players[index] = player;
        int? before = GetPlayer(id)?.GetOverall(StatType.STAT_TYPE_NORMAL);
        playerMap[id] = player;
        Join(player);
        if (player.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER)
        {
            int bo = startings.FindIndex(s => s.playerId == id) + 1;
            player.isFirstPlayer = bo > 0;
            player.isGoodBO = bo > 0 && IsPreferBO(player.preferBO, bo);
        }
        else if (player.pitPos != PitcherPosition.PITCHER_POS_SP) player.isBadBullpen = IsBadBullpen(player, rpIds, cpIds);
        SetDeckStatToFirstPlayers();
        highOverall += player.GetOverall(StatType.STAT_TYPE_NORMAL) - before ?? 0;
    }

    /// <summary>The card leaves the club; its place in the line-up then counts as empty.</summary>
    public void RemovePlayer(int playerId)
    {
        if (FindPlayer(playerId) is { } player) players.Remove(player);
        playerMap.Remove(playerId);
        leagueRecords.Remove(playerId);
        ladderRecords.Remove(playerId);
        realRecords.Remove(playerId);
    }

    /// <summary>Takes in a new card; one that the club has already upgrades that one instead, or else raises its highest level.</summary>
    public void AddPlayerWithUpgrade(TeamPlayer player)
    {
        if (FindPlayer(player.playerId) is not { } held)
        {
            player.bNew = true;
            SeenCards.Instance.Forget(player.playerId);
            players.Add(player);
            playerMap[player.playerId] = player;
            Join(player);
        }
        else if (held.GetUpgradeCnt() < GameConstant.maxUpgradeCnt) held.upgradeStat = GetUpgradeStat(held.playerType, ++held.upgradeCnt);
        else if (!held.isBonusMaxLevel()) held.bonusMaxLv++;
    }

    public int GetUpgradeStat(PlayerType playerType, int upgradeCnt) =>
        upgradeCnt * (playerType == PlayerType.LIVE ? GameConstant.upgradeStatLive : GameConstant.GetUpgradeStat(playerType));
}
