namespace Game;

/// <summary>A place in the line-up and the card in it; 0 for an empty one.</summary>
public sealed class PosPlayerId : IEquatable<PosPlayerId>
{
    public const string STRING_POSITION_C = "C", STRING_POSITION_B1 = "B1", STRING_POSITION_B2 = "B2", STRING_POSITION_B3 = "B3", STRING_POSITION_SS = "SS",
        STRING_POSITION_LF = "LF", STRING_POSITION_CF = "CF", STRING_POSITION_RF = "RF", STRING_POSITION_DH = "DH", STRING_POSITION_P = "P";

    // by the position's number
    static readonly string[] codes =
    [
        STRING_POSITION_C, STRING_POSITION_B1, STRING_POSITION_B2, STRING_POSITION_B3, STRING_POSITION_SS,
        STRING_POSITION_LF, STRING_POSITION_CF, STRING_POSITION_RF, STRING_POSITION_DH, STRING_POSITION_P
    ];

    public string posStr;
    public RosterPosition pos;
    public int playerId;

    public PosPlayerId(RosterPosition pos, int playerId) => (posStr, this.pos, this.playerId) = (ConvertStringPositionFromRosterPosition(pos), pos, playerId);

    public PosPlayerId(JsonNode? data)
    {
        posStr = data.GetOrDefault("pos", "");
        pos = ConvertRosterPositionFromStringPosition(posStr);
        playerId = data.GetOrDefault("playerId", 0);
    }

    /// <summary>The empty slot.</summary>
    public static PosPlayerId NONE => Stage.Current.One<Shared>().None;

    public static string ConvertStringPositionFromRosterPosition(RosterPosition rosterPosition) => codes.ElementAtOrDefault((int)rosterPosition) ?? "";
    public static RosterPosition ConvertRosterPositionFromStringPosition(string str) => (RosterPosition)Array.IndexOf(codes, str);

    public bool Equals(PosPlayerId? other) => other is not null && pos == other.pos && playerId == other.playerId;
    public override bool Equals(object? obj) => Equals(obj as PosPlayerId);
    public override int GetHashCode() => (int)pos ^ playerId;
    public static bool operator ==(PosPlayerId? a, PosPlayerId? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(PosPlayerId? a, PosPlayerId? b) => !(a == b);

    sealed class Shared
    {
        public readonly PosPlayerId None = new(RosterPosition.ROSTER_POS_NULL, -1);
    }
}
