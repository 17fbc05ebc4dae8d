namespace Server;

/// <summary>A card becomes the next greater one of the same season, or learns to reach a higher level.</summary>
static class PlayerAdvance
{
    static readonly string[] tokens = ["ADV_BALL_TOKEN", "ADV_BAT_TOKEN", "ADV_GLOVE_TOKEN", "ADV_TROPHY_TOKEN", "ADV_ULTIMATE_TOKEN"];
    /// <summary>What a monster's highest level must be before he goes on.</summary>
    public const int MonsterLevel = 25;

    [Get("/advance")]
    public static object Prices(Club club) => new { teamItems = Held(club), requireItems = RulesOf(club).RequireItems };

    [Get("/advance/{playerId}")]
    public static object Goal(Club club, int playerId) => club.View(Advanced(club, playerId));

    [Post("/advance/{playerId}")]
    public static object Advance(Club club, int playerId)
    {
        var old = club.Own(playerId);
        var own = Advanced(club, playerId);
        if (club.IsBusy(old)) throw new Refusal("PROTECTED_TEAM_PLAYER");
        var card = club.World.Find(playerId)!;
        club.Charge([.. RulesOf(club).RequireItems.First(r => r.srcPlayerType == $"{card.Letter}").items.Select(i => new Good(i.itemAttrCode, i.AmountFor(card)))]);
        club.Lineup.Cards[club.Lineup.Cards.IndexOf(old)] = own;
        club.Become(old, own.Id);
        club.Collect(own.Id);
        club.DidGet(club.World.Find(own.Id)!);
        club.Did("ADVANCE");
        return new { type = "ADVANCE", player = club.View(own), oldPlayer = club.View(old), newPlayer = club.View(own) };
    }

    /// <summary>The card as it will be: half its level stays, and its training points are free again.</summary>
    static OwnCard Advanced(Club club, int playerId)
    {
        var own = club.Own(playerId).Copy();
        var card = club.World.Find(playerId)!;
        if (Next(card) is not { } kind || card.Kind == CardKind.Monster && card.MaxLv + own.BonusMaxLv < MonsterLevel) throw new Refusal("NOT_AVAILABLE_PLAYERADVANCE_PLAYER");
        var goal = club.World.Find(Card.IdOf(card.Season, kind))!;
        if (club.Lineup.Find(goal.Id) is not null) throw new Refusal("CANNOT_PLAYERADVANCE");
        own.Id = goal.Id;
        own.Lv = Math.Max(1, own.Lv * RulesOf(club).Keeps.LevelPercent / 100);
        (own.Exp, own.Training, own.Came) = (0, new int[5], club.Now);
        if (own.Skills.Count == 0) own.Skills = [null, null, null];
        return own;
    }

    /// <summary>The greater kind of which the same season has a card.</summary>
    public static CardKind? Next(Card card)
    {
        CardKind? next = card.Kind switch
        {
            CardKind.Normal => CardKind.Special, CardKind.Special => CardKind.Monster, CardKind.Monster => CardKind.Ultimate, CardKind.Fa => CardKind.UltimateFa, _ => null,
        };
        return next is { } kind && card.Season.Has(kind) ? kind : null;
    }

    // ---- higher levels

    [Get("/advance/bonusLv")]
    public static object LevelPrices(Club club) => new
    {
        teamItems = Held(club), requireItems = RulesOf(club).BonusLv,
        teamPlayers = club.Lineup.Cards.Where(c => CanGoHigher(club, c)).Select(club.View),
    };

    [Post("/advance/bonusLv/{playerId}")]
    public static object RaiseLevel(Club club, int playerId)
    {
        var own = club.Own(playerId);
        if (!CanGoHigher(club, own)) throw new Refusal("NOT_AVAILABLE_PLAYERMAXLVUP_PLAYER");
        club.Charge([.. PriceOf(club, own)!.itemAttrCnts.Select(i => new Good(i.itemAttrCode, i.cnt))]);
        var old = own.Copy();
        own.BonusMaxLv++;
        return new { type = "MAX_LV_UP", player = club.View(own), oldPlayer = club.View(old), newPlayer = club.View(own) };
    }

    // First come the upgrades that can be bought.
    static bool CanGoHigher(Club club, OwnCard own) => own.BonusMaxLv < Growth.MaxBonusLv
        && own.UpgradeCnt >= club.Constants.GetProperty("maxPayUpgradeCnt").GetInt32() && PriceOf(club, own) is not null;

    static AdvanceRules.Level? PriceOf(Club club, OwnCard own)
    {
        var card = club.World.Find(own.Id)!;
        return RulesOf(club).BonusLv.FirstOrDefault(r => r.playerType == $"{card.Letter}" && r.cost == card.Cost);
    }

    static AdvanceRules RulesOf(Club club) => club.Tables.Read<AdvanceRules>("advance");
    static IEnumerable<object> Held(Club club) => tokens.Select(code => new { itemAttrCode = code, amount = club.Count(code), imgPath = club.PictureOf(code) });
}
