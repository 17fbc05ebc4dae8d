using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>The text of a module's answer: values with tabs between them. A value that is missing or no number makes it invalid.</summary>
public sealed class ModuleAnswer(string? text)
{
    readonly string[] fields = text?.Split('\t') ?? [];

    public int Count => fields.Length;

    /// <summary>Hands the answer to the reader. One that lacks a field, or has no number where one belongs, is dropped.</summary>
    public static void Read(string? text, Action<ModuleAnswer> reader)
    {
        var answer = new ModuleAnswer(text);
        try
        {
            reader(answer);
        }
        catch (InvalidFieldException e)
        {
            LegacyLog.LogWarning($"an answer was dropped: {e.Message}");
        }
    }

    public string Text(int field) => field < fields.Length ? fields[field] : throw new InvalidFieldException($"there is no field {field}");

    /// <summary>All fields, as many as full rows have.</summary>
    public string[] Texts(int rowLength = 1) =>
        Count > 0 && Count % rowLength == 0 ? fields : throw new InvalidFieldException($"{Count} fields don't fill rows of {rowLength}");

    /// <summary>All from this field on, tabs included.</summary>
    public string Rest(int field) => field < Count ? string.Join('\t', fields[field..]) : throw new InvalidFieldException($"there is no field {field}");

    public int Number(int field) => Number<int>(field);
    public long Long(int field) => Number<long>(field);

    T Number<T>(int field) where T : INumber<T> =>
        T.TryParse(Text(field), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : throw new InvalidFieldException($"field {field} is no number");

    sealed class InvalidFieldException(string message) : Exception(message);
}
