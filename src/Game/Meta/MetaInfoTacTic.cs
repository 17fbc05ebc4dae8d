namespace Game;

/// <summary>All tactics.</summary>
public sealed class MetaInfoTacTic : MetaInfo
{
    public readonly List<MetaTacTic> info;
    public readonly Dictionary<string, MetaTacTic> dictMetaTacTic;

    public MetaInfoTacTic(JsonNode? data) : base(data)
    {
        info = Rows(data, t => new MetaTacTic(t));
        dictMetaTacTic = info.ToDictionary(t => t.tacticCode);
    }
}
