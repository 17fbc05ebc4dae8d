namespace Game;

/// <summary>A card of another club or of a game, rated by the server.</summary>
public sealed class SimplePlayer : Player
{
    public int nativeOverall, deckOverall, overall;
    public bool isDisordered;
    public int upgradeCnt, instructCnt, tiredness, state;
    public DefPos topDefPos;
    public bool bLvUp;
    public string? feeling;

    public SimplePlayer() { }

    public SimplePlayer(JsonNode? data, bool includeItemBufStats) => SetData(data, includeItemBufStats);

    public override void SetData(JsonNode? data, bool includeItemBufStats)
    {
        base.SetData(data, includeItemBufStats);
        tiredness = data.GetOrDefault("tiredness", 0);
        nativeOverall = data.GetOrDefault("nativeOverall", 0);
        deckOverall = data.GetOrDefault("deckOverall", 0);
        overall = data.GetOrDefault("overall", 0);
        isDisordered = data.GetOrDefault("disordered", false);
        upgradeCnt = data.GetOrDefault("upgradeCnt", 0);
        instructCnt = data.GetOrDefault("instructCnt", 0);
        state = data.GetOrDefault("state", "") switch { "INJURY" => PLAYER_STATE_INJURY, "SP" => PLAYER_STATE_SP, "TIRED" => PLAYER_STATE_TIRED, _ => PLAYER_STATE_NORMAL };
        bLvUp = data.GetOrDefault("lvUp", false);
        topDefPos = data.GetOrDefault("topDefPos", "") switch
        {
            "C" => DefPos.DEF_POS_C, "B1" => DefPos.DEF_POS_B1, "B2" => DefPos.DEF_POS_B2,
            "B3" => DefPos.DEF_POS_B3, "SS" => DefPos.DEF_POS_SS, _ => DefPos.DEF_POS_OF
        };
        dfC = dfB1 = dfB2 = dfB3 = dfSS = dfOF = 0;                     // the short card knows only the best place
        feeling = data.GetOrDefault("feeling", FEELING_N);
    }

    public override DefPos GetTopDefPos() => topDefPos;
    public override int GetOverall(StatType statType) => statType switch
    {
        StatType.STAT_TYPE_DECK => deckOverall, StatType.STAT_TYPE_NORMAL => overall, _ => nativeOverall
    };
    public override int GetTiredness() => tiredness;
    public override int GetState() => state;
    public override bool IsLvUp() => bLvUp;
    public override int GetUpgradeCnt() => upgradeCnt;
    public override int GetFeeling() => LevelOf(feeling ?? "");

    public override string ToString() =>
        $"[SimplePlayer] :  / nativeOverall : [{nativeOverall}] / deckOverall : [{deckOverall}] / overall : [{overall}] / isDisordered : [{isDisordered}]"
        + $" / upgradeCnt : [{upgradeCnt}] / instructCnt : [{instructCnt}] / tiredness : [{tiredness}] / state : [{state}] / topDefPos : [{topDefPos}]"
        + $" / bLvUp : [{bLvUp}] / feeling : [{feeling}]{base.ToString()}";
}
