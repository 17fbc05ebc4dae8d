namespace Server;

/// <summary>A card in a club's hands: what grew on top of the printed card. Lists of five follow the order of the printed ratings.</summary>
public sealed class OwnCard
{
    public int Id, Lv = 1, Exp, BonusMaxLv, UpgradeCnt;
    public int[] Training = new int[5], Instructed = new int[5];
    public int Tiredness, SpState, Injury, ExpBoost;
    /// <summary>It keeps its points of training and may train again.</summary>
    public bool TrainsOn;
    public string Feeling = "N";
    public bool Locked, Instructing;
    /// <summary>When the club got it; 0 for who was there from the start.</summary>
    public long Came;
    /// <summary>The codes of the active skills, then of the spare ones.</summary>
    public List<string?> Skills = [];
    public bool SkillSlot;
    /// <summary>Bat, bunt, run, pitch, ball and check, from 1 to 5.</summary>
    public int[] Strategy = [3, 3, 3, 3, 3, 3];
    public bool KeepCloser, QuickHook;
    /// <summary>One bit for each record that is switched on, and four for how far each is upgraded.</summary>
    public uint RecordsOn;
    public ulong RecordUpgrades;
    /// <summary>The award that counts; 0 for none.</summary>
    public int Award;
    /// <summary>What the records that are switched on add.</summary>
    public int[] Records = new int[5];
    public List<Potential> Potentials = [new() { No = 1, Active = true }];

    /// <summary>The card as it is now, for answers that show it before and after.</summary>
    public OwnCard Copy() => JsonSerializer.Deserialize<OwnCard>(JsonSerializer.SerializeToUtf8Bytes(this, Json.Kept), Json.Kept)!;
}
