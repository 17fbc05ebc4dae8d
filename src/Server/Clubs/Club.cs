namespace Server;

/// <summary>A player's club: its ledger, its cards and what each feature keeps about it.</summary>
public sealed partial class Club
{
    readonly ClubStore store;
    readonly Dictionary<Type, Kept> parts = [];

    internal Club(int id, ClubStore store) => (Id, this.store) = (id, store);

    public int Id { get; }
    /// <summary>Nobody runs it, and nothing about it is kept.</summary>
    public bool IsComputer => ComputerClubs.Has(Id);
    public Profile Profile => Part<Profile>();
    public Lineup Lineup => Part<Lineup>();
    internal GameServer Server => store.Server;
    internal World World => store.Server.World;
    internal Tables Tables => store.Server.Tables;
    internal JsonElement Constants => store.Server.Constants;
    public Luck Luck => store.LuckOf(Id);
    internal long Now => store.Server.Clock.Now;

    /// <summary>What a feature keeps about the club: any class with public fields. Changes are saved with the answer, under the names of the class and its fields.</summary>
    public T Part<T>() where T : class, new()
    {
        if (!parts.TryGetValue(typeof(T), out var part))
        {
            var saved = IsComputer ? null : store.Load(Id, RowOf(typeof(T)));
            parts[typeof(T)] = part = new(saved is null ? new T() : JsonSerializer.Deserialize<T>(saved, Json.Kept)!, saved);
        }
        return (T)part.Use();
    }

    // A nested class has its outer one's name too, so that no two features share a row.
    static string RowOf(Type type) => type.FullName![(type.Namespace!.Length + 1)..];

    internal void Save()
    {
        if (IsComputer) return;
        // Whoever had the cards in hand may have made the team better than ever.
        if (parts.TryGetValue(typeof(Lineup), out var cards) && cards.IsUsed && Lineup.Startings.Count > 0) Lineup.HighOverall = HighOverall;
        foreach (var (type, part) in parts)
            if (part.Changes() is { } data) store.Store(Id, RowOf(type), data);
    }
}
