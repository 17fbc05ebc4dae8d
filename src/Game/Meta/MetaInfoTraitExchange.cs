namespace Game;

/// <summary>All exchanges of records.</summary>
public sealed class MetaInfoTraitExchange : MetaInfo
{
    public readonly List<MetaTraitExchange> info;
    /// <summary>By type, level and direction: "AS3U".</summary>
    public readonly Dictionary<string, MetaTraitExchange> dictMetaTacTic;

    public MetaInfoTraitExchange(JsonNode? data) : base(data)
    {
        info = Rows(data, e => new MetaTraitExchange(e));
        dictMetaTacTic = info.ToDictionary(e => e.traitType + e.lv + e.exchangeType);
    }

    public MetaTraitExchange? GetUpgradeInfoTitle(int lv, string exchangeType) => Find(MetaTrait.TYPE_TITLEHOLDER, lv, exchangeType);
    public MetaTraitExchange? GetUpgradeInfoAllstar(int lv, string exchangeType) => Find(MetaTrait.TYPE_ALLSTAR, lv, exchangeType);
    public MetaTraitExchange? GetUpgradeInfoAward(int lv, string exchangeType) => Find(MetaTrait.TYPE_AWARD, lv, exchangeType);

    MetaTraitExchange? Find(string type, int lv, string exchangeType) => dictMetaTacTic.GetValueOrDefault(type + lv + exchangeType);
}
