namespace Tests;

/// <summary>Waits for what other threads or programs bring. Looks are counted, not seconds: a busy machine has all the time that it needs.</summary>
static class Patience
{
    const int Looks = 60_000;                   // a millisecond or more apart

    public static bool Until(Func<bool> condition)
    {
        int looks = 0;
        bool holds = false;
        SpinWait.SpinUntil(() => (holds = condition()) || ++looks == Looks);
        return holds;
    }
}
