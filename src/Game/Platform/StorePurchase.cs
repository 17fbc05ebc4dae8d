using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>What was bought of the store, with the receipt that the game server wants to see.</summary>
public sealed record StorePurchase(string OrderId, string ProductId, int Quantity, string Uid, string AdditionalInfo, string Receipt, string Signature)
{
    const string Account = "account";

    /// <summary>With a signed receipt that only this account can redeem. The account itself isn't told.</summary>
    public static StorePurchase Make(string uid, string additionalInfo, JsonObject receipt)
    {
        receipt[Account] = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(uid)));
        var text = receipt.ToJsonString();
        return new(JsonUtils.GetString(receipt, "orderId"), JsonUtils.GetString(receipt, "productId"), JsonUtils.GetInt(receipt, "quantity"), uid, additionalInfo, text, StoreKey.Sign(Stage.Current.Device.DataFolder, text));
    }

    public StorePurchase MoveTo(string uid) => Make(uid, AdditionalInfo, JsonNode.Parse(Receipt)!.AsObject());
}
