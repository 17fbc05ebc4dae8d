namespace Server;

/// <summary>A club's place in a friend league.</summary>
public sealed class FriendLeagueTies
{
    /// <summary>The league that it is in, and the last one whose prize it took; 0 for none.</summary>
    public int League, Last;
    /// <summary>The home game that is about to begin, from 0, and the key players offered for it.</summary>
    public int Game;
    public List<KeyPlayer> Offer = [];
    /// <summary>A league began without this club, whose points came back but for a sponsor's prizes: told once.</summary>
    public bool WasLeftOut, WasCreator;
    public int Returned, Given;
}

/// <summary>All friend leagues.</summary>
public sealed class FriendLeagueWorld
{
    public List<int> Leagues = [];
    public int LastId;
}
