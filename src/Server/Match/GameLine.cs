using System.Text.Json.Serialization;

namespace Server;

/// <summary>What a player has done, in one game or in a season of them; the names are those of the answers.</summary>
public sealed class GameLine
{
    public int batG, batAb, batR, batHit, bat2b, bat3b, batHr, batRbi, batBb, batHbp, batSo, batSb, batCs, batSh, batSf, batGdp, batE, batRisp, batRispAb;
    /// <summary>pitIp counts outs; pitBases and pitRisp are what hitters got off him.</summary>
    public int pitG, pitGs, pitQs, pitIp, pitW, pitL, pitH, pitS, pitBs, pitAb, pitHit, pitBases, pitHr, pitR, pitEr, pitBb, pitK, pitRisp, pitRispAb, pitches;

    [JsonIgnore] public int Bases => batHit + bat2b + 2 * bat3b + 3 * batHr;
    [JsonIgnore] public int Trips => batAb + batBb + batHbp + batSh + batSf;
    [JsonIgnore] public double Average => Part(batHit, batAb);
    [JsonIgnore] public double OnBase => Part(batHit + batBb + batHbp, batAb + batBb + batHbp + batSf);
    [JsonIgnore] public double Slugging => Part(Bases, batAb);
    [JsonIgnore] public double EarnedRuns => pitIp == 0 ? pitEr > 0 ? 99.99 : 0 : 27.0 * pitEr / pitIp;
    [JsonIgnore] public double Whip => pitIp == 0 ? 0 : 3.0 * (pitHit + pitBb) / pitIp;

    public void Add(GameLine more)
    {
        batG += more.batG; batAb += more.batAb; batR += more.batR; batHit += more.batHit; bat2b += more.bat2b; bat3b += more.bat3b; batHr += more.batHr;
        batRbi += more.batRbi; batBb += more.batBb; batHbp += more.batHbp; batSo += more.batSo; batSb += more.batSb; batCs += more.batCs; batSh += more.batSh;
        batSf += more.batSf; batGdp += more.batGdp; batE += more.batE; batRisp += more.batRisp; batRispAb += more.batRispAb;
        pitG += more.pitG; pitGs += more.pitGs; pitQs += more.pitQs; pitIp += more.pitIp; pitW += more.pitW; pitL += more.pitL; pitH += more.pitH; pitS += more.pitS;
        pitBs += more.pitBs; pitAb += more.pitAb; pitHit += more.pitHit; pitBases += more.pitBases; pitHr += more.pitHr; pitR += more.pitR; pitEr += more.pitEr;
        pitBb += more.pitBb; pitK += more.pitK; pitRisp += more.pitRisp; pitRispAb += more.pitRispAb; pitches += more.pitches;
    }

    /// <summary>Counts a game for all who played in it.</summary>
    public static void Add(Dictionary<int, GameLine> lines, GameSide side)
    {
        foreach (var player in side.Players)
        {
            if (!lines.TryGetValue(player.Id, out var line)) lines[player.Id] = line = new();
            line.Add(player.Line);
        }
    }

    public static Dictionary<int, GameLine> Copy(Dictionary<int, GameLine> lines) => lines.ToDictionary(l => l.Key, l =>
    {
        var copy = new GameLine();
        copy.Add(l.Value);
        return copy;
    });

    /// <summary>A real season as a line.</summary>
    public static GameLine Of(RealRecord real) => new()
    {
        batG = real.batG, batAb = real.batAb, batHit = real.batHit, batHr = real.batHr, batRbi = real.batRbi, batSb = real.batSb, batBb = real.batBb, batSo = real.batSo,
        pitG = real.pitG, pitIp = 3 * real.pitIp, pitW = real.pitW, pitL = real.pitL, pitH = real.pitH, pitS = real.pitS, pitK = real.pitK, pitBb = real.pitBb, pitHit = real.pitHit, pitEr = real.pitEr,
    };

    /// <summary>The line of one game.</summary>
    public void WriteGame(Utf8JsonWriter json, int player) => Write(json, player,
        [("batAb", batAb), ("batR", batR), ("batHit", batHit), ("batRbi", batRbi), ("batBb", batBb), ("batSo", batSo), ("batHr", batHr), ("batE", batE), ("pitIp", pitIp), ("pitHit", pitHit),
         ("pitR", pitR), ("pitBb", pitBb), ("pitK", pitK), ("pitHr", pitHr), ("pitW", pitW), ("pitL", pitL), ("pitH", pitH), ("pitS", pitS), ("pitEr", pitEr)], []);

    /// <summary>Everything about a season; the client wants every member.</summary>
    public void WriteSeason(Utf8JsonWriter json, int player) => Write(json, player,
        [("batG", batG), ("batAb", batAb), ("batHit", batHit), ("bat2b", bat2b), ("bat3b", bat3b), ("batHr", batHr), ("batSh", batSh), ("batSf", batSf), ("batRbi", batRbi), ("batR", batR),
         ("batSo", batSo), ("batBb", batBb), ("batSb", batSb), ("batCs", batCs), ("batE", batE), ("batGdp", batGdp), ("pitG", pitG), ("pitIp", pitIp), ("pitW", pitW), ("pitL", pitL),
         ("pitH", pitH), ("pitS", pitS), ("pitR", pitR), ("pitEr", pitEr), ("pitK", pitK), ("pitBb", pitBb), ("pitHit", pitHit), ("pitHr", pitHr), ("pitQs", pitQs), ("pitBs", pitBs)],
        [("batAvg", Average), ("batObp", OnBase), ("batSlg", Slugging), ("batOps", OnBase + Slugging), ("batRisp", Part(batRisp, batRispAb)), ("pitEra", EarnedRuns), ("pitWhip", Whip),
         ("pitOavg", Part(pitHit, pitAb)), ("pitOslg", Part(pitBases, pitAb)), ("pitOrisp", Part(pitRisp, pitRispAb)), ("pitKPerG", 27 * Part(pitK, pitIp)), ("pitBbPerG", 27 * Part(pitBb, pitIp))]);

    static double Part(int some, int all) => all == 0 ? 0 : (double)some / all;

    static void Write(Utf8JsonWriter json, int player, ReadOnlySpan<(string Name, int Value)> numbers, ReadOnlySpan<(string Name, double Value)> reals)
    {
        json.WriteStartObject();
        json.WriteNumber("playerId", player);
        foreach (var (name, value) in numbers) json.WriteNumber(name, value);
        foreach (var (name, value) in reals)
        {
            json.WritePropertyName(name);
            Json.WriteReal(json, value);
        }
        json.WriteEndObject();
    }
}
