namespace Game;

/// <summary>How popular a player is among those of his positions, and among free agents.</summary>
public sealed class MetaPlayerPopularity
{
    /// <summary>0 when he is no free agent.</summary>
    public int rank_FA;
    public readonly List<PlayerData> playerDatas = [];

    /// <summary>The best rank first.</summary>
    public void Sort() => playerDatas.Sort(new RankComparer());

    /// <summary>Compares by rank.</summary>
    public sealed class RankComparer : IComparer<PlayerData>
    {
        public int Compare(PlayerData x, PlayerData y) => x.rank - y.rank;
    }
}
