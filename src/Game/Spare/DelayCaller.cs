namespace Game;

/// <summary>Calls a function some frames later.</summary>
public sealed class DelayCaller : SingletonBehaviour<DelayCaller>
{
    public static new DelayCaller Instance => GetOrCreateInstance();

    public void Call(int frameCount, Action func)
    {
        if (frameCount < 1) func(); else Begin(() => CallLater(frameCount, func));
    }

    async Task CallLater(int frames, Action func)
    {
        for (; frames > 0; frames--) await NextFrame();
        func();
    }
}
