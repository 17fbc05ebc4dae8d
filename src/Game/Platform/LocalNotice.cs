namespace Game;

/// <summary>What the player will be told at a time, in milliseconds since 1970.</summary>
public sealed record LocalNotice(int Id, string Title, string Message, long Due);
