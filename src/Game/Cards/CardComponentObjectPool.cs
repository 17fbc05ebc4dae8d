namespace Game;

/// <summary>Keeps the elements of cards that no card uses.</summary>
public sealed class CardComponentObjectPool : SingletonBehaviour<CardComponentObjectPool>
{
    public const int DEFAULT_POOL_SIZE = 20, SMALL_CARD_POOL_SIZE = 10, LARGE_CARD_POOL_SIZE = 22, BIGFRONT_CARD_POOL_SIZE = 8, BIGBACK_CARD_POOL_SIZE = 4, ALBUM_CARD_POOL_SIZE = 27;
    const string Root = "cardroooooot";

    Node? _goRootFolder;
    readonly Dictionary<string, Pool> pools = [];
    readonly Dictionary<string, Node> _dictFolder = [];
    readonly Dictionary<CARD_SIZE_TYPE, int> _dictPoolSize = [];

    public static new CardComponentObjectPool Instance => GetOrCreateInstance();

    protected override void OnCreate()
    {
        base.OnCreate();
        InitDictionaryPoolSize();
    }

    public void InitDictionaryPoolSize()
    {
        _dictPoolSize[CARD_SIZE_TYPE.SMALL] = SMALL_CARD_POOL_SIZE;
        _dictPoolSize[CARD_SIZE_TYPE.LARGE] = LARGE_CARD_POOL_SIZE;
        _dictPoolSize[CARD_SIZE_TYPE.BIGFRONT] = BIGFRONT_CARD_POOL_SIZE;
        _dictPoolSize[CARD_SIZE_TYPE.BIGBACK] = BIGBACK_CARD_POOL_SIZE;
        _dictPoolSize[CARD_SIZE_TYPE.ALBUM] = ALBUM_CARD_POOL_SIZE;
    }

    public void InitFolder(string name)
    {
        if (_goRootFolder == null) _goRootFolder = new(Root, Node);
        if (!_dictFolder.ContainsKey(name)) _dictFolder[name] = new(name, _goRootFolder);
    }

    public void Init(string name, int count)
    {
        InitFolder(name);
        if (!pools.ContainsKey(name)) pools[name] = new(name, count, _dictFolder[name]);
    }

    public Node? Spawn(string name)
    {
        Init(name, DEFAULT_POOL_SIZE);
        return pools[name].Spawn();
    }

    public void Despawn(Node obj)
    {
        var member = obj.Get<PoolMember>();
        if (member != null)
        {
            member.myPool!.Despawn(obj);
            return;
        }
        LegacyLog.Log($"Object '{obj.Name}' wasn't spawned from a pool. Destroying it instead.");
        obj.Destroy();
    }

    public void Preload(string name, int count)
    {
        Init(name, count);
        var made = new List<Node>();
        for (int i = 0; i < count; i++)
        {
            var node = pools[name].Spawn();
            if (node != null) made.Add(node);
        }
        foreach (var node in made) pools[name].Despawn(node);
    }

    /// <summary>An element of several sizes is made once, for the first of them.</summary>
    public void PreloadTotal(CardTotalGroup cardTotalGroup)
    {
        foreach (var (size, group) in cardTotalGroup.dict)
            foreach (var name in group.listPlayerType.SelectMany(kind => kind.listComponent))
                if (!pools.ContainsKey(name)) Preload(name, _dictPoolSize[size]);
    }

    /// <summary>What is on a card now is never lent out again.</summary>
    public new void Destroy()
    {
        foreach (var pool in pools.Values) pool.Destroy();
        pools.Clear();
    }
}
