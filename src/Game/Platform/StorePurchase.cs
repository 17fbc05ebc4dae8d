namespace Game;

/// <summary>What was bought of the store, with the receipt that the game server wants to see.</summary>
public sealed record StorePurchase(string OrderId, string ProductId, int Quantity, string Uid, string AdditionalInfo, string Receipt, string Signature);
