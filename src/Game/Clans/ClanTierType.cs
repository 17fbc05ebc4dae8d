namespace Game;

/// <summary>How high a clan stands among the others.</summary>
public enum ClanTierType { NONE, BRONZE = 10, SILVER = 20, GOLD = 30, PLATINUM = 40, DIAMOND = 50, MASTER = 60 }
