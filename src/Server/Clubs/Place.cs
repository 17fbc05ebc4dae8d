namespace Server;

/// <summary>A card at a position of the field, such as "LF".</summary>
public readonly record struct Place(string Pos, int Card);
