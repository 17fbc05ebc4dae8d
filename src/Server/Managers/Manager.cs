namespace Server;

/// <summary>Who runs a computer club: his name, his ways, and when he plays.</summary>
public sealed class Manager
{
    public LocalText Name;
    /// <summary>Warm, dry, keen, gruff, dreamy or exact: how he speaks.</summary>
    public string Temperament = "";
    /// <summary>The hours of the day in which he is there.</summary>
    public int[] Plays = [];
    /// <summary>What he likes to talk about when nothing has happened.</summary>
    public string[] Talks = [];
}
