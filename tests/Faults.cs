namespace Tests;

/// <summary>Fails a test with all that was found, which an Assert would cut off after some fifty letters.</summary>
static class Faults
{
    public static void None(IEnumerable<string> found)
    {
        if (found.ToList() is { Count: > 0 } all) Assert.Fail(string.Join("\n", all));
    }

    public static void NoneIn(IEnumerable<string> log) => None(log.Where(l => l.Contains("Exception")).Take(1));
}
