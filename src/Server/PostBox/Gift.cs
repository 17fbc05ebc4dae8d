namespace Server;

/// <summary>A gift that waits in the post box.</summary>
public sealed class Gift
{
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
