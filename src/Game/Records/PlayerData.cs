namespace Game;

/// <summary>A player's rank among those of one position.</summary>
public struct PlayerData(string pos, int rank)
{
    public int rank = rank;
    public string pos = pos;
}
