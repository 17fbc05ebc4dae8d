namespace Server;

/// <summary>What lies in a club's post box.</summary>
public sealed class Post
{
    public List<Gift> Gifts = [];
    public List<Mail> Mails = [];
    public int LastId;
}
