namespace Server;

/// <summary>The kinds of card, by the numbers that the client gives them.</summary>
public enum CardKind { Normal, Season, Special, Monster, Preview, Franchise, Ace, Live, Fa, Classic, Ultimate, UltimateFa }
