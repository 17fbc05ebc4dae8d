namespace Server;

/// <summary>Three records of a level may become a better one, and one may become two of the level below.</summary>
static class RecordExchange
{
    const int combined = 3;

    sealed class Row
    {
        public string traitType = "", exchangeType = "";
        public int lv, prob, success, failure;
    }

    [Post("/trait/exchange/{exchangeType}")]
    public static object Exchange(Club club, string exchangeType, string itemAttrCodes) => exchangeType switch
    {
        "upgrade" => Combine(club, itemAttrCodes),
        "downgrade" => Split(club, itemAttrCodes),
        _ => throw new Refusal("INVALID_TRAIT_EXCHANGE"),
    };

    public static object Combine(Club club, string itemAttrCodes)
    {
        var items = itemAttrCodes.Split(',').Select(code => Find(club, code)).ToList();
        if (items.Count != combined || items.Exists(i => (i.Record.type, i.Level) != (items[0].Record.type, items[0].Level))) throw new Refusal("INVALID_TRAIT_EXCHANGE");
        var (type, level) = (items[0].Record.type, items[0].Level);
        var row = RowOf(club, type, level, "U");
        club.Charge([.. items.Select(i => new Good(Records.ItemOf(i.Record.traitCode, i.Level)))]);
        // Awards become another award, none of the three; beyond the highest title waits one too.
        bool success = type == "AD" || club.Luck.Chance(row.prob);
        var given = items.ConvertAll(i => i.Record);
        var next = !success ? given : type == "AD" || type == "TH" && level == 5 ? [.. RecordInfo.All(club).Where(r => r.type == "AD").Except(given)] : [.. RecordInfo.All(club).Where(r => r.type == type)];
        var record = club.Luck.Pick(next);
        return Answer(club, success, [Records.ItemOf(record.traitCode, success ? Math.Min(level + 1, record.levels[1]) : level)]);
    }

    public static object Split(Club club, string itemAttrCodes)
    {
        var (record, level) = Find(club, itemAttrCodes);
        var row = RowOf(club, record.type, level, "D");
        club.Charge(new Good(itemAttrCodes));
        bool success = club.Luck.Chance(row.prob);
        var below = RecordInfo.All(club).Where(r => r.type == record.type).ToList();
        return Answer(club, success, [.. Enumerable.Range(0, success ? row.success : row.failure).Select(_ => Records.ItemOf(club.Luck.Pick(below).traitCode, level - 1))]);
    }

    static object Answer(Club club, bool success, List<string> codes)
    {
        foreach (var code in codes) club.Pay(new Good(code));
        return new { result = new { success, resultItems = codes.Select(code => new { itemAttrCode = code, cnt = 1 }) }, traitItems = Records.Items(club) };
    }

    static Row RowOf(Club club, string type, int level, string way) =>
        Array.Find(club.Tables.Read<Row[]>("trait-exchange"), r => r.traitType == type && r.lv == level && r.exchangeType == way) ?? throw new Refusal("NOT_EXIST_TRAIT_EXCHANGE_PROB");

    static (RecordInfo Record, int Level) Find(Club club, string code)
    {
        foreach (var record in RecordInfo.All(club))
            for (int level = record.levels[0]; level <= record.levels[1]; level++)
                if (Records.ItemOf(record.traitCode, level) == code) return (record, level);
        throw new Refusal("INVALID_TRAIT_EXCHANGE");
    }
}
