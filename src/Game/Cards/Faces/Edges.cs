/*
 * Draws the frames of cards, the light on their edges and the light that crosses them. Many of
 * these elements are plain templates that ignore the player; the others act in SetInfo. Frames
 * with a sprite changer pick their sprite by the player's kind through KindOf, and effects follow
 * IsEffectVisible of the card's record. The crossing light of the classic style also has a clip,
 * which starts in OnEnable and not in SetInfo.
 */
namespace Game;

// The frames of cards and the light that runs along them.

public class SmallCardEdgeWithDefaultSprite : StaticCardElement;
public sealed class SmallCardEdgeWithLiveSprite : SmallCardEdgeWithDefaultSprite;
public class LargeCardEdgeWithDefaultSprite : StaticCardElement;
public sealed class LargeCardEdgeWithLiveSprite : LargeCardEdgeWithDefaultSprite;
public class AlbumCardEdgeWithDefaultSprite : StaticCardElement;
public sealed class AlbumCardEdgeWithLiveSprite : AlbumCardEdgeWithDefaultSprite;
public sealed class BigFrontCardEdgeWithLiveSprite : StaticCardElement;
public sealed class BigFrontCardEdgeWithUltimateSprite : StaticCardElement;
public sealed class BigFrontCardEdgeWithUltimateFASprite : StaticCardElement;

/// <summary>A frame in the colours of the card's kind.</summary>
public sealed class BigFrontCardEdgeWithClassicSprite : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerEdge = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _spriteChangerEdge.SetSprite(CardBgWithSpriteChanger.KindOf(playerCardInfo));
}

/// <summary>A frame in two pieces, so that something may lie between them.</summary>
public sealed class BigFrontCardEdgeWithSprites : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerEdge = null!, _spriteChangerEdgeBottom = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        // Both pieces take the same name, so each changer needs a sprite for the kind; a piece
        // left out here would keep the frame of the player shown before.
        _spriteChangerEdge.SetSprite(CardBgWithSpriteChanger.KindOf(playerCardInfo));
        _spriteChangerEdgeBottom.SetSprite(CardBgWithSpriteChanger.KindOf(playerCardInfo));
    }
}

/// <summary>Something that only cards with effects show.</summary>
public abstract class CardEffect : BaseCardComponent
{
    /// <summary>
    /// Optional: a template may lack this node, and SetInfo then changes nothing.
    /// </summary>
    [Node(Optional = true)] Node? effect;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        if (effect != null) effect.Active = playerCardInfo.IsEffectVisible;
    }
}

public sealed class SmallCardEdgeEffectWithNone : StaticCardElement;
public sealed class SmallCardEdgeEffectWithSprite : StaticCardElement;
public sealed class LargeCardEdgeEffectWithNone : StaticCardElement;
public sealed class LargeCardEdgeEffectWithSprite : StaticCardElement;
/// <summary>
/// Goes dark on cards without effects, while the sprite variant above stays as its template has it.
/// </summary>
public sealed class LargeCardEdgeEffectWithUltimate : CardEffect;
public sealed class BigFrontCardEdgeEffectWithNone : StaticCardElement;
public sealed class BigFrontCardEdgeEffectWithClassicSprite : CardEffect;
public sealed class BigFrontCardEdgeEffectWithUltimateSprite : CardEffect;
public sealed class BigFrontCardEdgeEffectWithUltimateFASprite : CardEffect;

public sealed class BigFrontCardEdgeEffectWithSprite : BaseCardComponent
{
    [Node] Node _goEffect1 = null!, _goEffect2 = null!;
    /// <summary>
    /// The chain gives both nodes the same value. Neither is optional here, unlike the single node
    /// of CardEffect.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _goEffect1.Active = _goEffect2.Active = playerCardInfo.IsEffectVisible;
}

/// <summary>Light that crosses the card each time it comes into view.</summary>
public abstract class CardMoveEffectWithClassic : BaseCardComponent
{
    [Node] ClipPlayer _animation = null!;
    /// <summary>
    /// Tied to enabling and not to SetInfo, so that filling a visible card again does not restart
    /// the light.
    /// </summary>
    protected override void OnEnable() => _animation.Play();
    /// <summary>
    /// Switches the element's own node and not a part of it, so nothing of the light is left where
    /// effects are off.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) => Node.Active = playerCardInfo.IsEffectVisible;
}

public sealed class SmallCardMoveEffectWithClassic : CardMoveEffectWithClassic
{
    /// <summary>
    /// Small cards take no notice of IsEffectVisible: the node stays as it is, and the clip depends
    /// on OnEnable alone.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) { }
}

public sealed class LargeCardMoveEffectWithClassic : CardMoveEffectWithClassic;
public sealed class BigFrontCardMoveEffectWithClassic : CardMoveEffectWithClassic;
public sealed class SmallCardMoveEffectWithUltimate : StaticCardElement;
public sealed class LargeCardMoveEffectWithUltimate : CardEffect;
public sealed class BigFrontCardMoveEffectWithUltimate : CardEffect;
public sealed class BigFrontCardMoveEffectWithUltimateFA : CardEffect;
