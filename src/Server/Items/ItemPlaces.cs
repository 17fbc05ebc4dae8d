namespace Server;

/// <summary>Where in the game things are used.</summary>
sealed class ItemPlaces
{
    public LocalText Text;
    public ItemPlace[] Places = [];

    /// <summary>Nothing for what is used where it lies.</summary>
    public static string Of(Club club, string code)
    {
        var table = club.Tables.Read<ItemPlaces>("item-places");
        return Array.Find(table.Places, p => Array.Exists(p.Items, i => code.StartsWith(i, StringComparison.Ordinal))) is { } place ? table.Text.Fill("place", place.Name).In(club.Profile.Language) : "";
    }

    /// <summary>A screen with the beginnings of the codes that it takes.</summary>
    public sealed class ItemPlace
    {
        public string[] Items = [];
        public LocalText Name;
    }
}
