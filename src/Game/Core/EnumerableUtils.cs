using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Small things to do with collections.</summary>
public static class EnumerableUtils
{
    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> items, Action<T> action)
    {
        foreach (var item in items) action(item);
        return items;
    }

    /// <summary>Called by its class, as the framework has an extension of this name.</summary>
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> items) => items.OrderBy(_ => Stage.Current.Random.Next());

    public static V GetOrDefault<K, V>(this IDictionary<K, V> map, K key, V defaultValue) => map.TryGetValue(key, out var value) ? value : defaultValue;

    public static bool SafeRemove<T>(this IList<T> list, T item) => list.Remove(item);
    public static bool SafeRemove<K, V>(this IDictionary<K, V> map, K key) => map.Remove(key);

    public static bool AddDistinct<T>(this IList<T> list, T item)
    {
        if (list.Contains(item)) return false;
        list.Add(item);
        return true;
    }

    public static bool IsNullOrZero<T>([NotNullWhen(false)] this IList<T>? list) => list is null or { Count: 0 };
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? items) => items?.Any() != true;
    public static string JoinToStringWithSeparator<T>(this IEnumerable<T> items, string separator) => string.Join(separator, items);

    public static void AddOrCreateList<K, C, V>(this IDictionary<K, C> map, K key, V value) where C : ICollection<V>, new()
    {
        if (!map.TryGetValue(key, out var all)) map[key] = all = new();
        all.Add(value);
    }

    public static void AddOrCreateSet<K, V>(this IDictionary<K, HashSet<V>> map, K key, V value) => map.AddOrCreateList(key, value);

    public static int IndexOf<T>(this IEnumerable<T> items, T item)
    {
        int index = 0;
        foreach (var other in items)
        {
            if (EqualityComparer<T>.Default.Equals(other, item)) return index;
            index++;
        }
        return -1;
    }
}
