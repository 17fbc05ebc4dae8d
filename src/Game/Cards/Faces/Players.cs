/*
 * Shows who is on the card: photo, name, club and position, with one abstract base for each way of
 * drawing and small classes for the sizes. SetInfo passes the player's data to a changer or
 * texture, and the sizes differ in the form of the name and the source of the position. The photo
 * may come later than SetInfo, so its element remembers whom it shows and drops a portrait that
 * arrives for someone else. Photo and club logo also release what they hold in Despawn.
 */
using static Game.CardController;

namespace Game;

// Who is on the card: photo, name, position and club.

public abstract class CardPlayerImageWithTexture : BaseCardComponent
{
    [Node] TextureWidget _texturePlayer = null!;
    /// <summary>
    /// The player whom the card shows now, or null after Despawn. A fetch that ends late is
    /// measured against it.
    /// </summary>
    Player? shown;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        shown = playerCardInfo.MyPlayer;
        // Replaces the old photo at once, even by null, so the player before is not seen under the
        // new name while the portrait loads.
        _texturePlayer.Texture = CreatePlayerTexture(shown);
        // Not awaited: SetInfo returns with an empty picture, and Fetch fills it in later.
        if (_texturePlayer.Texture is null) Fetch(shown).Forget();
    }

    async Task Fetch(Player player)
    {
        await Own(KivUtils.FetchPortrait(player.imgPath));
        // The card may have changed hands during the wait. If A's portrait arrives when B is
        // shown, it is not put up. Should the texture still be null, there is no second try before
        // the next SetInfo.
        if (player == shown) _texturePlayer.Texture = CreatePlayerTexture(player);
    }

    /// <summary>
    /// Clearing shown matters as much as clearing the texture: a fetch still under way then finds
    /// no match and cannot put a photo on a card that has been put away.
    /// </summary>
    public override void Despawn() => (shown, _texturePlayer.Texture) = (null, null);
}

public sealed class SmallCardPlayerImageWithTexture : CardPlayerImageWithTexture;
public sealed class LargeCardPlayerImageWithTexture : CardPlayerImageWithTexture;
public sealed class AlbumCardPlayerImageWithTexture : CardPlayerImageWithTexture;
public sealed class BigFrontCardPlayerImageWithTexture : CardPlayerImageWithTexture;

// ---- name

public abstract class CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE type) : BaseCardComponent
{
    [Node] PlayerNameChanger _playerNameChanger = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _playerNameChanger.SetInfo(playerCardInfo.MyPlayer, type);
}

public sealed class SmallCardYearAndNameWithPlayerNameChanger() : CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE.LAST);
public sealed class LargeCardYearAndNameWithPlayerNameChanger() : CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE.LAST);
public sealed class AlbumCardYearAndNameWithPlayerNameChanger() : CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE.LAST);
/// <summary>
/// Only the big card writes the full name; the other sizes ask for the last name.
/// </summary>
public sealed class BigFrontCardYearAndNameWithPlayerNameChanger() : CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE.FULL);

// ---- club

public abstract class CardTeamLogoWithLogoChanger : BaseCardComponent
{
    [Node] KivLogoChanger _logoChanger = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _logoChanger.SetInfo(playerCardInfo.MyPlayer.teamCode);
    /// <summary>
    /// The logo changer is not told of the card's end by this element in any other way, so an
    /// override must keep this call.
    /// </summary>
    public override void Despawn() => _logoChanger.Despawn();
}

public class SmallCardTeamLogoWithLogoChanger : CardTeamLogoWithLogoChanger;
public sealed class SmallCardTeamLogoWithLiveLogoChanger : SmallCardTeamLogoWithLogoChanger;
public class LargeCardTeamLogoWithLogoChanger : CardTeamLogoWithLogoChanger;
public sealed class LargeCardTeamLogoWithLiveLogoChanger : LargeCardTeamLogoWithLogoChanger;
public class AlbumCardTeamLogoWithLogoChanger : CardTeamLogoWithLogoChanger;
public sealed class AlbumCardTeamLogoWithLiveLogoChanger : AlbumCardTeamLogoWithLogoChanger;
public class BigFrontCardTeamLogoWithDefaultLogoChanger : CardTeamLogoWithLogoChanger;
public sealed class BigFrontCardTeamLogoWithLiveLogoChanger : BigFrontCardTeamLogoWithDefaultLogoChanger;

// ---- position

/// <summary>The position as a picture of its code.</summary>
public abstract class CardPlayerPosWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerPos = null!;

    /// <summary>
    /// Null stands for no position to show; the sizes decide when that is.
    /// </summary>
    protected void Show(string? position) => _spriteChangerPos.SetSprite(position);

    /// <summary>That of the place in the line-up, if the record has one.</summary>
    internal static string? PlaceOf(PlayerCardInfo info) => info.FixedPosition == "" ? info.MyPlayer.GetPosStr() : info.FixedPosition;
    /// <summary>
    /// Asked by both styles of small card, picture and words, so that they show a position in the
    /// same modes.
    /// </summary>
    internal static bool IsShownOnField(string mode) => mode is CardMode.All or CardMode.BeforeArena;
}

public class SmallCardPlayerPosWithClassicSpriteChanger : CardPlayerPosWithSpriteChanger
{
    /// <summary>
    /// Takes the place in the line-up as it stands, with no way back to the player's own position
    /// when it is empty.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) => Show(IsShownOnField(playerCardInfo.Mode) ? playerCardInfo.FixedPosition : null);
}

public sealed class SmallCardPlayerPosWithLiveSpriteChanger : SmallCardPlayerPosWithClassicSpriteChanger;

public class LargeCardPlayerPosWithClassicSpriteChanger : CardPlayerPosWithSpriteChanger
{
    /// <summary>
    /// A player whose own position is "B1" but who is placed at "LF" shows "LF"; with an empty
    /// FixedPosition he shows "B1".
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) => Show(PlaceOf(playerCardInfo));
}

public sealed class LargeCardPlayerPosWithLiveSpriteChanger : LargeCardPlayerPosWithClassicSpriteChanger;

public class AlbumCardPlayerPosWithClassicSpriteChanger : CardPlayerPosWithSpriteChanger
{
    /// <summary>
    /// Reads the player's own position and ignores the line-up, as the big card does too.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) => Show(playerCardInfo.MyPlayer.GetPosStr());
}

public sealed class AlbumCardPlayerPosWithLiveSpriteChanger : AlbumCardPlayerPosWithClassicSpriteChanger;

public class BigFrontCardPlayerPosWithClassicSpriteChanger : CardPlayerPosWithSpriteChanger
{
    public override void SetInfo(PlayerCardInfo playerCardInfo) => Show(playerCardInfo.MyPlayer.GetPosStr());
}

public sealed class BigFrontCardPlayerPosWithLiveSpriteChanger : BigFrontCardPlayerPosWithClassicSpriteChanger;

/// <summary>The position in words, on the colour of its part of the field.</summary>
public abstract class CardPlayerPosWithLabelChangerParser : BaseCardComponent
{
    [Node] KivLabelChangerParser _labelChangerParserPos = null!;
    [Node] KivSpriteChanger _goPosBg = null!;

    /// <summary>
    /// The position only colours the plate, while the words come from the index. Callers must
    /// derive both from the same position, or colour and words disagree.
    /// </summary>
    protected void Show(string? position, int index)
    {
        // "B1" gives the plate "IF", and "RP" gives "SP". Empty has to be caught first, because
        // Area answers "IF" for what it does not know.
        _goPosBg.SetSprite(string.IsNullOrEmpty(position) ? null : CardTexts.Area(position));
        _labelChangerParserPos.SetLabel(index);
    }
}

public sealed class SmallCardPlayerPosWithLabelChangerParser : CardPlayerPosWithLabelChangerParser
{
    public override void SetInfo(PlayerCardInfo playerCardInfo) =>
        Show(CardPlayerPosWithSpriteChanger.IsShownOnField(playerCardInfo.Mode) ? playerCardInfo.FixedPosition : null, GetPositionLabelChangerIndex(playerCardInfo.FixedPosition));
}

public sealed class LargeCardPlayerPosWithLabelChangerParser : CardPlayerPosWithLabelChangerParser
{
    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        // Kept in a variable so that plate and words rest on one answer, be it the line-up's place
        // or the player's own position.
        var position = CardPlayerPosWithSpriteChanger.PlaceOf(playerCardInfo);
        Show(position, GetPositionLabelChangerIndex(position));
    }
}

public sealed class AlbumCardPlayerPosWithLabelChangerParser : CardPlayerPosWithLabelChangerParser
{
    public override void SetInfo(PlayerCardInfo playerCardInfo) =>
        Show(playerCardInfo.MyPlayer.GetPosStr(), GetPositionLabelChangerIndex(playerCardInfo.MyPlayer.GetPosStr()));
}

public sealed class BigFrontCardPlayerPosWithLabelChangerParser : CardPlayerPosWithLabelChangerParser
{
    /// <summary>
    /// The index comes from the big card's own function, not from the one that the other sizes
    /// call, so the two calls should not be merged unseen.
    /// </summary>
    public override void SetInfo(PlayerCardInfo playerCardInfo) =>
        Show(playerCardInfo.MyPlayer.GetPosStr(), GetPositionLabelChangerIndexBigCard(playerCardInfo.MyPlayer.GetPosStr()));
}
