using System.Globalization;
using System.Reflection;

namespace Server;

/// <summary>One operation: the method that answers it, and how its parameters are filled by name and type.</summary>
sealed class Operation(MethodInfo method, OperationAttribute route)
{
    readonly MethodInvoker invoker = MethodInvoker.Create(method);
    readonly ParameterInfo[] parameters = method.GetParameters();

    public bool Open => route.Open;
    public string Feature { get; } = method.DeclaringType!.Name;
    /// <summary>The names of the arguments in the path.</summary>
    public string[] Names { get; } = [.. route.Path.Split('/').Where(p => p.StartsWith('{')).Select(p => p.Trim('{', '}'))];

    /// <summary>Whether the arguments of a path are numbers where the method wants some.</summary>
    public bool Takes(List<string> arguments)
    {
        foreach (var parameter in parameters)
            if (parameter.ParameterType == typeof(int) && Array.IndexOf(Names, parameter.Name) is >= 0 and var place && !IsNumber(arguments[place], out _)) return false;
        return true;
    }

    public object? Answer(Request request)
    {
        var arguments = new object?[parameters.Length];
        for (int i = 0; i < arguments.Length; i++) arguments[i] = Value(parameters[i], request);
        return invoker.Invoke(null, arguments.AsSpan());
    }

    static object? Value(ParameterInfo parameter, Request request)
    {
        var type = parameter.ParameterType;
        if (type == typeof(Request)) return request;
        if (type == typeof(Club)) return request.Club;
        if (request.Text(parameter.Name!) is not { } text) return parameter.HasDefaultValue ? parameter.DefaultValue : throw new Refusal("INVALID_REQUEST");
        if (type == typeof(string)) return text;
        if (type == typeof(int) && IsNumber(text, out int number)) return number;
        if (type == typeof(bool) && bool.TryParse(text, out var flag)) return flag;
        throw new Refusal("INVALID_REQUEST");
    }

    static bool IsNumber(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
