namespace Server;

/// <summary>How many of a day's free rewards a club has had, and when the last.</summary>
public sealed class SponsorDay
{
    public int Day, Taken;
    public long Last;
}
