namespace Server;

/// <summary>One set of a card's hidden talents: stages opened and stages trained of each rating.</summary>
public sealed class Potential
{
    public int No;
    public bool Active, Locked;
    public int[] Open = new int[5], Trained = new int[5];
}
