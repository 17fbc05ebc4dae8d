namespace Game;

/// <summary>An arena as the club sees it.</summary>
public sealed class ArenaMainLayerData
{
    public readonly ArenaMatchData arenaMatchData;
    public readonly TeamNameCard? myTeamNameCard, otherTeamNameCard;
    public readonly List<RoundRewardInfo> listRoundRewards;
    public readonly List<DeckChangeCondition> deckChangeConditions;
    public readonly List<ArenaGame> listArenaGames;
    public readonly List<ArenaMatch> listArenaMatches;
    public readonly int currLifeCnt;
    public JsonNode? myTeamRosterData;
    public readonly List<TeamTacticCard> listTeamTacticCard;
    public readonly List<CompleteAchv> completeAchvs;

    public ArenaMainLayerData(JsonNode? data)
    {
        arenaMatchData = new(JsonUtils.GetNode(data, "arena"));
        myTeamNameCard = JsonUtils.GetObject(data, "myTeamNameCard", c => new TeamNameCard(c));
        otherTeamNameCard = JsonUtils.GetObject(data, "otherTeamNameCard", c => new TeamNameCard(c));
        listRoundRewards = JsonUtils.GetList(data, "roundReward", r => new RoundRewardInfo(r));
        deckChangeConditions = JsonUtils.GetList(data, "deckConditions", c =>
        {
            var rule = new DeckChangeCondition();
            rule.SetInfo(c);
            return rule;
        });
        listArenaGames = JsonUtils.GetList(data, "games", g => new ArenaGame(g));
        listArenaMatches = JsonUtils.GetList(data, "maches", m => new ArenaMatch(m));
        currLifeCnt = JsonUtils.GetInt(data, "currLifeCnt");
        myTeamRosterData = JsonUtils.GetNode(data, "myTeamRoster");
        var bonuses = JsonUtils.GetList(data, "cards", c => (Code: JsonUtils.GetString(c, "arenaCardCode"), Bonus: int.TryParse(JsonUtils.GetString(c, "cardBuf"), out int bonus) ? bonus : 0));
        listTeamTacticCard = JsonUtils.GetList(data, "teamCards", c => new TeamTacticCard(c, code => bonuses.Find(b => b.Code == code).Bonus));
        completeAchvs = CompleteAchv.Of(data);
    }

    public bool IsJoined() => myTeamNameCard is not null;
}

/// <summary>An arena's fixed data: its times and prices.</summary>
public sealed class ArenaMatchData(JsonNode? data)
{
    public readonly int arenaId = JsonUtils.GetInt(data, "arenaId");
    public readonly long startTime = (long)JsonUtils.GetULong(data, "startTime");
    public readonly string name = JsonUtils.GetString(Of(data, "arenaType"), "name"), imgPath = JsonUtils.GetString(Of(Of(data, "arenaType"), "logo"), "imgPath");
    // seconds
    public readonly long previewPeriod = Length(data, "previewPeriod"), readyPeriod = Length(data, "readyPeriod"), playPeriod = Length(data, "playPeriod"),
        finishPeriod = Length(data, "finishPeriod"), nextRoundPeriod = Length(data, "nextRoundPeriod");
    public readonly int energy = JsonUtils.GetInt(Of(data, "gameCond"), "energy"), ticket = JsonUtils.GetInt(Of(data, "gameCond"), "ticket"), maxLife = JsonUtils.GetInt(Of(data, "gameCond"), "maxLife");

    static JsonNode? Of(JsonNode? data, string member) => JsonUtils.GetNode(data, member);
    static long Length(JsonNode? data, string member) => (long)JsonUtils.GetULong(Of(data, "period"), member);
}

/// <summary>A club in the arena.</summary>
public sealed class TeamNameCard(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), overall = JsonUtils.GetInt(data, "overall");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode");
}

/// <summary>A game that was played in the arena.</summary>
public sealed class ArenaGame(JsonNode? data)
{
    public readonly bool win = JsonUtils.GetBool(data, "win");
}

/// <summary>A pairing, with the place in the rotation that pitches.</summary>
public sealed class ArenaMatch(JsonNode? data)
{
    public readonly int spNo = JsonUtils.GetInt(data, "spNo");
}

/// <summary>A tactic card that the club holds for the arena.</summary>
public sealed class TeamTacticCard(JsonNode? data, Func<string, int> bonusOf)
{
    public readonly string arenaCardCode = JsonUtils.GetString(data, "arenaCardCode");
    public readonly int cnt = JsonUtils.GetInt(data, "cnt");
    /// <summary>What it adds to each first player.</summary>
    public int GetCardBuf() => bonusOf(arenaCardCode);
    public string GetTitle() => Texts.Of("TacticCard_title_" + arenaCardCode);
    public string GetDescr(int playerCount) => Texts.Of("TacticCard_descr_" + arenaCardCode, playerCount * GetCardBuf());
}
