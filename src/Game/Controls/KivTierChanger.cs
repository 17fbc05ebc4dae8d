namespace Game;

/// <summary>The badge of a tier; the highest ones have an effect over it.</summary>
public sealed class KivTierChanger : Component
{
    public const int NUM_NEW_TIER_LENGTH = 3;

    [Node] KivSpriteChanger _sprChangerTier = null!;
    [Node(Optional = true)] KivSpriteChanger? _sprChangerTierEff;

    /// <summary>Below 1 there is no badge.</summary>
    public void SetInfo(int tier)
    {
        _sprChangerTier.SetSprite(tier < 1 ? null : tier.ToString());
        if (_sprChangerTierEff != null) _sprChangerTierEff.SetSprite(IsTierEffectEnable(tier) ? tier.ToString() : null);
    }

    /// <summary>Shows a clan's mark instead.</summary>
    public void SetClan(int tier)
    {
        SetInfo(0);
        if (ClanTier.GetClanTierType(tier) is var type && type == ClanTierType.NONE) return;
        _sprChangerTier.Node.Active = true;
        _sprChangerTier.GetSprite()!.SpriteName = $"clan/tier_{type}";
    }

    /// <summary>Tiers of three digits count in hundreds, all others in tens.</summary>
    public bool IsTierEffectEnable(int tier) => tier / (KivUtils.GetIntLength(tier) == NUM_NEW_TIER_LENGTH ? 100 : 10) > 2;

    public string GetTierPrefix() => _sprChangerTier.Prefix;
}
