namespace Server;

/// <summary>The places where a club's players train.</summary>
public sealed class TrainingSlots
{
    public List<TrainingSlot> Slots = [];
}

/// <summary>One place: open, still to be bought, or with a player who trains or has trained.</summary>
public sealed class TrainingSlot
{
    public string Status = "EMPTY";
    public int Card;
    public long Start, End;
    /// <summary>Which of the five ratings gains each point, once the training is over.</summary>
    public List<int>? Points;
    public int Retries;
}
