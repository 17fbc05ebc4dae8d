/*
 * Shows a player's daily state on small and large cards: state, feeling, tiredness, experience
 * boost and level-up. SetInfo reads the player, asks whether the card's mode and surroundings call
 * for the badge, and sets or hides it. Rules that several badges share stand in CardBadges: small
 * cards want CardMode.All, large ones take AllWithUpgrade too. The answers are taken when SetInfo
 * runs, so a change of screen alone does not alter a badge.
 */
using static Game.CardController;

namespace Game;

// How the player is today. Only cards of the own club's daily life show it.

static class CardBadges
{
    public static bool AreShownInLists(string mode) => mode is CardMode.All or CardMode.AllWithUpgrade;
    public static bool IsForKeyPlayer(Node card) => card.GetAbove<KeyPlayerLayer>() != null;

    /// <summary>Screens of a match that is decided or of others' making: nobody there rests or grows.</summary>
    public static bool IsAfterMatch
    {
        get
        {
            // Without a lobby there is no layer to ask; null then counts as not after a match.
            var screen = UILobby.Exists ? UILobby.Instance.GetCurrentLayer() : null;
            // Compares the exact type name, so a subclass of one of these layers does not count.
            return screen != null && screen.GetType().Name is "ClubMatchInfoMainLayer" or "ClubMatchLayer" or nameof(ResultLayer);
        }
    }
}

public sealed class SmallCardStateWithSwitch : BaseCardComponent
{
    [Node] KivSwitch _switchState = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var state = (CARD_STATE)GetCardState(playerCardInfo.MyPlayer);
        // Only this one state is held back among key players; the others show as usual.
        bool isPassedOver = state == CARD_STATE.SPNOSTARTING && CardBadges.IsForKeyPlayer(Node);
        _switchState.Node.Active = !isPassedOver && playerCardInfo.Mode == CardMode.All && state != 0;
        // When passed over, the node is already off and its case may stay as it was. Otherwise
        // state 0 clears the case with null, and any other state selects the case of its enum
        // name.
        if (!isPassedOver) _switchState.SetCase(state == 0 ? null : $"{state}");
    }
}

public sealed class LargeCardStateWithSwitch : BaseCardComponent
{
    [Node] KivSwitch _switchState = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var state = (CARD_STATE)GetCardState(playerCardInfo.MyPlayer);
        bool isPassedOver = state == CARD_STATE.SPNOSTARTING && CardBadges.IsAfterMatch;
        _switchState.Node.Active = !isPassedOver && CardBadges.AreShownInLists(playerCardInfo.Mode) && state != 0;
        if (!isPassedOver) _switchState.SetCase(state == 0 ? null : $"{state}");
    }
}

/// <summary>The feeling: 1, the worst, to 6.</summary>
public abstract class CardConditionWithSpriteChanger : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerCondition = null!;
    protected abstract bool IsShown(string mode);
    public override void SetInfo(PlayerCardInfo playerCardInfo) =>
        _spriteChangerCondition.SetSprite(IsShown(playerCardInfo.Mode) ? $"{playerCardInfo.MyPlayer.GetFeeling()}" : null);
}

public sealed class SmallCardConditionWithSpriteChanger : CardConditionWithSpriteChanger
{
    protected override bool IsShown(string mode) => mode == CardMode.All && !CardBadges.IsForKeyPlayer(Node);
}

public sealed class LargeCardConditionWithSpriteChanger : CardConditionWithSpriteChanger
{
    protected override bool IsShown(string mode) => CardBadges.AreShownInLists(mode) && !CardBadges.IsAfterMatch;
}

/// <summary>How tired he is, as a bar. Who is fresh has none.</summary>
public abstract class CardFatigabilityWithSprite : BaseCardComponent
{
    [Node] Sprite _spriteFatigability = null!;
    [Node] Node _goFatigability = null!;
    protected abstract bool IsShown(string mode);

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        int tiredness = playerCardInfo.MyPlayer.GetTiredness();
        // The f keeps the fraction: a tiredness of 35 fills 0.35 of the bar, where whole numbers
        // would give 0.
        _spriteFatigability.Fill = tiredness / 100f;
        _goFatigability.Active = tiredness > 0 && IsShown(playerCardInfo.Mode);
    }
}

public class SmallCardFatigabilityWithSprite : CardFatigabilityWithSprite { protected override bool IsShown(string mode) => mode == CardMode.All; }
public sealed class SmallCardFatigabilityWithLiveSprite : SmallCardFatigabilityWithSprite;
public class LargeCardFatigabilityWithSprite : CardFatigabilityWithSprite { protected override bool IsShown(string mode) => CardBadges.AreShownInLists(mode); }
public sealed class LargeCardFatigabilityWithLiveSprite : LargeCardFatigabilityWithSprite;

public sealed class LargeCardExpBoostWithSprite : BaseCardComponent
{
    [Node] Node _goExpBoost = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var player = playerCardInfo.MyPlayer;
        // A player who can level up, or is at the highest level, shows no boost even if he has
        // one.
        _goExpBoost.Active = CardBadges.AreShownInLists(playerCardInfo.Mode) && !player.IsLvUp() && !player.isMaxLevel() && player.isShowExpBoost();
    }
}

/// <summary>He has points to train with: other clubs' players, and how the own ones were once, have none for this club.</summary>
public sealed class LargeCardLevelUpWithSprite : BaseCardComponent
{
    [Node] Node _goLevelup = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var (player, own) = (playerCardInfo.MyPlayer, GameContext.Instance.GetRoster());
        // Who is no TeamPlayer, or has a teamId of 0 or less, does not count as another club's;
        // the roster check below then decides.
        bool isOthers = player is TeamPlayer { teamId: > 0 and var club } && club != own.teamId;
        // The mode test is one pattern, so the && applies to all three modes, not just to
        // BeforeArena. The last check asks the roster's entry for the same playerId: if there is
        // none, the result is null, which is not true, and the badge stays off.
        _goLevelup.Active = playerCardInfo.Mode is CardMode.All or CardMode.AllWithUpgrade or CardMode.BeforeArena && !CardBadges.IsAfterMatch && player.IsLvUp()
            && !isOthers && own.GetPlayer(player.playerId)?.IsLvUp() == true;
    }
}
