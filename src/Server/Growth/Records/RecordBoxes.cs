namespace Server;

/// <summary>Boxes that hold one record item each. They are opened as soon as they are received.</summary>
static class RecordBoxes
{
    /// <summary>What may be in it, and how often; none for anything else than a box.</summary>
    public static Dictionary<string, double>? Find(Club club, string code) => club.Tables.Read<Dictionary<string, Dictionary<string, double>>>("trait-boxes").GetValueOrDefault(code);
}
