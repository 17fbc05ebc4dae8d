using System.Runtime.ExceptionServices;

namespace Game;

/// <summary>Knows which components show which key of a dictionary.</summary>
public sealed class DataObserver
{
    public readonly Dictionary<string, HashSet<Component>> keyTargetDictionary = [];
    public readonly Dictionary<Component, HashSet<Binding>> targetBindingDictionary = [];

    /// <summary>The binding shows the present value at once.</summary>
    public void SubScribe(string key, Component target, Binding binding)
    {
        keyTargetDictionary.AddOrCreateSet(key, target);
        targetBindingDictionary.AddOrCreateSet(target, binding);
        binding.SetValue();
    }

    /// <summary>Drops all bindings of the target, whatever their keys.</summary>
    public void UnSubscribe(string? key, Component? target)
    {
        if (ReferenceEquals(target, null)) return;              // one that was just destroyed is still listed
        targetBindingDictionary.Remove(target);
        foreach (var targets in keyTargetDictionary.Values) targets.Remove(target);      // it may have followed another key before
    }

    public void OnDataChange(string key)
    {
        if (!keyTargetDictionary.TryGetValue(key, out var targets) || targets.Count == 0) return;
        ForAll(targets.SelectMany(BindingsOf).Where(b => b.key == key), static b => b.SetValue());
    }

    public void OnAddMonoBehavior(Component target) => ForAll(BindingsOf(target), static b => b.SetValue());

    IEnumerable<Binding> BindingsOf(Component target) => targetBindingDictionary.TryGetValue(target, out var bindings) ? bindings : [];

    public void ChangeObservingKey(string prevKey, string newKey)
    {
        if (keyTargetDictionary.Remove(prevKey, out var targets)) keyTargetDictionary[newKey] = targets;
    }

    /// <summary>A binding that fails stops none of the others; the first failure is passed on after them.</summary>
    internal static void ForAll<T>(IEnumerable<T> bindings, Action<T> action) where T : Binding
    {
        ExceptionDispatchInfo? first = null;
        foreach (var binding in bindings.ToArray())             // what they set may bind something else
        {
            try
            {
                action(binding);
            }
            catch (Exception e)
            {
                first ??= ExceptionDispatchInfo.Capture(e);
            }
        }
        first?.Throw();
    }
}
