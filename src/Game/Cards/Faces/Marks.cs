/*
 * Shows what a player's card has gained: number and light of its upgrades, all-star and FA logos,
 * and potential. SetInfo sets the sprites and nodes, using null or an inactive node for what does
 * not apply, and each size's subclass says which modes show the upgrade marks. The upgrade light
 * also keeps state between calls: SetInfo and OnEnable each leave a flag, in either order, and
 * OnUpdate plays the clip once both are there.
 */
using static Game.CardController;

namespace Game;

// What the card has become: upgrades, potential, honours.

/// <summary>The number of upgrades, if there are any.</summary>
public abstract class CardUpgradeCountWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerUpgrade = null!;
    protected abstract bool IsShown(string mode);

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        int count = playerCardInfo.MyPlayer.GetUpgradeCnt();
        Node.Active = true;                             // a big card may have hidden it
        // Null clears the number of the player shown before, be it for 0 upgrades or for a mode
        // that hides them. Three upgrades select the sprite "3".
        _spriteChangerUpgrade.SetSprite(count > 0 && IsShown(playerCardInfo.Mode) ? $"{count}" : null);
    }
}

public class LargeCardUpgradeCountWithSpriteChanger : CardUpgradeCountWithSpriteChanger { protected override bool IsShown(string mode) => mode != CardMode.NativeOverall; }
public sealed class LargeCardUpgradeCountWithLiveSpriteChanger : LargeCardUpgradeCountWithSpriteChanger;
/// <summary>
/// Standard hides the number here, though large cards show it in that mode.
/// </summary>
public class BigFrontCardUpgradeCountWithSpriteChanger : CardUpgradeCountWithSpriteChanger { protected override bool IsShown(string mode) => mode is not (CardMode.NativeOverall or CardMode.Standard); }
public sealed class BigFrontCardUpgradeCountWithLiveSpriteChanger : BigFrontCardUpgradeCountWithSpriteChanger;

/// <summary>Light around cards with many upgrades. The clip of their number plays once, when the filled card comes into view.</summary>
public abstract class CardUpgradeEffectWithSwitchDefault : BaseCardComponent
{
    [Node] KivSwitch _switchUpgradeEffect = null!;
    [Node(Optional = true)] KivSwitch? switchIsMaxLevel;
    /// <summary>
    /// Clips by the exact number of upgrades, not by a minimum: a number without an entry plays
    /// nothing.
    /// </summary>
    public List<CardUpgradeEffectData> _ListCardUpgradeEffectData = [];
    Player? _player;
    /// <summary>
    /// A clip needs both. Enabled but not yet filled, the card has no player to ask; filled but not
    /// enabled, it would spend the clip before it is seen.
    /// </summary>
    bool _isSetInfo, _isOnEnable;

    protected abstract bool IsShown(string mode);
    protected virtual bool IsMaxLevelShown(PlayerCardInfo info) => info.MyPlayer.isBonusMaxLevel();

    protected override void OnEnable() => _isOnEnable = true;

    protected override void OnUpdate()
    {
        if (!_isSetInfo || !_isOnEnable) return;
        PlayEffect(_player!.GetUpgradeCnt());
        // Cleared together, so the clip does not repeat in the next frame. Filling a visible card
        // again sets only the first flag, and the clip then waits for the next OnEnable.
        _isSetInfo = _isOnEnable = false;
    }

    // On its own: what the lambda keeps would be allocated in every frame.
    void PlayEffect(int upgrades)
    {
        var effect = _ListCardUpgradeEffectData.Find(e => e.grade == upgrades);
        // The var pattern accepts null as well, hence the second test; it covers a missing entry
        // and an entry without a clip.
        if (effect?.animation is var animation && animation != null) animation.Play();
    }

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        _player = playerCardInfo.MyPlayer;
        var upgrades = $"{_player.GetUpgradeCnt()}";
        // Not every number needs a case in the template. Where one is missing, null takes away the
        // case of the player before.
        _switchUpgradeEffect.SetCase(_switchUpgradeEffect.GetObjectByCase(upgrades) != null ? upgrades : null);
        _switchUpgradeEffect.Node.Active = IsShown(playerCardInfo.Mode);
        if (switchIsMaxLevel != null)
        {
            switchIsMaxLevel.Node.Active = IsMaxLevelShown(playerCardInfo);
            if (switchIsMaxLevel.Node.Active) switchIsMaxLevel.SetCase("true");
        }
        _isSetInfo = true;
    }
}

public sealed class SmallCardUpgradeEffectWithSwitchDefault : CardUpgradeEffectWithSwitchDefault { protected override bool IsShown(string mode) => mode == CardMode.Live; }

public sealed class LargeCardUpgradeEffectWithSwitchDefault : CardUpgradeEffectWithSwitchDefault
{
    protected override bool IsShown(string mode) => mode is CardMode.AllWithUpgrade or CardMode.Deck or CardMode.Core or CardMode.Native or CardMode.BeforeArena or CardMode.AfterArena;
    /// <summary>
    /// Used twice, by the base for the node and by SetInfo below for the clip, so that both follow
    /// the same rule.
    /// </summary>
    protected override bool IsMaxLevelShown(PlayerCardInfo info) => info.IsEffectVisible && base.IsMaxLevelShown(info);

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        base.SetInfo(playerCardInfo);
        // A card that is filled anew may still run this clip from the player before. It is sought
        // on the element's own node and may be missing.
        if (!IsMaxLevelShown(playerCardInfo) && Node.Get<ClipPlayer>() is var own && own != null) own.Stop();
    }
}

public sealed class BigFrontCardAllstarLogoWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerAllstar = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var player = playerCardInfo.MyPlayer;
        // Takes both an all-star and a kind whose cards bear the logo; his year then chooses the
        // sprite.
        _spriteChangerAllstar.SetSprite(TraitUtils.IsAllstarPlayer(player) && IsAllstarLogoShow(player.playerType) ? KivUtils.GetAllstarYear(player.year, true) : null);
    }

    public static bool IsAllstarLogoShow(PlayerType playerType) =>
        playerType is PlayerType.NORMAL or PlayerType.SPECIAL or PlayerType.MONSTER or PlayerType.FA or PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA;
}

public sealed class BigFrontCardFaLogoWithSprite : BaseCardComponent
{
    [Node] Node _goFaLogo = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _goFaLogo.Active = playerCardInfo.MyPlayer.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA;
}

public class BigFrontCardPotentialLogoWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerPotentialGrade = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var grade = playerCardInfo.MyPlayer.GetPotentialGrade(-1);
        // The grade un and the Standard mode both clear the logo. Other grades name their sprite
        // in capitals.
        _spriteChangerPotentialGrade.SetSprite(playerCardInfo.Mode != CardMode.Standard && grade != nameof(GameConstant.PotentialGrade.un) ? grade.ToUpperInvariant() : null);
    }
}

public sealed class BigFrontCardPotentialLogoWithLiveSpriteChanger : BigFrontCardPotentialLogoWithSpriteChanger;
