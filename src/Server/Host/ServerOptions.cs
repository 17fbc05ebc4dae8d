namespace Server;

/// <summary>How a server is started.</summary>
public sealed record ServerOptions
{
    /// <summary>Everything that it keeps lies here.</summary>
    public required string DataFolder { get; init; }
    /// <summary>The game's content folder.</summary>
    public required string ContentFolder { get; init; }
    /// <summary>What the packer has made for clients to download.</summary>
    public string ResourceFolder { get; init; } = "";
    /// <summary>The public key, in Base64, of the store whose receipts are redeemed. Without one, none are.</summary>
    public string StoreKey { get; init; } = "";
    /// <summary>Every command must bring it in the header "clientKey". Without one, every program of this machine may ask.</summary>
    public string ClientKey { get; init; } = "";
    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }
    /// <summary>For developers: new clubs without an account, and test logins by who has the key.</summary>
    public bool IsTest { get; init; }
    /// <summary>Without one, nobody logs in as another's club.</summary>
    public string DeveloperKey { get; init; } = "";
    /// <summary>New clubs begin with the guided first hour.</summary>
    public bool Teaches { get; init; }
    public ServerClock Clock { get; init; } = new();
    public Action<string> Log { get; init; } = Console.WriteLine;
    /// <summary>Makes all chance repeat itself, for tests; 0 draws anew at each start.</summary>
    public uint Seed { get; init; }
    /// <summary>Servers of one process may share theirs.</summary>
    public Lazy<World>? World { get; init; }
}
