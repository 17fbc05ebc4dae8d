using System.Reflection;

namespace Game;

/// <summary>Reads and writes the public members of components by name, or by a path of names such as label.Text.</summary>
public static class ReflectionUtil
{
    const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    sealed class Known : Dictionary<Type, MemberInfo[]>;

    // Fields, then properties; those of the class itself before inherited ones.
    static MemberInfo[] Members(Type type)
    {
        var known = Stage.Current.One<Known>();
        if (known.TryGetValue(type, out var members)) return members;
        return known[type] = [.. type.GetFields(Public), .. type.GetProperties(Public).Where(p => p.GetIndexParameters().Length == 0)];
    }

    // ---- members

    public static MemberInfo? GetFieldInfoOrPropertyInfoByName(Type type, string name) => Array.Find(Members(type), m => m.Name == name);

    public static MemberInfo? GetFieldInfoOrPropertyInfoByPath(Type? type, string path)
    {
        MemberInfo? member = null;
        foreach (var name in path.Split('.'))
        {
            if (type is null) break;
            member = GetFieldInfoOrPropertyInfoByName(type, name);
            type = GetFieldOrPropertyType(member) ?? type;
        }
        return member;
    }

    public static Type? GetFieldOrPropertyType(MemberInfo? member) => (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType;

    /// <summary>Follows fields only.</summary>
    public static Type? GetTypeByPath(Type type, string path) =>
        path.Split('.').Aggregate((Type?)type, static (t, name) => (t is null ? null : GetFieldInfoOrPropertyInfoByName(t, name) as FieldInfo)?.FieldType);

    // ---- values

    public static object? GetValue(MemberInfo? member, object? instance) => member switch
    {
        FieldInfo field => field.GetValue(instance),
        PropertyInfo property => property.GetValue(instance),
        _ => null,
    };

    public static void SetValue(MemberInfo? member, object? instance, object? value)
    {
        if (member is FieldInfo field) field.SetValue(instance, value);
        else if (member is PropertyInfo property) property.SetValue(instance, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>Names that lead nowhere are passed over.</summary>
    public static object? GetValueByPath(object? source, string path)
    {
        foreach (var name in path.Split('.'))
        {
            if (source is null) break;
            if (GetFieldInfoOrPropertyInfoByName(source.GetType(), name) is { } member) source = GetValue(member, source);
        }
        return source;
    }

    public static void SetValueByPath(object source, string path, object? value)
    {
        var names = path.Split('.');
        foreach (var name in names[..^1])
            source = GetValue(GetFieldInfoOrPropertyInfoByName(source.GetType(), name), source) ?? throw new MissingMemberException(source.GetType().Name, name);
        SetValue(GetFieldInfoOrPropertyInfoByName(source.GetType(), names[^1]), source, value);
    }

    // ---- types

    public static bool IsGenericList(Type? type) => type is { IsGenericType: true } && type.GetGenericTypeDefinition() == typeof(List<>);

    static bool IsLeaf(Type type) => type.IsPrimitive || type == typeof(string) || type.IsArray || IsGenericList(type);

    /// <summary>All members and, unless their type is a leaf, the members of those.</summary>
    public static List<string> GetFieldAndPropertyPaths(Type type, ICollection<Type>? leafTypes = null)
    {
        var paths = new List<string>();
        foreach (var member in Members(type))
        {
            var own = GetFieldOrPropertyType(member)!;
            if (!(leafTypes.IsNullOrEmpty() ? IsLeaf(own) : leafTypes.Contains(own)))
                foreach (var inner in Members(own)) paths.AddDistinct(member.Name + "." + inner.Name);
            paths.AddDistinct(member.Name);
        }
        return paths;
    }

    internal static List<string>? SortedPaths(Component? target) => target == null ? null : [.. GetFieldAndPropertyPaths(target.GetType()).Order(StringComparer.Ordinal)];

    /// <summary>As it is written in code: List&lt;String&gt;.</summary>
    public static string GetFriendlyName(Type type) =>
        type.IsGenericType ? $"{type.Name.Split('`')[0]}<{string.Join(",", type.GetGenericArguments().Select(GetFriendlyName))}>" : type.Name;
}
