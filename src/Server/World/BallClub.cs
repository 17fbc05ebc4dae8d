namespace Server;

/// <summary>A club of the real leagues, in one of its dresses.</summary>
public sealed class BallClub
{
    internal BallClub(JsonElement club)
    {
        Code = club.GetProperty("code").GetString()!;
        Today = club.GetProperty("club").GetString()!;
        Division = club.GetProperty("division").GetString()!;
        Founded = club.GetProperty("founded").GetInt32();
        if (club.TryGetProperty("dress", out var dress))
        {
            if (dress.TryGetProperty("from", out var from)) First = from.GetInt32();
            if (dress.TryGetProperty("until", out var until)) Last = until.GetInt32();
        }
        var colour = Convert.ToInt32(club.GetProperty("colours")[0].GetString()![1..], 16);
        Colour = $"({colour >> 16},{colour >> 8 & 255},{colour & 255})";
        var name = club.GetProperty("name");
        City = Read(name, "city");
        Nickname = Read(name, "nickname");
        Name = Read(name, "full");
    }

    public string Code { get; }
    /// <summary>The code that the club has today.</summary>
    public string Today { get; }
    public string Division { get; }
    public string League => Division[..2];
    public int Founded { get; }
    /// <summary>The seasons of this dress.</summary>
    public int First { get; } = 1900;
    public int Last { get; } = 9999;
    /// <summary>As the broadcast takes it: "(red,green,blue)".</summary>
    public string Colour { get; }
    public LocalText City { get; }
    public LocalText Nickname { get; }
    public LocalText Name { get; }

    static LocalText Read(JsonElement name, string part)
    {
        string In(string language) => name.GetProperty(language).GetProperty(part).GetString()!;
        return new(In("en"), In("ko"), In("ja"), In("zh"));
    }
}
