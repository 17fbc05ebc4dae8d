using System.Reflection;

namespace Server;

/// <summary>All operations by method and path. What stands in the path word for word goes before an argument.</summary>
sealed class OperationTable
{
    sealed class Step
    {
        public readonly Dictionary<string, Step> Words = [];
        public Step? Argument;
        public Operation? Operation;
    }

    readonly Step root = new();

    public OperationTable(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: true, IsSealed: true, IsNested: false })
                foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    foreach (var route in method.GetCustomAttributes<OperationAttribute>())
                    {
                        if (!method.IsPublic) throw new InvalidOperationException($"{type.Name}.{method.Name} answers an operation, so it must be public");
                        Add(route, method);
                    }
    }

    /// <summary>The arguments are those in the path, in its order.</summary>
    public Operation? Find(string method, string path, List<string> arguments) =>
        root.Words.TryGetValue(method, out var step) ? Find(step, path, arguments) : null;

    void Add(OperationAttribute route, MethodInfo method)
    {
        var step = root;
        foreach (var part in (route.Method + route.Path).Split('/'))
            step = part.StartsWith('{') ? step.Argument ??= new() : step.Words.TryGetValue(part, out var next) ? next : step.Words[part] = new();
        if (step.Operation is not null) throw new InvalidOperationException($"two methods answer {route.Method} {route.Path}");
        step.Operation = new(method, route);
    }

    static Operation? Find(Step step, ReadOnlySpan<char> path, List<string> arguments)
    {
        if (path.IsEmpty) return step.Operation is { } last && last.Takes(arguments) ? last : null;
        path = path[1..];
        int end = path.IndexOf('/');
        var part = end < 0 ? path : path[..end];
        var rest = end < 0 ? default : path[end..];
        if (step.Words.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(part, out var word) && Find(word, rest, arguments) is { } exact) return exact;
        if (part.IsEmpty || step.Argument is null) return null;
        arguments.Add(part.ToString());
        if (Find(step.Argument, rest, arguments) is { } found) return found;
        arguments.RemoveAt(arguments.Count - 1);
        return null;
    }
}
