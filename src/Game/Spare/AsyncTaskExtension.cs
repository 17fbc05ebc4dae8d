namespace Game;

/// <summary>Lets code written for tasks in general run on the frame loop, where it always stays.</summary>
public static class AsyncTaskExtension
{
    public static async Task ConfigureAwait(this Task task, bool continueOnCapturedContext) => await task;
    public static async Task<T> ConfigureAwait<T>(this Task<T> task, bool continueOnCapturedContext) => await task;
}
