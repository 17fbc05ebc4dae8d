using System.Text.Json;

namespace Game;

/// <summary>
/// The purchases that were paid and not delivered yet, the oldest first. Each change is on disk before anybody hears of it. Who has a
/// receipt can redeem it, so only the owner can read the file.
/// </summary>
public sealed class StorePurchases
{
    readonly string path = Stage.Current.Device.DataFolder + "/purchases.json";
    List<StorePurchase>? all;

    public static StorePurchases Instance => Stage.Current.One<StorePurchases>();

    List<StorePurchase> All => all ??= Load();

    public void Add(StorePurchase purchase) => Save([.. All, purchase]);
    public void Remove(StorePurchase purchase) => Save([.. All.Where(p => p.OrderId != purchase.OrderId)]);
    public StorePurchase? FirstOf(string uid) => All.Find(p => p.Uid == uid);

    /// <summary>A guest who links an account takes them along.</summary>
    public void Move(string uid, string newUid)
    {
        if (FirstOf(uid) is not null) Save([.. All.Select(p => p.Uid == uid ? p.MoveTo(newUid) : p)]);
    }

    void Save(List<StorePurchase> changed)
    {
        WholeFile.Write(path, stream => JsonSerializer.Serialize(stream, changed), isPrivate: true);
        all = changed;
    }

    List<StorePurchase> Load()
    {
        if (!File.Exists(path)) return [];
        try
        {
            return JsonSerializer.Deserialize<List<StorePurchase>>(File.ReadAllText(path)) ?? [];
        }
        catch (JsonException e)
        {
            Stage.Log($"{path} is damaged and starts anew: {e.Message}");
            return [];
        }
    }
}
