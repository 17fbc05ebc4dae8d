namespace Server;

/// <summary>The answer member "gameResult": all that the client shows of a game.</summary>
public sealed class GameResult(BallGame game, Club viewer, string gameType) : IWritten
{
    /// <summary>What a club's player had done in the season before this game, where that isn't his league's.</summary>
    public Func<Club, int, GameLine?>? Season { get; init; }
    public bool ShowSeason { get; init; }
    /// <summary>Whose game it is, when it isn't the viewer's own.</summary>
    public Club? Owner { get; init; }
    /// <summary>What the viewer gets for it.</summary>
    public Reward? Reward { get; init; }
    public IEnumerable<object> Exps { get; init; } = [];
    public IEnumerable<object> Others { get; init; } = [];
    public object? CompleteAchvs { get; init; }
    /// <summary>A club's tier, in modes that have them.</summary>
    public Func<Club, int> Tier { get; init; } = _ => 0;
    /// <summary>Further members, for modes that need some.</summary>
    public IReadOnlyDictionary<string, object?> More { get; init; } = new Dictionary<string, object?>();

    void IWritten.Write(Utf8JsonWriter json)
    {
        var (home, away) = (game.Home, game.Away);
        json.WriteStartObject();
        json.WriteString("gameType", gameType);
        json.WriteString("replayData", game.ReplayData);
        json.WriteString("winStatus", game.ResultOf(Owner ?? viewer) switch { > 0 => "WIN", 0 => "DRAW", _ => "LOSE" });
        json.WriteNumber("homeScore", home.Runs);
        json.WriteNumber("awayScore", away.Runs);
        json.WriteNumber("momPlayerId", game.BestPlayer?.Id ?? 0);
        json.WriteNumber("winningHitterId", game.WinningHitter?.Id ?? 0);
        json.WriteNumber("viewTeamId", (Owner ?? viewer).Id);
        json.WriteNumber("seed", game.Seed);
        json.WriteNumber("playCnt", 0);
        json.WriteBoolean("showSeasonRecord", ShowSeason);
        Value(json, "homeTeam", home.Club.Simple(Tier(home.Club)));
        Value(json, "awayTeam", away.Club.Simple(Tier(away.Club)));
        Side(json, "home", home);
        Side(json, "away", away);
        Value(json, "homeruns", Numbered(game.Homeruns.Select(h => (h.Player, h.Inning, h.Top, (int?)h.Runs)), l => l.batHr));
        Value(json, "stealBases", Numbered(game.Steals.Select(s => (s.Player, s.Inning, s.Top, (int?)null)), l => l.batSb));
        Value(json, "otherGameResults", Others);
        Value(json, "playerExps", Exps);
        if (CompleteAchvs is not null) Value(json, "completeAchvs", CompleteAchvs);
        if (Reward is not null) Value(json, home.Club == viewer ? "rewardForHome" : "rewardForAway", Reward);
        if (home.Key is { } homeKey) Value(json, "homeTactic", KeyPlayers.View(home.Club, homeKey, viewer.Profile.Language));
        if (away.Key is { } awayKey) Value(json, "awayTactic", KeyPlayers.View(away.Club, awayKey, viewer.Profile.Language));
        foreach (var (name, value) in More) if (value is not null) Value(json, name, value);
        json.WriteEndObject();
    }

    GameLine? SeasonOf(Club club, int player) => Season is null ? LeagueLines.SoFar(viewer, club, player) : Season(club, player);

    static void Value(Utf8JsonWriter json, string name, object value)
    {
        json.WritePropertyName(name);
        JsonSerializer.Serialize(json, value, value.GetType(), Json.Answers);
    }

    // Each with its number: the season's when it is shown, else the game's.
    IEnumerable<object> Numbered(IEnumerable<(GamePlayer Player, int Inning, bool Top, int? Runs)> deeds, Func<GameLine, int> count)
    {
        var counts = new Dictionary<(bool, int), int>();
        foreach (var (player, inning, top, runs) in deeds)
        {
            int no = counts[(top, player.Id)] = counts.GetValueOrDefault((top, player.Id), ShowSeason && SeasonOf((top ? game.Away : game.Home).Club, player.Id) is { } line ? count(line) : 0) + 1;
            yield return new { playerId = player.Id, inning, dir = top ? "U" : "D", no, run = runs };
        }
    }

    void Side(Utf8JsonWriter json, string prefix, GameSide side)
    {
        var cards = new CardWriter(json, viewer.Server, viewer.Profile.Language) { PlaysFor = side.Club };
        var players = side.Players.Concat(side.Closer is { } closer && !side.Pitchers.Contains(closer) ? [closer] : []).ToList();
        void All(string name, Action<GamePlayer> write, IEnumerable<GamePlayer> of)
        {
            json.WriteStartArray(prefix + name);
            foreach (var player in of) write(player);
            json.WriteEndArray();
        }
        All("Players", p => cards.WriteShort(p.Card, p.Own, p.TeamAdds, p.Condition), players);
        All("SeasonRecords", p => (SeasonOf(side.Club, p.Id) ?? new()).WriteSeason(json, p.Id), players);
        All("GameRecords", p => p.Line.WriteGame(json, p.Id), players);
        All("FielderIds", p => json.WriteNumberValue(p.Id), side.Fielders);
        All("PitcherIds", p => json.WriteNumberValue(p.Id), side.Pitchers);
        Value(json, prefix + "Startings", side.Startings.Select(s => new { pos = s.Pos, playerId = s.Id }));
        json.WriteNumber(prefix + "CpId", side.Closer?.Id ?? 0);
        json.WriteString(prefix + "FgColor", "(255,255,255)");
        json.WriteString(prefix + "BgColor", viewer.World.Clubs.TryGetValue(side.Club.Profile.Badge, out var club) || viewer.World.Clubs.TryGetValue(side.Club.Profile.Team, out club) ? club.Colour : "(41,41,41)");
    }
}
