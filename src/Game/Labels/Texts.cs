namespace Game;

/// <summary>The game's texts in the player's language, with values in their places.</summary>
public static class Texts
{
    /// <summary>The id itself where the table lacks it.</summary>
    public static string Of(string id, params object?[] values) => TextFormat.Fill(DataParser.Instance.getStringById(id), values);

    public static string Of(LOCALIZINGID id, params object?[] values) => Of(id.ToString(), values);

    /// <summary>One after another, with the mark of the player's language between them.</summary>
    public static string List(IEnumerable<string> texts) => string.Join(Of("Text_Between"), texts);

    /// <summary>Nothing where the table lacks the id, which the log then tells.</summary>
    public static string? Find(string id) => DataParser.Instance.GetStringData(id) is null ? null : DataParser.Instance.getStringById(id);
}
