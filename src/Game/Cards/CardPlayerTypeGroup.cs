namespace Game;

/// <summary>The elements that the cards of one kind have in one size.</summary>
public sealed class CardPlayerTypeGroup
{
    public const string PLAYER_TYPE_DEFAULT = "DEFAULT";
    const string BeforeMeans = "With";

    public string playerType = "";
    public List<string> listComponent = [];
    public Node? addComponent;

    /// <summary>The kind's own elements take the place of the common ones with the same text before "With"; the others follow.</summary>
    public void RemakeComponentByCommonComponents(List<string> commonComponents)
    {
        List<string> own = [.. listComponent], all = [.. commonComponents];
        for (int i = 0; i < all.Count; i++)
        {
            if (Element(all[i]) is not { } element) continue;
            int at = own.FindIndex(o => Element(o) == element);
            if (at < 0) continue;
            all[i] = own[at];
            own.RemoveAt(at);
        }
        listComponent = [.. all, .. own];
    }

    public override string ToString() => string.Concat(listComponent.Select(c => c + "\n"));

    static string? Element(string component) => component.Split(BeforeMeans, StringSplitOptions.RemoveEmptyEntries).FirstOrDefault();
}
