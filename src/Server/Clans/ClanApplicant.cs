namespace Server;

/// <summary>A club that would like to join a clan.</summary>
public sealed class ClanApplicant
{
    public int Club;
    public long Sent, Expires;
}
