namespace Game;

/// <summary>Values that one screen leaves for the next, by name.</summary>
public static class DataParameter
{
    sealed class State
    {
        public readonly Dictionary<string, object?> dictParameters = [];
    }

    static Dictionary<string, object?> dictParameters => Stage.Current.One<State>().dictParameters;

    public static void PushParam(string key, object? obj) => dictParameters[key] = obj;
    /// <summary>Leaves a value for the screen that the call asks for. If that doesn't open, no later visit finds it.</summary>
    public static void PushParam(string key, object? obj, Action open)
    {
        PushParam(key, obj);
        KivNetAPI.Watch(() => RemoveKey(key), open, withNext: true);
    }

    public static bool HasParam(string key) => dictParameters.ContainsKey(key);
    public static void RemoveKey(string key) => dictParameters.Remove(key);

    public static bool GetBoolParam(string key, bool isRemove) => Take(key, isRemove, false);
    public static int GetIntParam(string key, bool isRemove) => Take(key, isRemove, 0);
    public static float GetFloatParam(string key, bool isRemove) => Take(key, isRemove, 0f);
    public static string GetStringParam(string key, bool isRemove) => Take(key, isRemove, "");

    // A value of another kind stays for whom it is meant.
    static T Take<T>(string key, bool isRemove, T otherwise)
    {
        if (dictParameters.GetValueOrDefault(key) is not T value) return otherwise;
        if (isRemove) RemoveKey(key);
        return value;
    }
}
