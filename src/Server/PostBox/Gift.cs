namespace Server;

/// <summary>A gift that waits in the post box.</summary>
public sealed class Gift
{
    /// <summary>What is said to rewards that nobody has taken in time.</summary>
    public static LocalText LeftBehind => new("You had left these behind.", "받지 않은 보상입니다.", "受け取っていない報酬です。", "你尚未領取的獎勵。", "Habías dejado estos premios.");

    public int Id;
    /// <summary>BATCH, MAINTENANCE, QUILLON, INGAME or GMS: the icon.</summary>
    public string Category = "INGAME";
    public LocalText Title, Content;
    public List<Good> Goods = [];
    /// <summary>The feature that sent it, for the ledger.</summary>
    public string From = nameof(PostBox);
    /// <summary>How long it waits; 0 for ever.</summary>
    public int Days;
    public long Expires;
}
