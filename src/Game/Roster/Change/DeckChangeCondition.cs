namespace Game;

/// <summary>A rule of the line-up: how many of the cards that it counts may or must be among the first players.</summary>
public class DeckChangeCondition : ChangeCondition
{
    public const int MAX_PLAYER_NUM = 19, MAX_FIELDER_NUM = 9, MAX_PITCHER_NUM = 10;
    public const string GREATOR = "GE", LESS = "LE", EQUAL = "EQ";
    const PlayerCategory All = PlayerCategory.PLAYER_CATEGORY_ALL, Fielders = PlayerCategory.PLAYER_CATEGORY_FIELDER, Pitchers = PlayerCategory.PLAYER_CATEGORY_PITCHER;

    protected int _cnt;
    protected string _compOperator = "";
    /// <summary>Fielders and pitchers are counted together.</summary>
    protected bool _checkBoth;
    protected Colour _topColor = new(1, 1, 1), _bottomColor = new(94 / 255f, 94 / 255f, 94 / 255f);

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(JsonUtils.GetNode(data, "playerCondition"));
        _cnt = JsonUtils.GetInt(data, "cnt");
        _compOperator = JsonUtils.GetString(data, "compOperator") is var text && PrimitiveUtils.IsNullOrEmpty(text) ? "" : text;
        _checkBoth = JsonUtils.GetNode(data, "checkBoth") is null || JsonUtils.GetBool(data, "checkBoth");
        CalcConditionString();
    }

    public override void CalcConditionString()
    {
        _strCondition = "";
        base.CalcConditionString();
        var gap = LanguageManager.Instance.Gap;
        var words = _cnt > 0 ? $"{Label("ArenaDeckCondition_014")}{gap}{_cnt}{Texts.Of("ArenaDeckCondition_015", _cnt)}" : "";
        var limit = _compOperator switch { LESS => Label("ArenaDeckCondition_016"), GREATOR => Label("ArenaDeckCondition_017"), _ => "" };
        _strCondition += words != "" && limit != "" ? words + gap + limit : words + limit;
    }

    public virtual string GetChangeWarningMessage() => Texts.Of(LOCALIZINGID.ArenaCantChangePopup_001);

    public int GetCount() => _cnt;
    public bool IsLess() => _compOperator == LESS;
    public Colour GetTopColor() => _topColor;
    public Colour GetBottomColor() => _bottomColor;

    public int CalcCountConditionFirstPlayers(List<int> ids, TeamRoster roster, PlayerCategory category) =>
        ids.Count(id => roster.GetPlayer(id) is { } player && (category == All || player.playerCategory == category) && CheckCondition(player));

    public string ParseCountString(List<int> ids, TeamRoster roster, PlayerCategory category) => $"{CalcCountConditionFirstPlayers(ids, roster, _checkBoth ? All : category)} / {_cnt}";

    public bool CheckConditionFirstPlayers(List<int> ids, TeamRoster roster) => Fits(CalcCountConditionFirstPlayers(ids, roster, All), _compOperator);

    /// <summary>Whether a player may join a line-up that is being put together; minimums may still be reached later.</summary>
    public bool CheckAddPlayer(int playerId, List<int> ids, TeamRoster roster)
    {
        if (ids.Contains(playerId)) return false;
        List<int> joined = [.. ids, playerId];
        int fielders = joined.Count(id => roster.GetPlayer(id)?.playerCategory == Fielders);
        if (_checkBoth ? joined.Count > MAX_PLAYER_NUM : fielders > MAX_FIELDER_NUM || joined.Count - fielders > MAX_PITCHER_NUM) return false;
        if (CheckAddCount(joined, roster)) return true;
        if (_compOperator == LESS || _compOperator != GREATOR && CalcCountConditionFirstPlayers(joined, roster, All) > _cnt) return false;
        return roster.GetPlayer(playerId) is { } player && CheckCondition(player);
    }

    public bool CheckAddCount(List<int> ids, TeamRoster roster) => Counts(ids, roster).All(c => Fits(c, _compOperator is LESS or EQUAL ? _compOperator : GREATOR));

    /// <summary>Whether two players may change places.</summary>
    public bool CheckChangePlayer(int srcPlayerId, int dstPlayerId, List<int> ids, TeamRoster roster)
    {
        int src = ids.IndexOf(srcPlayerId), dst = ids.IndexOf(dstPlayerId);
        if (src >= 0 == dst >= 0) return src >= 0;
        List<int> changed = [.. ids];
        changed[Math.Max(src, dst)] = src >= 0 ? dstPlayerId : srcPlayerId;
        return CheckCount(changed, roster);
    }

    /// <summary>A line-up that exceeds a limit may always come closer to it.</summary>
    public bool CheckCount(List<int> ids, TeamRoster roster)
    {
        var after = Counts(ids, roster);
        return after.All(c => Fits(c, _compOperator)) || _compOperator == LESS && Counts(roster.GetFirstPlayerIds(), roster).Zip(after).Any(c => c.First > _cnt && c.Second < c.First);
    }

    int[] Counts(List<int> ids, TeamRoster roster) =>
        _checkBoth ? [CalcCountConditionFirstPlayers(ids, roster, All)] : [CalcCountConditionFirstPlayers(ids, roster, Fielders), CalcCountConditionFirstPlayers(ids, roster, Pitchers)];

    bool Fits(int count, string compOperator) => compOperator switch { LESS => count <= _cnt, GREATOR => count >= _cnt, EQUAL => count == _cnt, _ => false };
}
