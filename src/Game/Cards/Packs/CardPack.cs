namespace Game;

/// <summary>The picture of a card pack: its template dresses itself for the pack's code.</summary>
public sealed class CardPack : Component
{
    public enum PackType { NONE, ALL, ALNL, TEAM, CLASSIC, LIVE, ALLSTAR, YEAR }

    const string AllStar = "PACK_AS_", Batter = "bh";

    public PackType packType;
    [Node(Optional = true)] List<Sprite> coloringSprites = [];
    [Node(Optional = true)] KivLogoChanger? logoChanger;
    [Node(Optional = true)] KivSpriteChanger? leagueType, leagueName, allstarSpriteBG, classicSpriteChanger;
    [Node(Optional = true)] List<KivSpriteChanger> liveSpriteChangers = [];
    public string cardPackCode = "all";

    public void SetInfo(string code) => cardPackCode = code;

    protected override void OnStart()
    {
        switch (packType)
        {
            case PackType.ALNL:
                Colour(0, 0, 1, 2);
                if (logoChanger != null) logoChanger.SetInfo(cardPackCode);
                Show(leagueType, cardPackCode.ToLowerInvariant());
                Show(leagueName, cardPackCode == "AL" ? "american" : "national");
                break;
            case PackType.TEAM:
                Colour(0, 0, 1);
                if (logoChanger != null) logoChanger.SetInfo(cardPackCode);
                Show(leagueName, cardPackCode);
                break;
            case PackType.CLASSIC: Show(classicSpriteChanger, cardPackCode.Contains(Batter, StringComparison.OrdinalIgnoreCase) ? "batter" : "pitcher"); break;
            case PackType.ALLSTAR: Show(allstarSpriteBG, cardPackCode.Replace(AllStar, "")); break;
            case PackType.LIVE when GroupOf(cardPackCode) is var (positions, group):
                foreach (var sprite in liveSpriteChangers) sprite.SetSprite(positions);
                Show(leagueType, group);
                break;
            case PackType.LIVE: if (leagueType != null) leagueType.SetSprite(null); break;          // of no group of positions: plain, as live scouting has it
        }
    }

    static (string positions, string group)? GroupOf(string code) => code switch
    {
        "P_ALL" => ("ALL", "ALL"),
        "P_IF" => ("F", "IF"),
        "P_OF" => ("F", "OF"),
        "P_SP" => ("P", "SP"),
        "P_RP" => ("P", "RP"),
        _ => null,
    };

    // The colour of the pack that each sprite takes, in order. A code without colours keeps those of the template.
    void Colour(params ReadOnlySpan<int> colours)
    {
        var table = GameContext.Instance.CardPackColor;
        if (table == null || table.GetColorList(cardPackCode) is not { } list) return;
        for (int i = 0; i < colours.Length && i < coloringSprites.Count; i++)
            if (colours[i] < list.Count) coloringSprites[i].Colour = list[colours[i]];
    }

    static void Show(KivSpriteChanger? changer, string name)
    {
        if (changer != null) changer.SetSprite(name);
    }
}
