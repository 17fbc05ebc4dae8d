namespace Game;

/// <summary>Keeps one parked node of each template that lists need often, so that they copy it instead of opening its bundle.</summary>
public sealed class SceneObjectPool : SingletonBehaviour<SceneObjectPool>
{
    /// <summary>A large card that is lent out.</summary>
    public sealed class _One
    {
        public bool m_isUsed;
        public Node? m_obj;
        public PlayerCardLarge? m_card;
    }

    static readonly Vector3 farAway = new(10000);
    static readonly string[] shared =
    [
        "bigPlayerCard", "largePlayerCard", "smallPlayerCard", "albumPlayerCard",
        "Go_feed_button", "Go_feed_button_link", "Go_feed_button_select2", "Go_feed_button_select3", "Go_feed_compare", "Go_feed_FA",
        "Go_feed_year_FA", "Go_feed_mission", "Go_feed_keyPlayer", "Go_feed_tournament_compare", "Go_feed_tournament_equipment", "Go_feed_tournament_otherSP", "Go_feed_tournament_sp",
        "ClanTierMark", "Go_topPlayerMark",
    ];

    readonly Dictionary<string, Node> m_objPools = [];
    readonly List<_One> m_lstLargeCardPools = [];

    protected override void OnStart() => initPoolObjects();

    public void initPoolObjects()
    {
        foreach (var key in shared) setObject(ContentLayout.BundleFor(key), key, false, false);
    }

    public void setObject(string assetBundleName, string key, bool isActive, bool offAni)
    {
        var template = AssetLoader.Instance.LoadFromFile(assetBundleName, key);
        if (template == null) return;
        var parked = template.Copy(Node);
        if (offAni) foreach (var c in parked.All<Component>().Where(c => c is ClipPlayer or AlphaTween)) c.Enabled = false;
        (parked.LocalPosition, parked.LocalScale, parked.Active) = (farAway, Vector3.One, isActive);
        m_objPools.Add(key, parked);
    }

    public Node? getObject(string key) => m_objPools.GetValueOrDefault(key);

    public _One? getLargCard()
    {
        var free = m_lstLargeCardPools.Find(one => !one.m_isUsed);
        if (free is not null) free.m_isUsed = true;
        return free;
    }

    public void back(_One one) { }

    /// <summary>Makes all anew, in the language of now.</summary>
    public void Reset()
    {
        foreach (var parked in m_objPools.Values) parked.Destroy();
        m_objPools.Clear();
        initPoolObjects();
    }
}
