namespace Game;

/// <summary>Which page of the player album is open, and which kinds of cards it shows. It stays on this machine.</summary>
public sealed class AlbumFilter
{
    public const string Clubs = "CLUB", Franchise = "FRANCHISE", AmericanLeague = "AL", NationalLeague = "NL";
    static readonly (PlayerType Type, string Key)[] keys =
        [(PlayerType.NORMAL, "paTypeNormal"), (PlayerType.SPECIAL, "paTypeSpceial"), (PlayerType.MONSTER, "paTypeMonster"), (PlayerType.ULTIMATE, "paTypeUltimate")];

    public string page = Clubs, teamCode = "";
    public int year, month;
    /// <summary>The last month that has an album.</summary>
    public (int Year, int Month) newest;
    /// <summary>The months that can have one; all if there are none here.</summary>
    public List<int> months = [];
    /// <summary>Cards by club, league or month, and year, for the choice of a page.</summary>
    public Dictionary<string, int> known = [];
    /// <summary>The pages whose reward waits, by the same names.</summary>
    public List<string> rewards = [];
    public List<PlayerType> kinds = [.. keys.Select(k => k.Type)];

    public static AlbumFilter Load(PlayerAlbum album)
    {
        var store = KivUserDefault.Instance;
        return new()
        {
            page = album.IsAllStar ? album.leagueCode : store.GetBoolForKey("paTypeFranchise") ? Franchise : Clubs, year = album.year, known = album.knownCnts, rewards = album.rewardPages,
            teamCode = album.teamCode != "" ? album.teamCode : store.GetStringForKey("paTeamCode"), kinds = [.. keys.Where(k => !store.HasKey(k.Key) || store.GetBoolForKey(k.Key)).Select(k => k.Type)],
        };
    }

    public bool HasPageOf(AlbumFilter other) => (page, teamCode, year) == (other.page, other.teamCode, other.year);
    public bool IsLike(AlbumFilter other) => HasPageOf(other) && kinds.ToHashSet().SetEquals(other.kinds);

    public void Save()
    {
        var store = KivUserDefault.Instance;
        if (teamCode != "") store.SetStringForKey("paTeamCode", teamCode);
        store.SetIntForKey("paYear", year);
        store.SetBoolForKey("paTypeFranchise", page == Franchise);
        store.SetBoolForKey("allstarAL", page == AmericanLeague);
        store.SetBoolForKey("allstarNL", page == NationalLeague);
        SaveKinds();
    }

    /// <summary>Who didn't choose another page still comes to the usual one next time.</summary>
    public void SaveKinds()
    {
        foreach (var (type, key) in keys) KivUserDefault.Instance.SetBoolForKey(key, kinds.Contains(type));
    }

    /// <summary>Kinds that can't be chosen are always there.</summary>
    public bool Shows(PlayerType type) => type is PlayerType.ACE or PlayerType.LIVE || (page == Franchise ? type == PlayerType.FRANCHISE : kinds.Contains(type));
}
