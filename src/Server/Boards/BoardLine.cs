namespace Server;

/// <summary>A line of figures below a notice.</summary>
sealed record BoardLine(string name, string value, string hint = "", string picture = "");
