namespace Game;

/// <summary>Puts cards together: the layout files tell which elements a card of a size and kind has, a pool lends them out.</summary>
public sealed class CardComponentGenerator : SingletonBehaviour<CardComponentGenerator>
{
    public const string FOLDER_PATH_DEVICE = "playerCardData/", FILE_NAME = "PlayerCardData", FILE_EXTENSION = ".txt";
    const char Header = '@';

    CardTotalGroup _cardTotalGroup = null!;

    public static new CardComponentGenerator Instance => GetOrCreateInstance();

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadTotalGroupDataFiles();
        RemakeTotalGroupData();
        CardComponentObjectPool.Instance.Node.SetParent(Node);
    }

    // ---- the layout

    public static string GetFolderPath() => FOLDER_PATH_DEVICE;
    public static string GetPath(CARD_SIZE_TYPE cardSizeType) =>
        $"{AppContext.Instance.GetPathForStreamingAssets()}{FOLDER_PATH_DEVICE}{FILE_NAME}_{cardSizeType}{FILE_EXTENSION}";

    public void LoadTotalGroupDataFiles()
    {
        _cardTotalGroup = LoadDataFiles();
        _cardTotalGroup.Node.SetParent(Node);
    }

    public static CardTotalGroup LoadDataFiles()
    {
        var all = new Node(nameof(CardTotalGroup)).Add<CardTotalGroup>();
        foreach (var size in Enum.GetValues<CARD_SIZE_TYPE>()) LoadDataFile(size, ref all);
        return all;
    }

    public static void LoadDataFile(CARD_SIZE_TYPE cardSizeType, ref CardTotalGroup cardTotalGroup)
    {
        var text = AppContext.Instance.LoadStreamingAssets(GetPath(cardSizeType));
        if (text != "") SetCardTotalByStringData(text.Split('\r', '\n'), ref cardTotalGroup);
    }

    /// <summary>A line with "@" begins the group of a size and kind; elements follow, one a line.</summary>
    public static void SetCardTotalByStringData(string[] datas, ref CardTotalGroup cardTotalGroup)
    {
        CardPlayerTypeGroup? group = null;
        foreach (var line in datas)
        {
            if (line.Contains(Header))
            {
                group = null;
                var parts = line.Split('_');
                if (parts.Length < 3 || !Enum.TryParse<CARD_SIZE_TYPE>(parts[1].ToUpperInvariant(), out var size) || !cardTotalGroup.dict.TryGetValue(size, out var sizeGroup))
                {
                    Stage.Log($"card layout: \"{line}\" names no size; its elements are left out");
                    continue;
                }
                // ULTIMATE_FA is the one kind with a stroke in its name
                group = new() { playerType = (parts.Length == 4 ? $"{parts[2]}_{parts[3]}" : parts[2]).ToUpperInvariant() };
                sizeGroup.listPlayerType.Add(group);
            }
            else if (line != "" && !line.Contains(' ')) group?.listComponent.Add(line);
        }
    }

    public void RemakeTotalGroupData()
    {
        foreach (var size in _cardTotalGroup.dict.Values)
        {
            if (size.GetCardPlayerTypeGroup(CardPlayerTypeGroup.PLAYER_TYPE_DEFAULT) is not { } common) continue;
            foreach (var type in Enum.GetNames<PlayerType>()) size.GetCardPlayerTypeGroup(type)?.RemakeComponentByCommonComponents(common.listComponent);
        }
    }

    public List<string> GetComponents(CARD_SIZE_TYPE cardSizeType, string playerType) => _cardTotalGroup.GetComponents(cardSizeType, playerType);

    // ---- cards

    /// <summary>The elements of a card, filled, below the record's parent.</summary>
    public List<BaseCardComponent> GenerateCardComponents(CARD_SIZE_TYPE cardSizeType, PlayerCardInfo info)
    {
        var names = GetComponents(cardSizeType, info.MyPlayer.playerType.ToString());
        var components = new List<BaseCardComponent>(names.Count);
        foreach (var name in names)
        {
            var node = CardComponentObjectPool.Instance.Spawn(name);
            if (node == null) continue;                 // the loader has told of the missing template
            node.SetParent(info.Parent);
            (node.LocalPosition, node.LocalScale, node.LocalAngles) = (Vector3.Zero, Vector3.One, Vector3.Zero);
            node.Layer = info.Parent!.Layer;
            node.Active = true;
            var component = node.Get<BaseCardComponent>();
            if (component == null)
            {
                Stage.Log($"!! card component missing !! {node}");
                continue;
            }
            component.SetInfo(info);
            components.Add(component);
        }
        return components;
    }

    public void ClearCardComponents(ref List<BaseCardComponent> cardComponents)
    {
        foreach (var component in cardComponents)
        {
            if (component == null) continue;
            component.Despawn();
            CardComponentObjectPool.Instance.Despawn(component.Node);
        }
        cardComponents.Clear();
    }

    /// <summary>Makes ready what the first screens need.</summary>
    public void LoadObjectPool()
    {
        CardComponentObjectPool.Instance.Destroy();
        CardComponentObjectPool.Instance.PreloadTotal(_cardTotalGroup);
    }
}
