namespace Game;

/// <summary>A card of the albums' walls.</summary>
public sealed class PlayerCardAlbum : PlayerCard
{
    public void SetInfo(PlayerCardInfo playerCardInfo)
    {
        playerCardInfo.Parent = Node;
        InitCardComponents(CARD_SIZE_TYPE.ALBUM, playerCardInfo);
        Refresh(true);
    }
}
