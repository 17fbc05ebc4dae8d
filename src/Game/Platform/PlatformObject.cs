using System.Reflection;

namespace Game;

/// <summary>An object of a platform's module. Its methods are called by name; their errors reach the caller.</summary>
public sealed class PlatformObject(object target)
{
    public void Call(string method, params object?[] arguments) => Invoke(method, arguments);

    public T Call<T>(string method, params object?[] arguments) => (T)(Invoke(method, arguments) is var result && typeof(T) == typeof(PlatformObject) ? new PlatformObject(result!) : result)!;

    object? Invoke(string method, object?[] arguments)
    {
        arguments = [.. arguments.Select(a => a is PlatformObject o ? o.Target : a)];
        var found = target.GetType().GetMethods().FirstOrDefault(m => m.Name == method && Fits(m.GetParameters(), arguments));
        return (found ?? throw new MissingMethodException(target.GetType().Name, method)).Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    object Target => target;

    static bool Fits(ParameterInfo[] parameters, object?[] arguments) =>
        parameters.Length == arguments.Length && parameters.Zip(arguments).All(p => p.Second is null ? !p.First.ParameterType.IsValueType : p.First.ParameterType.IsInstanceOfType(p.Second));
}
