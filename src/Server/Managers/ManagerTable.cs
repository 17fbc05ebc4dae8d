namespace Server;

/// <summary>The managers and everything they say: by occasion and temperament several wordings.</summary>
sealed class ManagerTable
{
    public Manager[] Managers = [];
    public Dictionary<string, Dictionary<string, LocalText[]>> Lines = [];
}
