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
        if (type == typeof(int) && int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)) return number;
        if (type == typeof(bool) && bool.TryParse(text, out var flag)) return flag;
        throw new Refusal("INVALID_REQUEST");
    }
}
