namespace Game;

/// <summary>The mark of a clan's tier, which other screens embed.</summary>
public sealed class ClanTier : Component
{
    [Node] KivSwitch switchTier = null!;
    [Node] KivSpriteChanger spriteChangerTierBG = null!, spriteChangerTier = null!;

    public static ClanTierType GetClanTierType(int tier) => (ClanTierType)tier;

    public void SetInfo(int tier)
    {
        var name = GetClanTierType(tier).ToString();
        switchTier.SetCase(name);
        spriteChangerTierBG.SetSprite(name);
        spriteChangerTier.SetSprite(name);
    }

    /// <summary>On a mark that a screen embeds.</summary>
    public static void Show(KivRefPrefab mark, int tier)
    {
        if (mark.m_goCreated is var made && made != null) made.Get<ClanTier>()!.SetInfo(tier);
    }
}
