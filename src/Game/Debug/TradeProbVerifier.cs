using System.Globalization;

namespace Game;

/// <summary>Writes down what the trade screen would promise for each case of a text file.</summary>
public sealed class TradeProbVerifier : Component
{
    /// <summary>Beside the folder of the game's files.</summary>
    const string READ_PATH = "iphonehd/trade_input.txt", WRITE_PATH_TRADE_PLAYER_TYPE = "iphonehd/trade_output_tradeplayertype.txt";
    static readonly (TradePlayerType Type, string Name)[] outcomes =
        [(TradePlayerType.NORMAL, "n"), (TradePlayerType.NORMAL_UP, "n-up"), (TradePlayerType.SPECIAL, "s"), (TradePlayerType.SPECIAL_UP, "s-up"), (TradePlayerType.MONSTER, "m")];

    [Node] Label _textMsg = null!;
    [Node] KivToggleButton _bEngineProb = null!;
    bool isRunning;

    protected override void OnCreate() => _textMsg.Text = GetPath(READ_PATH);

    protected override void OnUpdate()
    {
        if (Stage.Current.Keyboard.WentUp(Key.Space)) OnClickRun();
    }

    void OnClickClose() => Node.Destroy();

    void OnClickRun()
    {
        if (!isRunning) Run().Forget(this);
    }

    async Task Run()
    {
        (isRunning, _textMsg.Text) = (true, "");
        try
        {
            await Tell("The check of the trade odds begins: " + (_bEngineProb.IsSelected ? "exact" : "as the screen shows them"));
            await Tell("Reading " + GetPath(READ_PATH));
            var lines = File.ReadAllLines(GetPath(READ_PATH)).Select(l => GetOutputString(l, _bEngineProb.IsSelected)).ToList();
            await Tell("Writing " + GetPath(WRITE_PATH_TRADE_PLAYER_TYPE));
            File.WriteAllLines(GetPath(WRITE_PATH_TRADE_PLAYER_TYPE), lines);
            await Tell($"{lines.Count} cases are written.\n\n{string.Join('\n', lines.Take(12))}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            await Tell("error : " + e.Message);
        }
        finally
        {
            isRunning = false;
        }
    }

    // Slowly enough to be read.
    async Task Tell(string step)
    {
        _textMsg.Text += step + "\n";
        await Seconds(.5f);
    }

    static string GetPath(string path) => Path.GetFullPath(Path.Combine(Stage.Current.Device.DataFolder, "..", path));

    /// <summary>
    /// A case is its number, four cards such as "N3" or "-", and whether points and cash are added ("-" for not). Behind it come the
    /// chances of the outcomes, as fractions with four digits or as the screen shows them.
    /// </summary>
    public static string GetOutputString(string inputLine, bool isEngine)
    {
        var fields = inputLine.Split(' ');
        if (fields.Length < 7) throw new FormatException($"\"{inputLine}\" has fewer than seven fields");
        var rows = TradeScriptEngine.Instance.getProb([.. fields[1..5].Where(f => f != "-").Select(CreateTeamPlayer)], fields[5] != "-", fields[6] != "-", isEngine);
        return inputLine + string.Concat(outcomes.Select(o => $" {o.Name}:{(rows.Find(r => r.verifierTestTradePlayerType == o.Type) is { } row ? Chance(row.prob, isEngine) : "-")}"));
    }

    static string Chance(double prob, bool isEngine) =>
        isEngine ? Math.Round(Math.Min(1, prob), 4, MidpointRounding.AwayFromZero).ToString("F4", CultureInfo.InvariantCulture) : prob.ToString("G15", CultureInfo.InvariantCulture);

    static TeamPlayer CreateTeamPlayer(string card) => new()
    {
        playerType = card.FirstOrDefault() switch { 'S' => PlayerType.SPECIAL, 'M' => PlayerType.MONSTER, 'U' => PlayerType.ULTIMATE, _ => PlayerType.NORMAL },
        cost = card.Length > 1 && char.IsAsciiDigit(card[1]) ? card[1] - '0' : throw new FormatException($"\"{card}\" has no cost"),
    };
}
