namespace Game;

/// <summary>Stands in for the screens before, in previews: brings the game, its board and the scripts that tell it.</summary>
static class SampleGame
{
    /// <summary>Does so if the data names a game of the samples.</summary>
    public static bool Take(JsonNode? data)
    {
        if (JsonUtils.GetString(data, "game") is not { } name || Stage.Current.Content.Common.Read($"samples/{name}.json") is not { } text) return false;
        var game = new GameResultHeader(JsonNode.Parse(text)) { playCnt = JsonUtils.GetInt(data, "playCnt") };
        GameData.Instance.SetGameResultHeader(game);
        GameData.Instance.SetScoreBoard(Board(game, JsonUtils.GetArray(data, "away"), JsonUtils.GetArray(data, "home")));
        AppContext.Instance.setAniSpeed(1);
        GameContent.LoadScripts();
        return true;
    }

    static ScoreBoard Board(GameResultHeader game, JsonArray? away, JsonArray? home)
    {
        var board = new ScoreBoard(game);
        Fill(away, board.upInnings, board.upRecords);
        Fill(home, board.downInnings, board.downRecords);
        return board;

        // The innings, then hits, errors and walks.
        static void Fill(JsonArray? values, int[] innings, int[] records)
        {
            for (int i = 0; i < values?.Count; i++)
            {
                if (i < 9) innings[i] = (int)values[i]!; else records[i - 8] = (int)values[i]!;
            }
            records[0] = innings.Sum(runs => Math.Max(runs, 0));
        }
    }
}
