/*
 * Writes a player's overall on his card, either as a bare number or on a plate coloured by tier.
 * SetInfo of either style calls GetOverallByMode, which asks StatTypeOf for the kind of overall
 * that fits the card's mode and gets the number from the player. The sealed and size classes
 * supply StatTypeOf through one of three shared rules: OnField for small cards, InLists for large
 * and album ones, UpClose for big ones. Their flags settle how Core and Standard are read, so the
 * same mode can show different numbers on different sizes.
 */
namespace Game;

/// <summary>The overall of a card. Which one it is follows from the card's mode, by a rule of its size.</summary>
public abstract class CardOverall : BaseCardComponent
{
    /// <summary>On the field only the arena differs.</summary>
    protected static StatType OnField(string mode) => mode == CardMode.BeforeArena ? StatType.STAT_TYPE_ARENA : StatType.STAT_TYPE_NORMAL;

    /// <summary>Large and album cards.</summary>
    protected static StatType InLists(string mode, bool isCoreNative, bool isStandardKnown) => mode switch
    {
        CardMode.All or CardMode.AllWithUpgrade or CardMode.Live => StatType.STAT_TYPE_NORMAL,
        CardMode.Core when !isCoreNative => StatType.STAT_TYPE_NORMAL,
        CardMode.BeforeArena or CardMode.AfterArena => StatType.STAT_TYPE_ARENA,
        CardMode.Deck => StatType.STAT_TYPE_DECK,
        CardMode.Standard when isStandardKnown => StatType.STAT_TYPE_STANDARD,
        _ => StatType.STAT_TYPE_NATIVE,
    };

    /// <summary>Big cards.</summary>
    protected static StatType UpClose(string mode, bool isStandardKnown) => mode switch
    {
        CardMode.BeforeArena or CardMode.AfterArena => StatType.STAT_TYPE_ARENA,
        CardMode.Deck => StatType.STAT_TYPE_DECK,
        CardMode.Native or CardMode.NativeOverall => StatType.STAT_TYPE_NATIVE,
        CardMode.Standard when isStandardKnown => StatType.STAT_TYPE_STANDARD,
        _ => StatType.STAT_TYPE_NORMAL,
    };

    /// <summary>
    /// The one decision left to a size. The mode alone goes in, so the choice cannot depend on the
    /// player.
    /// </summary>
    protected abstract StatType StatTypeOf(string mode);
    protected int GetOverallByMode(Player player, string mode) => player.GetOverall(StatTypeOf(mode));
}

/// <summary>Only the number.</summary>
public abstract class CardOverallWithClassic : CardOverall
{
    [Node] Label _lbOverall = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _lbOverall.Text = $"{GetOverallByMode(playerCardInfo.MyPlayer, playerCardInfo.Mode)}";
}

/// <summary>The number on a plate of its tier. From 100 on the template's other case shows it, and adds the hundred that the text leaves out.</summary>
public abstract class CardOverallWithSwitch : CardOverall
{
    [Node] KivSpriteChanger _spriteChangerOverallBg = null!;
    [Node] KivSwitch _switchOverall = null!;
    [Node] Label _lbOverall = null!, _lbOverall100 = null!;
    [Node] KivColorChanger _colorChangerOverall = null!;
    [Node(Optional = true)] Label? _lbTeamAdds;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        // The tier follows the overall of this mode, so the same player may have another plate on
        // another screen.
        int overall = GetOverallByMode(playerCardInfo.MyPlayer, playerCardInfo.Mode), tier = Player.GetCost(overall);
        _spriteChangerOverallBg.SetSprite($"{tier}");
        _switchOverall.SetCase(overall > 99 ? "100" : "default");
        // 87 selects "default" and writes "87"; 107 selects "100" and writes "07". Without the
        // forced second digit it would read as 7. Both labels get the text, as the switch alone
        // decides which one is seen.
        _lbOverall.Text = _lbOverall100.Text = $"{overall % 100:00}";
        // Colours are counted from 0, one behind the tiers: tier 1 takes colour 0.
        _colorChangerOverall.SetColor(tier - 1);
        // Templates without this label are finished here; the rest compares the player in his team
        // with the overall just written.
        if (_lbTeamAdds == null) return;
        // In his team a player is worth more or less than his card alone.
        int adds = playerCardInfo is { Mode: CardMode.Native, MyPlayer: TeamPlayer own } && KnowsTeam(own) ? own.GetOverall(StatType.STAT_TYPE_NORMAL) - overall : 0;
        // Zero hides the label. It stands for no difference, but also for another mode, for a
        // player who is no TeamPlayer, and for one whose deck or equipment values differ from
        // those of his roster entry.
        _lbTeamAdds.Node.Active = adds != 0;
        // The sign is written for gains too: 88 in the team against 84 on the card gives "+4", and
        // 80 gives "-4".
        _lbTeamAdds.Text = $"{adds:+0;-0}";
        // Colour 0 marks a gain, 1 a loss. The label's node must carry a colour changer, since its
        // absence is not checked.
        _lbTeamAdds.Node.Get<KivColorChanger>()!.SetColor(adds > 0 ? 0 : 1);
    }

    // What a player has become in a training comes without the team's deck and equipment.
    static bool KnowsTeam(TeamPlayer own) =>
        GameContext.Instance.GetRoster()?.GetPlayer(own.playerId) is not { } inTeam || inTeam.deckBufStat == own.deckBufStat && inTeam.itemBufStats.Equals(own.itemBufStats);
}

/// <summary>
/// By OnField, AfterArena gives the normal overall here, where the other sizes give that of the
/// arena.
/// </summary>
public class SmallCardOverallWithClassic : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => OnField(mode); }
public sealed class SmallCardOverallWithLive : SmallCardOverallWithClassic;
public sealed class SmallCardOverallWithSwitch : CardOverallWithSwitch { protected override StatType StatTypeOf(string mode) => OnField(mode); }

public class LargeCardOverallWithClassic : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => InLists(mode, false, false); }
public sealed class LargeCardOverallWithLive : LargeCardOverallWithClassic;
/// <summary>
/// Only this style of large card knows Standard; the classic one falls through to the native
/// overall in that mode.
/// </summary>
public sealed class LargeCardOverallWithSwitch : CardOverallWithSwitch { protected override StatType StatTypeOf(string mode) => InLists(mode, false, true); }

/// <summary>
/// The first flag sends Core on to the native overall, where large cards give the normal one.
/// </summary>
public class AlbumCardOverallWithClassic : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => InLists(mode, true, false); }
public sealed class AlbumCardOverallWithLive : AlbumCardOverallWithClassic;
public sealed class AlbumCardOverallWithSwitch : CardOverallWithSwitch { protected override StatType StatTypeOf(string mode) => InLists(mode, true, true); }

/// <summary>
/// Standard, not known here, ends at the normal overall: UpClose falls back to that, while InLists
/// falls back to the native one.
/// </summary>
public class BigFrontCardOverallWithClassic : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => UpClose(mode, false); }
public sealed class BigFrontCardOverallWithLive : BigFrontCardOverallWithClassic;
public sealed class BigFrontCardOverallWithUltimate : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => UpClose(mode, false); }
public sealed class BigFrontCardOverallWithUltimateFA : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => UpClose(mode, false); }
public sealed class BigFrontCardOverallWithSwitch : CardOverallWithSwitch { protected override StatType StatTypeOf(string mode) => UpClose(mode, true); }
