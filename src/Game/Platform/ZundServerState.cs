namespace Game.QmxNexo2Plugin;

/// <summary>Which servers of the account platform are meant.</summary>
public static class ZundServerState
{
    public const int LiveServer = 0, SandboxServer = 1, TestServer = 2, StagingServer = 3;
}
