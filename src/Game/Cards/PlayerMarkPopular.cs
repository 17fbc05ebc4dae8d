namespace Game;

/// <summary>Tells at which positions the player of a card is among the most popular, and his rank as a free agent.</summary>
public sealed class PlayerMarkPopular : Component
{
    const int MostWithoutFreeAgent = 3;

    [Node] Node markGrid = null!, markSlotFA = null!, markSlotNORMAL = null!, lbTitle = null!;
    Player myPlayer = null!;
    int maxSlotCount;

    /// <summary>Once for each copy.</summary>
    public void SetInfo(Player player, int maxSlotCount)
    {
        (myPlayer, this.maxSlotCount) = (player, maxSlotCount);
        bool isRanked = player.playerType is PlayerType.SPECIAL or PlayerType.MONSTER or PlayerType.CLASSIC or PlayerType.ULTIMATE;
        var table = MetaInfoManager.Instance.GetMetaInfoPlayerPopularity();
        if (isRanked && table?.dictMetaPlayerPopularity.GetValueOrDefault($"{player.playerId}") is { } popularity)
        {
            PriorityRank(popularity.playerDatas);
            SlotGenerator(popularity);
        }
        markSlotFA.Active = markSlotNORMAL.Active = false;
        lbTitle.Active = markGrid.Children.Any(c => c != lbTitle && c.Active);
    }

    // The card's own position goes first among the ranks that are equal to the best, or to the one after a single best.
    void PriorityRank(List<PlayerData> ranks)
    {
        int group = 0;
        for (int i = 0; i < ranks.Count; i++)
        {
            if (ranks[i].rank != ranks[group].rank) group = i;
            if (group > 1) return;
            if (ranks[i].pos != myPlayer.GetPosStr()) continue;
            if (i == group) return;
            var found = ranks[i];
            ranks[i] = ranks[i - 1];
            ranks[i - 1] = ranks[group];
            ranks[group] = found;
            return;
        }
    }

    void SlotGenerator(MetaPlayerPopularity popularity)
    {
        bool isFreeAgentShown = popularity.rank_FA != 0 && myPlayer.playerType == PlayerType.MONSTER;
        if (isFreeAgentShown || popularity.rank_FA == 0 && maxSlotCount >= MostWithoutFreeAgent) maxSlotCount--;
        foreach (var data in popularity.playerDatas.Take(maxSlotCount)) Add(markSlotNORMAL, data.rank, GetPlayerPosIndex(data.pos));
        if (isFreeAgentShown) Add(markSlotFA, popularity.rank_FA, -1);
    }

    void Add(Node template, int rank, int posIndex) => Rows.Add<PlayerMarkPopularSlot>(template, markGrid).SetInfo(rank, posIndex);

    static int GetPlayerPosIndex(string pos) => Array.IndexOf(["C", "B1", "B2", "B3", "SS", "OF", "SP", "RP", "DH"], pos);
}
