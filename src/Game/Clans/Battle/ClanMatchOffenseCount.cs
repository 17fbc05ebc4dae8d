namespace Game;

/// <summary>How many of its attacks a clan has played.</summary>
public sealed class ClanMatchOffenseCount : Component
{
    [Node] Label labelCurrent = null!, labelMax = null!;

    public void SetInfo(int current, int max)
    {
        labelCurrent.Fill(current);
        labelMax.Fill(max);
    }
}
