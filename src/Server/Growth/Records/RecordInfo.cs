namespace Server;

/// <summary>What the table says about one record.</summary>
sealed class RecordInfo
{
    public string traitCode = "", playerCat = "";
    /// <summary>TH for titles, AS for all-stars, AD for awards.</summary>
    public string type = "";
    public int flagIdx, upgrades;
    public int[] levels = [];
    /// <summary>What each level adds.</summary>
    public Dictionary<string, int> stat = [];

    public static RecordInfo[] All(Club club) => club.Tables.Read<RecordInfo[]>("traits");

    public bool IsFor(Card card) => playerCat == "A" || playerCat == "P" == card.IsPitcher;
}
