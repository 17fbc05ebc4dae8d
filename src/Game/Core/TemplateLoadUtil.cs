namespace Game;

/// <summary>Awaits what is packed with the game.</summary>
public static class TemplateLoadUtil
{
    /// <summary>Nothing unless a template has that name.</summary>
    public static async Task<Node?> LoadTemplateAsync(string path)
    {
        if (!Templates.Current.IsBuiltIn(path)) return null;
        await Templates.Current.Prepare(path);
        return Templates.Current.Prototype(path);
    }

    /// <summary>The asset as a T, or nothing when it is something else.</summary>
    public static Task<T?> ToAwaitable<T>(this Task<object?> request) where T : class => request.Cast<T>();
    public static async Task<T?> Cast<T>(this Task<object?> asset) where T : class => await asset as T;
}
