using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>All clubs of players. What a request changed is written with its answer, or forgotten with its refusal.</summary>
sealed class ClubStore(Database database, GameServer server)
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS club (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL UNIQUE COLLATE NOCASE, login TEXT UNIQUE, secret BLOB, token BLOB UNIQUE, promised TEXT);
        INSERT OR IGNORE INTO sqlite_sequence (name, seq) SELECT 'club', 100000 WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence WHERE name = 'club');
        CREATE TABLE IF NOT EXISTS purchase (receipt TEXT PRIMARY KEY, club INTEGER NOT NULL, time INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS part (club INTEGER NOT NULL, name TEXT NOT NULL, data BLOB NOT NULL, PRIMARY KEY (club, name)) WITHOUT ROWID;
        """;

    readonly Dictionary<int, Club> clubs = [];
    readonly Dictionary<int, (Club Club, LocalText Name)> computers = [];
    readonly Dictionary<int, Luck> luck = [];

    public GameServer Server => server;
    /// <summary>It goes on after a refusal, so that nobody can ask for the same throw again.</summary>
    public Luck LuckOf(int club) => luck.TryGetValue(club, out var own) ? own : luck[club] = new(Dice.Mix(Server.Seed, (uint)club));
    /// <summary>Of whoever asks: clubs that nobody runs speak it.</summary>
    public string Language { get; set; } = "EN";

    public Club Get(int id)
    {
        if (clubs.TryGetValue(id, out var club)) return club;
        if (id is > 0 and <= ComputerClubs.Last)
        {
            if (!computers.TryGetValue(id, out var computer)) computers[id] = computer = (club = new(id, this), ComputerClubs.Fill(club));
            (computer.Club.Profile.Name, computer.Club.Profile.Language) = (computer.Name.In(Language), Language);
            return computer.Club;
        }
        if (database.Get("SELECT 1 FROM club WHERE id = $0", id) is null) throw new Refusal("NOT_EXIST_TEAM");
        return clubs[id] = new(id, this);
    }

    public Club? Find(string column, object? value) => database.Get($"SELECT id FROM club WHERE {column} = $0", value) is long id ? Get((int)id) : null;

    /// <summary>The name must be free.</summary>
    public Club Found(string name, string login, byte[]? secret)
    {
        database.Run("INSERT INTO club (name, login, secret) VALUES ($0, $1, $2)", name, login, secret);
        return Find("login", login)!;
    }

    public bool IsFree(string name) => database.Get("SELECT 1 FROM club WHERE name = $0", name) is null && !Managers.Clubs(server).Any(id => Managers.NameOf(server, id).Is(name));
    /// <summary>The clubs with an account whose name has this in it.</summary>
    public List<int> Named(string text) => database.All("SELECT id, name FROM club WHERE login IS NOT NULL AND login NOT LIKE 'guest/%' ORDER BY name", r => (Id: r.GetInt32(0), Name: r.GetString(1)))
        .FindAll(c => c.Name.Contains(text, StringComparison.OrdinalIgnoreCase)).ConvertAll(c => c.Id);
    /// <summary>All that somebody can enter.</summary>
    public List<Club> WithLogin() => database.All("SELECT id FROM club WHERE login IS NOT NULL", r => r.GetInt32(0)).ConvertAll(Get);
    public void Set(Club club, string column, object? value) => database.Run($"UPDATE club SET {column} = $0 WHERE id = $1", value, club.Id);
    public byte[]? Secret(Club club) => database.Get("SELECT secret FROM club WHERE id = $0", club.Id) as byte[];

    /// <summary>A new session for this club; an older one ends.</summary>
    public string Admit(Club club)
    {
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(48));
        Set(club, "token", Hash(token));
        return token;
    }

    /// <summary>Whether no account is linked to the club.</summary>
    public bool IsGuest(Club club) => database.Get("SELECT 1 FROM club WHERE id = $0 AND login LIKE 'guest/%'", club.Id) is not null;

    /// <summary>Whether this is the hash of the uid that the club is entered with.</summary>
    public bool IsAccount(Club club, string hash) =>
        database.Get("SELECT login FROM club WHERE id = $0", club.Id) is string login && (login.StartsWith("guest/", StringComparison.Ordinal) ? login[6..] : Convert.ToHexString(Hash(login["account/".Length..]))) == hash;

    /// <summary>False for a purchase that some club has been credited with already.</summary>
    public bool Redeem(Club club, string order) => database.Run("INSERT OR IGNORE INTO purchase VALUES ($0, $1, $2)", order, club.Id, Server.Clock.Now) == 1;

    /// <summary>Tokens and login keys are kept only in this form.</summary>
    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    internal byte[]? Load(int club, string part) => database.Get("SELECT data FROM part WHERE club = $0 AND name = $1", club, part) as byte[];
    internal void Store(int club, string part, byte[] data) =>
        database.Run("INSERT INTO part VALUES ($0, $1, $2) ON CONFLICT DO UPDATE SET data = excluded.data", club, part, data);

    public void Save()
    {
        foreach (var club in clubs.Values) club.Save();
    }

    public void Forget() => clubs.Clear();

    /// <summary>A computer club's name in every language.</summary>
    public LocalText NameOf(int computer)
    {
        Get(computer);
        return computers[computer].Name;
    }

    /// <summary>Computer clubs that changed are made anew when somebody needs them.</summary>
    public void Renew(IEnumerable<int> ids)
    {
        foreach (var id in ids) computers.Remove(id);
    }
}
