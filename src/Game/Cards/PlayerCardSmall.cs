namespace Game;

/// <summary>A small card, as on the field of play.</summary>
public sealed class PlayerCardSmall : PlayerCard
{
    public const string SMALL_PLAYER_CARD_MODE_ALL = "ALL", SMALL_PLAYER_CARD_MODE_LIVE = "LIVE", SMALL_PLAYER_CARD_MODE_BEFORE_ARENA = "BEFORE_ARENA";

    public void SetInfo(PlayerCardInfo playerCardInfo)
    {
        if (playerCardInfo.FixedPosition == "") playerCardInfo.FixedPosition = playerCardInfo.MyPlayer.GetPosStr();
        playerCardInfo.Parent = Node;
        InitCardComponents(CARD_SIZE_TYPE.SMALL, playerCardInfo);
        Refresh(true);
    }
}
