namespace Server;

/// <summary>What a club was paid, in the form in which answers show it.</summary>
public sealed class Reward
{
    readonly record struct Item(string itemAttrCode, string imgPath);
    readonly List<Item> items = [];
    readonly List<string> lines = [];
    readonly Dictionary<string, (int Line, int Count)> counted = [];       // several gifts at once may bring the same

    public int ap { get; private set; }
    public int cash { get; private set; }
    /// <summary>Shown with the amounts of points and cash, which have lines of their own.</summary>
    public string content => string.Join('\n', lines);
    public List<CardGet> playerGets { get; } = [];
    public object rewardItems => items;
    /// <summary>Boxes of records, with what was in them.</summary>
    public List<object> traitBoxes { get; } = [];
    public List<string> badgeCodes { get; } = [];
    public int clanPoint { get; set; }
    public int clanActivityPoint { get; set; }

    internal void Add(Good good, ItemInfo item, string language)
    {
        if (good.Code == Good.Ap)
        {
            ap += good.Count;                   // shown by themselves, wherever rewards are
            return;
        }
        if (good.Code == Good.Cash) cash += good.Count;
        else if (good.Code == Good.ClanPoint)
        {
            clanPoint += good.Count;
            return;
        }
        else if (item.Draw is not { option: not "" } && counted.TryGetValue(item.Code, out var before))
        {
            int count = before.Count + good.Count;
            counted[item.Code] = (before.Line, count);
            lines[before.Line] = item.Named(count, language);
            return;
        }
        else
        {
            counted[item.Code] = (lines.Count, good.Count);
            lines.Add(item.Named(good.Count, language));
        }
        // The code of something to choose would tell the client that it lies in the post box.
        items.Add(new(item.Draw is { option: not "" } ? "" : item.Code, item.Picture));
    }

    /// <summary>After a game, clan points come as one of its items.</summary>
    internal void ShowClanPoints()
    {
        if (clanPoint > 0) items.Add(new(Good.ClanPoint, $"itemAttr/{Good.ClanPoint}.png"));
    }

    /// <summary>It lies in the post box, as the client tells by the beginning of its code.</summary>
    internal void AddWaiting(Good good, ItemInfo item, string language)
    {
        const string Lies = "E_PLAYER_";
        lines.Add(item.Named(good.Count, language));
        items.Add(new(item.Code.StartsWith(Lies, StringComparison.Ordinal) ? item.Code : Lies + item.Code, item.Picture));
    }
}
