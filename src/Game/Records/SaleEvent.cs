namespace Game;

/// <summary>A sale that ends, for some kinds of cards.</summary>
public sealed class SaleEvent
{
    public int ratio;
    public ulong eventEndDate;
    public readonly List<PlayerType> _listPlayerTypeAvailableSale = [];

    public SaleEvent() { }

    public SaleEvent(JsonNode? data) => (ratio, eventEndDate) = (JsonUtils.GetInt(data, "ratio"), JsonUtils.GetULong(data, "eventEndDate"));

    public void SetAvailablePlayerType(PlayerType[] addPlayerType) => _listPlayerTypeAvailableSale.AddRange(addPlayerType);
    public bool IsSaleTime() => !KivUtils.IsEndRemainTime(eventEndDate);
    public bool IsAvailablePlayerType(PlayerType playerType) => _listPlayerTypeAvailableSale.Contains(playerType);
}
