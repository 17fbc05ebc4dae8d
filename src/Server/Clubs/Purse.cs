namespace Server;

/// <summary>What a club owns, but for its cards. Only <see cref="Club.Pay"/>, <see cref="Club.Sell"/> and <see cref="Club.Charge"/> change it.</summary>
public sealed class Purse
{
    public int Ap;
    /// <summary>Cash that was bought counts apart from cash that was given.</summary>
    public int FreeCash, PaidCash;
    /// <summary>Points that come with what is bought for money.</summary>
    public int Mileage;
    public Refill Energy = new(), Ticket = new();
    public Dictionary<string, int> Items = [];
    public Dictionary<string, Token> Tokens = [];
    public List<string> Badges = [];
    /// <summary>When it has bought something for money.</summary>
    public bool Purchased;
}
