namespace Game;

/// <summary>Which cards a rule of the line-up counts; what isn't set doesn't matter.</summary>
public class ChangeCondition
{
    static readonly (string Code, PlayerType Type, string Label)[] kinds =
    [
        (Player.PLAYER_TYPE_STR_NORMAL, PlayerType.NORMAL, "ArenaDeckCondition_007"), (Player.PLAYER_TYPE_STR_SEASON, PlayerType.SEASON, "ArenaDeckCondition_008"),
        (Player.PLAYER_TYPE_STR_SPECIAL, PlayerType.SPECIAL, "ArenaDeckCondition_004"), (Player.PLAYER_TYPE_STR_MONSTER, PlayerType.MONSTER, "ArenaDeckCondition_005"),
        (Player.PLAYER_TYPE_STR_PREVIEW, PlayerType.PREVIEW, "ArenaDeckCondition_009"), (Player.PLAYER_TYPE_STR_FRANCHISE, PlayerType.FRANCHISE, "ArenaDeckCondition_010"),
        (Player.PLAYER_TYPE_STR_FA, PlayerType.FA, "ArenaDeckCondition_011"), (Player.PLAYER_TYPE_STR_CLASSIC, PlayerType.CLASSIC, "ArenaDeckCondition_006"),
        (Player.PLAYER_TYPE_STR_ULTIMATE, PlayerType.ULTIMATE, "ArenaDeckCondition_Ultimate"), (Player.PLAYER_TYPE_STR_ULTIMATE_FA, PlayerType.ULTIMATE_FA, "")
    ];

    public int _year, _personId;
    public string _teamCode = "", _division = "", _league = "", _pos = "", _playerType = "";
    public PlayerCategory _playerCategory = PlayerCategory.NONE;
    protected string _strCondition = "";

    public virtual void SetInfo(JsonNode? data)
    {
        string Text(string key) => JsonUtils.GetString(data, key) is var text && PrimitiveUtils.IsNullOrEmpty(text) ? "" : text;
        (_personId, _year) = (JsonUtils.GetInt(data, "personId"), JsonUtils.GetInt(data, "year"));
        (_teamCode, _division, _league, _pos, _playerType) = (Text("teamCode"), Text("division"), Text("league"), Text("pos"), Text("playerType"));
        _playerCategory = Text("playerCategory") switch { "FIELDER" => PlayerCategory.PLAYER_CATEGORY_FIELDER, "PITCHER" => PlayerCategory.PLAYER_CATEGORY_PITCHER, _ => PlayerCategory.NONE };
    }

    /// <summary>A franchise player belongs to every season of his club.</summary>
    public virtual bool CheckCondition(TeamPlayer player) =>
        (_year <= 0 || player.year == _year || player.playerType == PlayerType.FRANCHISE)
        && (_teamCode == "" || player.teamCode == _teamCode)
        && (_league == "" || TeamData.GetLeagueCodeByTeamCode(player.teamCode) == _league && (_division == "" || CheckDivision(_division, player.teamCode)))
        && (_pos == "" || CheckPosition(_pos, player))
        && (_playerType == "" || player.playerType == GetPlayerType())
        && (_playerCategory == PlayerCategory.NONE || player.playerCategory == _playerCategory)
        && (_personId <= 0 || player.personId == _personId);

    public bool CheckDivision(string division, string teamCode) => TeamData.GetDivisionName(teamCode) is { Length: > 2 } name && name[2..].Equals(division, StringComparison.OrdinalIgnoreCase);

    public bool CheckPosition(string pos, Player player) => player.pitPos switch
    {
        PitcherPosition.PITCHER_POS_SP => pos == "SP",
        PitcherPosition.PITCHER_POS_RP => pos == "RP",
        PitcherPosition.PITCHER_POS_CP => pos == "CP",
        _ => false
    };

    public PlayerType GetPlayerType() => ConvertPlayerTypeStringToType(_playerType);
    public PlayerType ConvertPlayerTypeStringToType(string code) => KindOf(code).Type;
    static (string Code, PlayerType Type, string Label) KindOf(string code) => Array.Find(kinds, k => k.Code == code) is { Code: not null } kind ? kind : ("", PlayerType.NONE, "");

    /// <summary>The rule in words.</summary>
    public virtual string GetConditionString() => _strCondition;

    public virtual void CalcConditionString() => _strCondition += string.Join(' ', Words().Where(w => w != ""));

    IEnumerable<string> Words()
    {
        if (_year > 0) yield return Texts.Of("CL_SeasonPlayerAlbum_searchPopup_001", _year);
        yield return _teamCode;
        yield return _league switch { "AL" => Label("Report_Aurora"), "NL" => Label("Report_Nocturne"), _ => _league };
        if (_league != "") yield return _division;
        yield return Label(_pos switch { "SP" => "ArenaDeckCondition_001", "RP" => "ArenaDeckCondition_002", "CP" => "ArenaDeckCondition_003", _ => "" });
        yield return Label(KindOf(_playerType).Label);
        yield return Label(_playerCategory switch { PlayerCategory.PLAYER_CATEGORY_FIELDER => "ArenaDeckCondition_012", PlayerCategory.PLAYER_CATEGORY_PITCHER => "ArenaDeckCondition_013", _ => "" });
        if (_personId > 0) yield return _personId.ToString();
    }

    protected static string Label(string id) => id == "" ? "" : Texts.Of(id);
}
