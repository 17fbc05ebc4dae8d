namespace Game;

/// <summary>One tier: what it adds, for how many players, and its badge.</summary>
public abstract class SynergyTierSlot : Component
{
    protected const string NoEffect = "AllstarRecordEffectInfoPopup_005";

    [Node] Label labelRecordDescription = null!;
    [Node] KivLabelChangerParser labelChangerParserPlayersCount = null!;
    [Node] Node selectObject = null!;

    protected abstract KivLogoChanger Mark { get; }
    protected abstract (string Badge, string Descr, string Count, bool IsOpen) Tier(int tier);

    public void SetInfo(int tier, bool isSelected)
    {
        var (badge, descr, count, isOpen) = Tier(tier);
        selectObject.Active = isSelected;
        labelRecordDescription.Text = descr;
        labelChangerParserPlayersCount.SetLabel(isOpen ? 1 : 0, count);
        Mark.SetInfo(badge);
    }
}

public sealed class AllstarRecordEffectInfoPopupAllStarSlot : SynergyTierSlot
{
    static readonly int[] least = [0, 1, 10, 12, 14];

    [Node] KivLogoChanger allstarMark = null!;

    protected override KivLogoChanger Mark => allstarMark;

    protected override (string, string, string, bool) Tier(int tier) => ($"TRAIT_AS_{tier + 2}", Descr(tier), Count(tier), tier == least.Length - 1);

    static string Count(int tier) => tier > 0 && tier < least.Length - 1 ? Texts.Of("Text_Range", least[tier], least[tier + 1] - 1) : $"{least[tier]}";

    static string Descr(int tier) => tier switch
    {
        0 => Texts.Of(NoEffect),
        1 => Both("bigPlayerCard_016 bigPlayerCard_020", "bigPlayerCard_001 bigPlayerCard_005"),
        2 => Both("bigPlayerCard_016 bigPlayerCard_020 bigPlayerCard_018", "bigPlayerCard_001 bigPlayerCard_005 bigPlayerCard_002"),
        _ => Lines(Texts.Of("PlayerListLayer_197", tier - 2), Texts.Of("PlayerListLayer_197", tier - 2)),
    };

    static string Both(string fielders, string pitchers) => Lines(Ratings(fielders), Ratings(pitchers));
    static string Ratings(string ids) => Texts.List(ids.Split(' ').Select(id => Texts.Of(id) + "+1"));
    static string Lines(string fielders, string pitchers) => $"{Texts.Of("AllstarRecordEffectInfoPopup_006", fielders)}\n{Texts.Of("AllstarRecordEffectInfoPopup_007", pitchers)}";
}

public sealed class AllstarRecordEffectInfoPopupGoldSlot : SynergyTierSlot
{
    [Node] KivLogoChanger goldMark = null!;

    protected override KivLogoChanger Mark => goldMark;
    protected override (string, string, string, bool) Tier(int tier) => ("TRAIT_AD_GG_1", Texts.Of(tier == 0 ? NoEffect : $"AllstarRecordEffectInfoPopup_{tier + 15:000}"), $"{tier}", tier == 4);
}

public sealed class AllstarRecordEffectInfoPopupSilverSlot : SynergyTierSlot
{
    [Node] KivLogoChanger silverMark = null!;

    protected override KivLogoChanger Mark => silverMark;
    protected override (string, string, string, bool) Tier(int tier) => ("TRAIT_AD_SS_1", Texts.Of(tier == 0 ? NoEffect : $"AllstarRecordEffectInfoPopup_{tier + 19:000}"), $"{tier}", tier == 4);
}
