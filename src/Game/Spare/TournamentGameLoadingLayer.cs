namespace Game;

/// <summary>The tournament's own road into a game that is decided.</summary>
public sealed class TournamentGameLoadingLayer : GameLoadingLayer;
