namespace Tests;

/// <summary>What the game or its server has logged.</summary>
static class Logs
{
    /// <summary>An exception in it fails the test and is told in full.</summary>
    public static void AreClean(IEnumerable<string> log)
    {
        if (log.FirstOrDefault(l => l.Contains("Exception")) is { } fault) Assert.Fail(fault);
    }
}
