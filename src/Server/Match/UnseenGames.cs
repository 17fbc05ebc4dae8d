namespace Server;

/// <summary>
/// Results that a club hasn't watched yet, one for each mode. Until then each question gets the same game, also after a restart.
/// </summary>
public sealed class UnseenGames
{
    public Dictionary<string, JsonElement> Results = [];

    /// <summary>The answer member "gameResult" of a mode, or none.</summary>
    public object? Find(string mode) => Results.TryGetValue(mode, out var result) ? result : null;
    public void Keep(string mode, GameResult result) => Results[mode] = JsonSerializer.SerializeToElement(result, Json.Answers);
    public void Watched(string mode) => Results.Remove(mode);

    /// <summary>Whether the game of a mode was won.</summary>
    public bool IsWon(string mode) => Results.TryGetValue(mode, out var result) && $"{result.GetProperty("winStatus")}" == "WIN";

    /// <summary>The mode whose result is that of the game with this seed, or none.</summary>
    public string? ModeOf(string seed) => Results.FirstOrDefault(r => $"{r.Value.GetProperty("seed")}" == seed).Key;
}
