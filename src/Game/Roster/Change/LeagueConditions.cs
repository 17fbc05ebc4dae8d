namespace Game;

/// <summary>A limit of the league for a kind of cards, for fielders and pitchers each.</summary>
public abstract class LeagueCondition : DeckChangeCondition
{
    readonly string number;

    protected LeagueCondition(string number, int limit, Colour top, Colour bottom) => (this.number, _cnt, _compOperator, _topColor, _bottomColor) = (number, limit, LESS, top, bottom);

    public override void SetInfo(JsonNode? data) => CalcConditionString();
    public override void CalcConditionString() => _strCondition = Label("PlayerChangeLayerDeckCondition_" + number);
    public override string GetChangeWarningMessage() => Label("PlayerChangeLayerDeckConditionWarning_" + number);

    protected static Colour Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}

/// <summary>Cards that count in every deck.</summary>
public sealed class DeckConditionJoker() : LeagueCondition("001", GameConstant.maxRosterJokerFielder, Rgb(141, 230, 80), Rgb(94, 210, 45))
{
    public override bool CheckCondition(TeamPlayer player) => player.IsJoker();
}

/// <summary>Free agents.</summary>
public sealed class DeckConditionFA() : LeagueCondition("003", GameConstant.maxRosterFaFielder, Rgb(253, 210, 92), Rgb(202, 150, 77))
{
    public override bool CheckCondition(TeamPlayer player) => player.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA;
}

/// <summary>Cards of players who have yet to show what they can.</summary>
public sealed class DeckConditionLive() : LeagueCondition("004", GameConstant.maxRosterPreviewPlayerP, Rgb(164, 201, 253), Rgb(91, 159, 255))
{
    public override bool CheckCondition(TeamPlayer player) => player.playerType == PlayerType.PREVIEW;
}
