namespace Game;

/// <summary>What belongs to the program itself and needs no bundle: templates and sounds by name, pictures by path.</summary>
public static class VResources
{
    sealed class State
    {
        public readonly Dictionary<string, Task> taskDictionary = [];
        public readonly LoadRecord loads = new(PreloadInfoPrefix);
    }

    const string PreloadInfoPrefix = "resouce_of_this_api_is_";

    static State Now => Stage.Current.One<State>();

    /// <summary>None when nothing of that name is built in.</summary>
    public static object? Load(string path)
    {
        var content = Stage.Current.Content;
        return content.Load(content.Common, path, typeof(Node)) ?? content.Sound(path) ?? content.Load(content.Common, path, typeof(Texture));
    }

    /// <summary>Begins to load it in the background, once for each path.</summary>
    public static void LoadCacheAsync(string path)
    {
        if (Now.taskDictionary.ContainsKey(path)) return;
        var request = Now.taskDictionary[path] = Templates.Current.IsBuiltIn(path) ? Templates.Current.Prepare(path) : Task.CompletedTask;
        request.Forget();
    }

    /// <summary>Notes a template that the answer being handled has opened.</summary>
    public static void SaveAPICallbackResources(string path) => Now.loads.Add(path, path);

    /// <summary>Begins to load what the answers to this command have opened most often.</summary>
    public static void LoadAPICallbackResources(string url)
    {
        if (Now.loads.MostFrequent(url) is { } path) LoadCacheAsync(path);
    }
}
