namespace Server;

/// <summary>A notice, perhaps with a link or with points or cash.</summary>
public sealed class Mail
{
    public int Id;
    /// <summary>LARGE, MEDIUM or SMALL.</summary>
    public string Size = "LARGE";
    public LocalText Title, Text;
    /// <summary>Where its button leads: a key of the client's links.</summary>
    public string Link = "";
    public int Ap, Cash;
    public bool New = true;
}
