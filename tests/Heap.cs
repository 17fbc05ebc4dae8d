using System.Reflection;

namespace Tests;

/// <summary>Finds out who keeps an object alive.</summary>
static class Heap
{
    const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The shortest way of fields from one object to another.</summary>
    public static string Path(object from, object to)
    {
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var waiting = new Queue<(object Value, string Path)>([(from, from.GetType().Name)]);
        while (waiting.TryDequeue(out var next))
        {
            if (ReferenceEquals(next.Value, to)) return next.Path;
            foreach (var (name, value) in Inside(next.Value))
                if (value.GetType().IsValueType || seen.Add(value)) waiting.Enqueue((value, $"{next.Path}.{name}"));
        }
        return "nothing that is found";
    }

    static IEnumerable<(string, object)> Inside(object value)
    {
        if (value is Array array)
        {
            for (int i = 0; i < array.Length && array.Rank == 1; i++) if (IsFollowed(array.GetValue(i))) yield return ($"[{i}]", array.GetValue(i)!);
            yield break;
        }
        for (var type = value.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(Fields))
                if (!field.FieldType.IsPointer && !field.FieldType.IsByRefLike && field.GetValue(value) is { } inner && IsFollowed(inner)) yield return (field.Name, inner);
    }

    static bool IsFollowed(object? value) => value is not (null or string or MemberInfo or Assembly or Module or Thread) && !value.GetType().IsPrimitive && !value.GetType().IsEnum;
}
