namespace Server;

/// <summary>
/// A game of its own, outside the league and against any club. It costs no strength: nobody tires, learns or is hurt by it.
/// </summary>
static class SingleGame
{
    const int fielders = 9;

    /// <summary>Refuses a team that can't play, and one with injured players unless its club wants it so.</summary>
    public static void Check(Club club, bool playForce = true)
    {
        var lineup = club.Lineup;
        if (lineup.Startings.Count < fielders) throw new Refusal("INVALID_ROSTER");
        if (lineup.Starters.Count == 0) throw new Refusal("INVALID_STARTING_PITCHER");
        if (playForce) return;
        string[] names = [.. lineup.First.Where(id => lineup.Find(id)!.Injury > 0).Select(id => club.World.NameOf(club.World.Find(id)!.Season.Person, club.Profile.Language))];
        if (names.Length > 0) throw new Refusal("EXIST_INJURY_PLAYER", new { names });
    }

    /// <summary>Whether another club's team is complete.</summary>
    public static bool CanPlay(Club club) => club.Lineup is { Startings.Count: >= fielders, Starters.Count: > 0 };

    /// <summary>The team of today, with the starter whose turn it is outside the league.</summary>
    public static Lineup Team(Club club)
    {
        var team = club.Lineup.Standing();
        team.NextStarter = club.Lineup.NextSingle % team.Starters.Count;
        return team;
    }

    /// <summary>Nothing is kept of computer clubs, so their rotation goes with that of the club they meet. To be called before they are shown or play.</summary>
    public static void SetStarter(Club club, Club other)
    {
        if (other.IsComputer) other.Lineup.NextStarter = club.Lineup.NextSingle % other.Lineup.Starters.Count;
    }

    /// <summary>The club plays at home with its team of today, and the next starter is up after it.</summary>
    public static BallGame Play(Club club, Club other, KeyPlayer? key = null)
    {
        SetStarter(club, other);
        return Play(club, new GameSide(other), key);
    }

    /// <summary>The same against a certain team of the other club.</summary>
    public static BallGame Play(Club club, GameSide other, KeyPlayer? key = null, int form = 0)
    {
        var game = new BallGame(new GameSide(club, Team(club), key, form: form), other, club.Luck.Seed());
        club.Lineup.NextSingle = (game.Home.StarterNo + 1) % club.Lineup.Starters.Count;
        return game;
    }
}
