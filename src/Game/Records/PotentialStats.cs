namespace Game;

/// <summary>One of a card's potential slots.</summary>
public sealed class PotentialStats
{
    public const string POTENTIAL_ACTIVE = "ACTIVE", POTENTIAL_OPEN = "OPEN", POTENTIAL_NOT_OPEN = "NOT_OPEN";

    public PotentialStat power, contact, speed, battingEye, df, stamina, movement, control, oslg, mt;
    public bool isLock;
    public int no;
    public string status;

    /// <summary>An empty slot; the first one is in use.</summary>
    public PotentialStats(int no) : this(null) => (this.no, status) = (no, no == 1 ? POTENTIAL_ACTIVE : POTENTIAL_NOT_OPEN);

    public PotentialStats(JsonNode? data)
    {
        PotentialStat GeneratePotentialStat(string key) => new(JsonUtils.GetNode(data, key));
        (power, contact, speed, battingEye, df) = (GeneratePotentialStat("po"), GeneratePotentialStat("ct"), GeneratePotentialStat("sp"), GeneratePotentialStat("be"), GeneratePotentialStat("df"));
        (stamina, movement, control, oslg, mt) = (GeneratePotentialStat("st"), GeneratePotentialStat("mv"), GeneratePotentialStat("co"), GeneratePotentialStat("os"), GeneratePotentialStat("mt"));
        (isLock, no, status) = (JsonUtils.GetBool(data, "lock"), JsonUtils.GetInt(data, "no"), JsonUtils.GetString(data, "status"));
        if (status == "null") status = POTENTIAL_NOT_OPEN;
    }

    public override string ToString() => $"[PotentialStats] :  / isLock : [{isLock}] / no : [{no}] / status : [{status}]"
        + $" / power : {power} / contact : {contact} / speed : {speed} / battingEye : {battingEye} / df : {df}"
        + $" / stamina : {stamina} / movement : {movement} / control : {control} / oslg : {oslg} / mt : {mt}";
}
