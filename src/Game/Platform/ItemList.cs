namespace Game;

/// <summary>A product as the store offers it. The price counts in millionths.</summary>
public sealed record ItemList(string productID, string formattedString, string localizedTitle, string localizedDescription, string currencyCode, long amountMicros);
