namespace Game;

// Products, tokens, trait items and pictures that several screens ask for.
public sealed partial class GameContext
{
    const string NoobUserToken = "NU_EVENT", CardPackColors = "cardpack_colorInfo";

    readonly Dictionary<string, InAppProduct> m_inAppProducts = [];
    readonly Dictionary<string, TraitItem> _dictOwnTraitItem = [];
    List<string> m_clImagePaths = [];
    int m_clImgNum;

    public TokenInventory? TokenInventory { get; private set; }
    public CardPackColorInfo? CardPackColor { get; private set; }

    public void setInAppProduct(InAppProduct product) => m_inAppProducts[product.productId] = product;
    public InAppProduct? getInAppProduct(string productId) => m_inAppProducts.GetValueOrDefault(productId);
    public string getInAppPrice(string productId) => getInAppProduct(productId)?.price ?? "";

    /// <summary>Asks for the tokens; the action runs once they are there.</summary>
    public Task RefreshTokenInventory(Action? action)
    {
        KivNetAPI.GetTokenInventory(null, data =>
        {
            OnProcessTokenInventory(data);
            action?.Invoke();
        }).Forget();
        return Task.CompletedTask;
    }

    public void OnProcessTokenInventory(JsonNode data) => TokenInventory = new(data);

    public bool IsNoobUserEventEnable() => NoobUserTokens is { } token && (long)token.GetTokenEndTime() >= GameData.Instance.ServerTime;
    public ulong GetNoobUserEventEndTime() => NoobUserTokens?.GetTokenEndTime() ?? 0;
    Token? NoobUserTokens => TokenInventory?.GetToken(NoobUserToken);

    /// <summary>Owned trait items by their code.</summary>
    public Dictionary<string, TraitItem> GetDictOwnTraitItem() => _dictOwnTraitItem;
    public TraitItem? GetOwnTraitItem(string itemAttrCode) => _dictOwnTraitItem.GetValueOrDefault(itemAttrCode);

    public void UpdateTraitItem(JsonNode? data)
    {
        _dictOwnTraitItem.Clear();
        foreach (var item in JsonUtils.GetList(data, d => new TraitItem(d)))
            if (!string.IsNullOrEmpty(item.itemAttrCode)) _dictOwnTraitItem[item.itemAttrCode] = item;
    }

    // ---- pictures shown in turn

    public void setclImgNum(int number) => m_clImgNum = number;
    public int getclImgNum() => m_clImgNum;
    public List<string> getClImagePaths() => m_clImagePaths;

    /// <summary>The same picture isn't shown twice in a row, even when the list changes.</summary>
    public void setClImagePaths(List<string> imagePaths)
    {
        int last = m_clImgNum == 0 ? m_clImagePaths.Count - 1 : m_clImgNum - 1;
        var shown = m_clImagePaths.ElementAtOrDefault(last);
        m_clImagePaths = [.. imagePaths];
        m_clImgNum = shown is not null && m_clImagePaths.FirstOrDefault() == shown ? 1 % m_clImagePaths.Count : 0;
    }

    // ---- more

    public void GenerateCardPackColorInfo()
    {
        var template = AssetLoader.Instance.LoadFromFile(CardPackColors);
        if (template == null)
        {
            Stage.Log($"\"{CardPackColors}\" can't be loaded");
            return;
        }
        var node = template.Copy(Node);
        (node.Name, node.LocalPosition, node.LocalScale) = (CardPackColors, default, Vector3.One);
        CardPackColor = node.Get<CardPackColorInfo>();
    }

    /// <summary>By the local clock: 0 for the day, 1 for the evening, 2 for the night.</summary>
    public int getTimeZone() => Clock.Now.Hour switch
    {
        >= 6 and < 17 => 0,
        >= 17 and < 20 => 1,
        _ => 2,
    };

    /// <summary>Grants so many a frame, for each of two purposes.</summary>
    public bool getTicket(int index, int max)
    {
        if (m_tickets[index] >= max) return false;
        m_tickets[index]++;
        return true;
    }

    /// <summary>These have nothing to do, and nothing in the game calls them.</summary>
    public void onMsg(Msg msg) { }
    public void resetData() { }
    public void printJobs() { }
}
