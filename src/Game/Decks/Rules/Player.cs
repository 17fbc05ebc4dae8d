using Game;

namespace Script;

/// <summary>A card as the deck rules see it.</summary>
public sealed class Player(int playerId, string teamCode, int year, PlayerType playerType, int traitFlag1, int traitFlag2)
{
    const long allStar = 0xFL << 36;

    public readonly int playerId = playerId;
    public readonly string teamCode = teamCode;
    public readonly int year = year;
    public readonly PlayerType playerType = playerType;
    public readonly long traitFlag = (long)(uint)traitFlag1 << 32 | (uint)traitFlag2;

    public bool IsAllStar => (traitFlag & allStar) != 0;

    /// <summary>The league of its club; empty for an unknown one.</summary>
    public string GetDivision() => DeckSvc.FindTeam(teamCode)?.division.GetLeaugeCode() ?? "";

    public override string ToString() => $"Player [{playerId}]/ year : {year}/ teamcode : {teamCode}/ playerType : {playerType}/ traitFlag : {traitFlag}/ division : {GetDivision()}";
}
