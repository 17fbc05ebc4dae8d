namespace Server;

/// <summary>What a game does to a club's players: experience, tired arms, moods and injuries.</summary>
static class AfterGame
{
    const int starterTires = 45, relieverTires = 3, rests = 12, most = 100, mostMoods = 20;
    const long goodRest = 20 * ServerClock.OneHour;

    /// <summary>Gives the experience and answers it as the client shows it: with the values before the game.</summary>
    public static List<object> Train(GameSide side, BallGame game)
    {
        var exps = new List<object>();
        var rule = side.Club.Tables.Read<CardRules>("cards").Experience;
        int boosted = side.Club.Tables.Read<CareRules>("cards").Booster.Ratio;
        int result = game.ResultOf(side.Club) switch { > 0 => rule.Win, 0 => rule.Draw, _ => rule.Loss };
        // Only winners have a player of the game.
        foreach (var player in side.Startings.Select(s => side.Fielders.Find(f => f.Id == s.Id)!).Concat(side.Pitchers))
        {
            var own = player.Own;
            int maxLv = player.Card.MaxLv + own.BonusMaxLv, next = Growth.NextExp(own.Lv), mom = game.Winner == side && game.BestPlayer == player ? rule.Best : 0;
            int gained = result * (!player.Card.IsPitcher ? 1 : player == side.Pitchers[0] ? rule.Starter : rule.Reliever);
            bool boost = own.ExpBoost > 0 && own.Lv < maxLv;             // it waits while there is nothing to learn
            if (boost) (gained, mom) = (gained * boosted / 100, mom * boosted / 100);
            exps.Add(new { playerId = player.Id, lv = own.Lv, maxLv = player.Card.MaxLv, lvUp = false, exp = own.Exp, nextExp = next, gameExp = gained, momExp = mom, useBooster = boost });
            if (boost) own.ExpBoost--;
            if (own.Lv >= maxLv) continue;
            own.Exp += gained + mom;
            if (own.Exp < next) continue;
            own.Exp -= next;                        // what is left may bring the next game's level
            own.Lv++;
        }
        return exps;
    }

    /// <summary>Who was away for most of a day comes back to a rested team. Who looks on sees nobody change.</summary>
    public static void Pass(Club club, long from, long until)
    {
        if (until - from >= goodRest) foreach (var own in club.Lineup.Cards) own.Tiredness = 0;
    }

    public static void Tire(GameSide side, ref Dice dice)
    {
        var lineup = side.Club.Lineup;
        foreach (var own in lineup.Cards)
        {
            var player = side.Players.FirstOrDefault(p => p.Own == own);
            bool pitched = player is not null && side.Pitchers.Contains(player);
            own.Tiredness = Math.Clamp(own.Tiredness + (!pitched ? -rests : player == side.Pitchers[0] ? starterTires : relieverTires), 0, most);
            if (own.Injury > 0) own.Injury--;
            else if (player is not null && dice.Chance(.0012)) own.Injury = 2 + dice.Next(4);
            if (dice.Next(100) < mostMoods) own.Feeling = dice.Next(20) switch { 0 => "G2", < 5 => "G1", < 15 => "N", < 19 => "B1", _ => "B2" };
        }
        if (lineup.Starters.Count > 0) lineup.NextStarter = (side.StarterNo + 1) % lineup.Starters.Count;
    }
}
