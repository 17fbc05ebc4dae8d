namespace Game;

/// <summary>One page of an album: a club's year, the all-stars of a league, a month, a live book, all classics, or the wishes.</summary>
public sealed class PlayerAlbum(JsonNode? data)
{
    public readonly string teamCode = data.GetOrDefault("teamCode", ""), leagueCode = data.GetOrDefault("leagueCode", ""), name = data.GetOrDefault("name", "");
    public readonly int year = JsonUtils.GetInt(data, "year"), month = JsonUtils.GetInt(data, "month");
    /// <summary>The last month that has an album; if it isn't told, that is the end of this year.</summary>
    public readonly (int Year, int Month) newest = JsonUtils.GetInt(data, "seasonMonth") is > 0 and var last ? (Math.Max(JsonUtils.GetInt(data, "year"), JsonUtils.GetInt(data, "seasonYear")), last) : (JsonUtils.GetInt(data, "year"), 12);
    /// <summary>The months that are played in; none if it isn't told.</summary>
    public readonly List<int> seasonMonths = JsonUtils.GetInts(data, "seasonMonths");
    public readonly bool isRewardExist = JsonUtils.GetBool(data, "rewardExist");
    /// <summary>How many cards fill the page; 0 once the reward is taken, and less if it isn't told.</summary>
    public readonly int rewardCnt = data.GetOrDefault("rewardCnt", -1);
    public readonly string liveBadgeCode = data.GetOrDefault("liveBadgeCode", "");
    public readonly bool hasLiveBadge = JsonUtils.GetBool(data, "hasLiveBadge");
    public readonly int liveBadgeMinPlayerCnt = JsonUtils.GetInt(data, "liveBadgeMinPlayerCnt");
    public readonly List<PlayerAlbumItem> players = Sort(Read(data));

    /// <summary>How many cards of each club's page the player has had, by the code of the club or league, and year.</summary>
    public readonly Dictionary<string, int> knownCnts = JsonUtils.GetNode(data, "knownCnts") is JsonObject counts ? counts.ToDictionary(c => c.Key, c => JsonUtils.GetInt(counts, c.Key)) : [];

    /// <summary>The pages whose reward can be taken, by the same names.</summary>
    public readonly List<string> rewardPages = JsonUtils.GetList(data, "rewardPages", p => (string)p!);

    /// <summary>How many wishes the list of these cards has, and how many it can have; 0 if it isn't told.</summary>
    public int wishCnt = JsonUtils.GetInt(data, "wishCnt");
    public readonly int wishLimit = JsonUtils.GetInt(data, "wishLimit");

    public bool IsAllStar => leagueCode != "";
    public bool HasMoreThanBadgePlayer => liveBadgeMinPlayerCnt > 0 && players.Count(p => p.isActivated) >= liveBadgeMinPlayerCnt;

    /// <summary>How many cards of a kind there are, and how many the club has had.</summary>
    public (int All, int Known) getPlayerCnt(params ReadOnlySpan<PlayerType> types)
    {
        int all = 0, known = 0;
        foreach (var player in players)
        {
            if (types.Length > 0 && !types.Contains(player.playerType)) continue;
            all++;
            if (player.isActivated) known++;
        }
        return (all, known);
    }

    public int getTicketCnt(PlayerType type) => NameOf(type) is { } name ? JsonUtils.GetInt(data, $"{char.ToLowerInvariant(name[0])}{name[1..]}TicketCnt") : 0;
    public int getRescoutTicketCnt(PlayerType type) => NameOf(type) is { } name ? JsonUtils.GetInt(data, $"rescout{name}TicketCnt") : 0;

    /// <summary>The real season behind a card, where the album tells it.</summary>
    public PlayerRealRecord? GetRecord(int playerId) => JsonUtils.GetList(data, "realRecords", r => new PlayerRealRecord(r)).Find(r => r.playerId == playerId);

    static string? NameOf(PlayerType type) => type switch
    {
        PlayerType.NORMAL => "Normal", PlayerType.SPECIAL => "Special", PlayerType.MONSTER => "Monster", PlayerType.FRANCHISE or PlayerType.ACE => "Ace",
        PlayerType.PREVIEW => "Preview", PlayerType.CLASSIC => "Classic", PlayerType.ULTIMATE => "Ultimate", _ => null,
    };

    // A live book tells its wishes beside the cards.
    static List<PlayerAlbumItem> Read(JsonNode? data)
    {
        var wishes = JsonUtils.GetList(data, "wishPlayerIds", id => $"{id}");
        List<PlayerAlbumItem> players = [.. JsonUtils.GetList(data, "players", p => new PlayerAlbumItem(p)), .. JsonUtils.GetList(data, "seasonPlayers", p => new PlayerAlbumItem(p))];
        foreach (var player in players) player.isWish |= wishes.Contains($"{player.playerId}");
        return players;
    }

    // The strongest first, then by position and name. Each card's figures are worked out once.
    static List<PlayerAlbumItem> Sort(List<PlayerAlbumItem> players)
    {
        var collation = LanguageManager.Instance.Collation;
        var keys = players.ConvertAll(p => (Overall: -p.GetOverall(StatType.STAT_TYPE_NATIVE), p.playerCategory, Position: p.GetIdxParserPosName(), Player: p));
        keys.Sort((a, b) =>
        {
            int order = a.Overall.CompareTo(b.Overall);
            if (order == 0) order = a.playerCategory.CompareTo(b.playerCategory);
            if (order == 0) order = a.Position.CompareTo(b.Position);
            if (order == 0) order = collation.Compare(b.Player.name, a.Player.name);
            if (order == 0) order = b.Player.GetPriority().CompareTo(a.Player.GetPriority());
            return order != 0 ? order : a.Player.playerId.CompareTo(b.Player.playerId);
        });
        return keys.ConvertAll(k => k.Player);
    }
}
