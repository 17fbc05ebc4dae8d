namespace Server;

/// <summary>
/// Results that a club hasn't watched yet, one for each mode. Until then each question gets the same game, also after a restart.
/// </summary>
public sealed class UnseenGames
{
    public Dictionary<string, JsonElement> Results = [];
    /// <summary>The modes whose game was on when the program ended, until it is shown again.</summary>
    public HashSet<string> CutOff = [];

    /// <summary>The answer member "gameResult" of a mode, or none.</summary>
    public object? Find(string mode) => Results.TryGetValue(mode, out var result) ? result : null;
    public void Watched(string mode) => Results.Remove(mode);

    public void Keep(string mode, GameResult result)
    {
        Results[mode] = JsonSerializer.SerializeToElement(result, Json.Answers);
        CutOff.Remove(mode);
    }

    /// <summary>The program begins anew.</summary>
    public void Begin() => CutOff = [.. Results.Keys];

    /// <summary>
    /// Where the mode's games lead back to was asked for, and its last game told, which clients show unless they come from it. One that the
    /// program's end cut off stays until they do, as it may be left once more.
    /// </summary>
    public void Told(string mode, object? lastGame)
    {
        if (lastGame is null || !CutOff.Remove(mode)) Watched(mode);
    }

    /// <summary>After the player gave his club another name, or chose another language, where clubs that nobody runs are called differently.</summary>
    public void Rename(Club club)
    {
        var (clubs, language) = (club.Server.Clubs, club.Profile.Language);
        var league = club.Part<LeagueSeason>().Clubs.FindAll(c => ComputerClubs.Has(c.Id)).ConvertAll(c => clubs.NameOf(c.Id));
        Results = Results.ToDictionary(r => r.Key, r =>
        {
            var game = JsonObject.Create(r.Value)!;
            foreach (var team in new[] { game["homeTeam"]!, game["awayTeam"]! })
                if ((int)team["teamId"]! is var id && (id == club.Id || ComputerClubs.Has(id))) team["teamName"] = clubs.Get(id).Name.In(language);
            foreach (var other in game["otherGameResults"]!.AsArray())
                foreach (var side in new[] { "homeTeamName", "awayTeamName" })
                    other![side] = league.Where(name => name.Is((string)other[side]!)).Select(name => name.In(language)).FirstOrDefault((string)other[side]!);
            return JsonSerializer.SerializeToElement(game, Json.Answers);
        });
    }

    /// <summary>Whether the game of a mode was won.</summary>
    public bool IsWon(string mode) => Results.TryGetValue(mode, out var result) && $"{result.GetProperty("winStatus")}" == "WIN";

    /// <summary>The mode whose result is that of the game with this seed, or none.</summary>
    public string? ModeOf(string seed) => Results.FirstOrDefault(r => $"{r.Value.GetProperty("seed")}" == seed).Key;
}
