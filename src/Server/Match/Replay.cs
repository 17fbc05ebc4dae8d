using System.Text;

namespace Server;

/// <summary>
/// A game as the broadcast's scripts read it: half innings end with "/", events with ";", their fields are separated by ",".
/// A plate appearance is "B,batter,pitches,result,moves,batter's skills,pitcher's skills", after an error with the place of who made it. Its pitches are B ball, C called strike,
/// S swing and miss, F foul, H hits the batter, X in play. Its moves are "from to" without a space, the leading runner first:
/// 0 is the batter, 4 home and - out; a batter without a move is out too. Others are "S,runner,moves" for a steal,
/// "P,pitcher" and "H,new batter,old batter" for changes.
/// </summary>
sealed class Replay
{
    readonly StringBuilder text = new();

    public void Batter(GamePlayer batter, string pitches, string result, string moves, string batterSkills, string pitcherSkills, string? errorAt) =>
        text.Append("B,").Append(batter.Id).Append(',').Append(pitches).Append(',').Append(result).Append(',').Append(moves).Append(',').Append(batterSkills).Append(',').Append(pitcherSkills).Append(errorAt is null ? "" : "," + errorAt).Append(';');

    public void Steal(GamePlayer runner, string moves) => text.Append("S,").Append(runner.Id).Append(',').Append(moves).Append(';');
    public void NewPitcher(GamePlayer pitcher) => text.Append("P,").Append(pitcher.Id).Append(';');
    public void NewBatter(GamePlayer batter, GamePlayer instead) => text.Append("H,").Append(batter.Id).Append(',').Append(instead.Id).Append(';');
    public void EndOfHalf() => text.Append('/');
    public override string ToString() => text.ToString();
}
