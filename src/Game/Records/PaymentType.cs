namespace Game;

/// <summary>What an item of the shop is paid with.</summary>
public enum PaymentType { PAYMENT_TYPE_AP, PAYMENT_TYPE_CASH, PAYMENT_TYPE_FREE, PAYMENT_TYPE_ITEM }
