using System.Globalization;

namespace Game;

/// <summary>The new cards that their owner has met: in the list of his players, on their own page, or in a game. They aren't marked as new any more.</summary>
public sealed class SeenCards
{
    HashSet<int> ids = [];
    int? club;

    public static SeenCards Instance => Stage.Current.One<SeenCards>();

    string Key => $"SeenCards_{club}";

    // Another club of this player may have the same cards.
    HashSet<int> Ids
    {
        get
        {
            int current = GameContext.Instance.GetTeam()?.teamId ?? 0;
            if (club == current) return ids;
            club = current;
            return ids = [.. KivUserDefault.Instance.GetStringForKey(Key).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id => int.Parse(id, CultureInfo.InvariantCulture))];
        }
    }

    public bool Contains(int playerId) => Ids.Contains(playerId);

    /// <summary>The club has got such a card anew.</summary>
    public void Forget(int playerId)
    {
        if (Ids.Remove(playerId)) Keep();
    }

    /// <summary>Only those that would still be marked have to be remembered.</summary>
    public void Add(IEnumerable<TeamPlayer> players)
    {
        int before = Ids.Count;
        ids.UnionWith(players.Where(p => p.bNew).Select(p => p.playerId));
        if (ids.Count == before) return;
        ids.IntersectWith(GameContext.Instance.GetRoster().players.Where(p => p.bNew).Select(p => p.playerId));
        Keep();
    }

    void Keep() => KivUserDefault.Instance.SetStringForKey(Key, string.Join(',', ids));
}
