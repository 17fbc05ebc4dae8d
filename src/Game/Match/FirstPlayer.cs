namespace Game;

/// <summary>A player in the line-up of a coming game.</summary>
public sealed class FirstPlayer
{
    public readonly int year;
    public readonly string name, pos, seasonCode;
    public readonly PlayerType playerType;

    public FirstPlayer(JsonNode? data)
    {
        (year, name, pos) = (JsonUtils.GetInt(data, "year"), JsonUtils.GetString(data, "name"), JsonUtils.GetText(data, "pos"));
        (playerType, seasonCode) = (KivUtils.GetPlayerType(JsonUtils.GetString(data, "playerType")), JsonUtils.GetText(data, "seasonCode"));
    }

    public FirstPlayer(Player player, string pos) => (year, name, this.pos, playerType, seasonCode) = (player.year, player.name, pos, player.playerType, player.seasonCode);

    /// <summary>The line-up of a roster: who is in the field, then the starting pitcher.</summary>
    public static IEnumerable<FirstPlayer> Of(TeamRoster roster)
    {
        foreach (var place in roster.startings) if (roster.GetPlayer(place.playerId) is { } fielder) yield return new(fielder, place.posStr);
        if (roster.GetStartingPitcher() is { } pitcher) yield return new(pitcher, PosPlayerId.STRING_POSITION_P);
    }
}
