/*
 * Draws what lies behind the player on small, large, album and big front cards. A background
 * either picks its sprite by the player's kind when SetInfo comes, or leaves its template
 * untouched. Two abstract bases hold these two ways, and the classes below them only tie a name to
 * one. KindOf also serves the frames of big cards, so a change to its spelling touches their
 * sprites too.
 */
namespace Game;

/// <summary>Shows its template as it is: what looks the same on every card of its kind, or moves by itself.</summary>
public abstract class StaticCardElement : BaseCardComponent
{
    /// <summary>
    /// Nothing here reads the player, so this base fits only templates whose look does not depend
    /// on him.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) { }
}

/// <summary>The picture behind the player, one for each kind of card.</summary>
public abstract class CardBgWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerBg = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _spriteChangerBg.SetSprite(KindOf(playerCardInfo));

    /// <summary>"ultimate_fa"</summary>
    internal static string KindOf(PlayerCardInfo info) => info.MyPlayer.playerType.ToString().ToLowerInvariant();
}

public class SmallCardBgWithSpriteChanger : CardBgWithSpriteChanger;
public sealed class SmallCardBgWithLiveSprite : SmallCardBgWithSpriteChanger;
public sealed class SmallCardBgWithUltimateSprite : StaticCardElement;

public class LargeCardBgWithSpriteChanger : CardBgWithSpriteChanger;
public sealed class LargeCardBgWithLiveSpriteChanger : LargeCardBgWithSpriteChanger;
public sealed class LargeCardBgWithUltimate : StaticCardElement;

public sealed class AlbumCardBgWithSpriteChanger : CardBgWithSpriteChanger;
/// <summary>
/// Unlike the live backgrounds of the other sizes, which inherit the sprite changer, this one
/// ignores the kind and shows its template.
/// </summary>
public sealed class AlbumCardBgWithLiveSprite : StaticCardElement;
public sealed class AlbumCardBgWithUltimateSprite : StaticCardElement;

public class BigFrontCardBgWithSpriteChanger : CardBgWithSpriteChanger;
public sealed class BigFrontCardBgWithLiveSpriteChanger : BigFrontCardBgWithSpriteChanger;
public sealed class BigFrontCardBgWithUltimate : StaticCardElement;
public sealed class BigFrontCardBgWithUltimateFA : StaticCardElement;
public sealed class BigFrontCardBgWithUltimateRig : StaticCardElement;
public sealed class BigFrontCardBgWithUltimateFARig : StaticCardElement;
public sealed class BigFrontCardBGWithRig : StaticCardElement;
public sealed class BigFrontCardBgBackEffectWithUltimate : StaticCardElement;
public sealed class BigFrontCardBgBackEffectWithUltimateFA : StaticCardElement;
public sealed class BigFrontCardPanelWithClip : StaticCardElement;
public sealed class BigFrontCardSurfaceEffectWithPanel : StaticCardElement;
