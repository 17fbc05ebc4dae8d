namespace Server;

// Skills: each adds to its rating whenever its moment has come.
public sealed partial class BallGame
{
    int strikes;
    bool isFastball;

    // Anew for every moment of a plate appearance that a skill may wait for.
    void UseSkills()
    {
        UseSkills(batting);
        UseSkills(fielding);
        if (fielding.Pitcher is { Skills.Length: > 0 } pitcher) pitcher.Use(pitcher.Skills.Where(s => Fits(s.When, pitcher, fielding)));
    }

    void UseSkills(GameSide side)
    {
        for (int i = 0; i < side.Batters.Count; i++)
            if (side.Batters[i].Skills.Length > 0) Use(side, i);
    }

    void Use(GameSide side, int batter)
    {
        var player = side.Batters[batter];
        player.Use(player.Skills.Where(s => IsAt(s, side, batter) && Fits(s.When, player, side)));
    }

    // What helps in the field works at the places it is made for.
    bool IsAt(SkillInfo skill, GameSide side, int batter) => !skill.IsForDefence || side == fielding && GameSide.PlaceOf(side.Places[batter]) is { } place && SkillRules.Fits(skill.Position, place);

    bool Fits(string when, GamePlayer player, GameSide side) => when switch
    {
        "" => true,
        "EMPTY" => (bases[1] ?? bases[2] ?? bases[3]) is null,
        "RUNNERS" => (bases[1] ?? bases[2] ?? bases[3]) is not null,
        "FIRST" => bases[1] is not null,
        "ON_BASE" => bases.Any(b => b?.Player == player),
        "TWO_STRIKES" => strikes == 2,
        "FASTBALL" => isFastball,
        "TWO_OUTS" => outs == 2,
        "CLEANUP" => batting.Batters.IndexOf(player) is >= 2 and <= 4,
        "LATE" => Inning is 7 or 8,
        "LAST" => Inning >= Regular,
        "STRONGER" => side.Overall < (side == Home ? Away : Home).Overall,
        "DEFEAT" => side.HasLost,
        _ => throw new InvalidDataException($"no game knows the moment {when}"),
    };

    // Now and then the broadcast tells of a skill that works, else of the key player's task.
    string Told(GameSide side, GamePlayer player) =>
        player.Working.Count > 0 && dice.Chance(.25) ? player.Working[dice.Next(player.Working.Count)].Code
        : side.Key is { } key && key.Player == player.Id ? KeyPlayers.CodeOf(key.Task) : "";
}
