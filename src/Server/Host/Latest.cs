namespace Server;

/// <summary>For lists that have the latest first and forget the oldest.</summary>
static class Latest
{
    public static void Remember<T>(this List<T> list, T latest, int most)
    {
        list.Insert(0, latest);
        if (list.Count > most) list.RemoveRange(most, list.Count - most);
    }
}
