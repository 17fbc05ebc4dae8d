/*
 * Keeps the latest signed cards; Replace swaps one in place, dropping an earlier copy of the
 * newcomer first.
 */
namespace Server;

/// <summary>Who came out of reports last.</summary>
public sealed class RecentPlayers
{
    public const int Most = 20;
    public List<int> Cards = [];

    public void Replace(int old, int card)
    {
        if (!Cards.Contains(old)) return;
        Cards.Remove(card);
        Cards[Cards.IndexOf(old)] = card;
    }
}
