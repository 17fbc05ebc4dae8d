namespace Script;

/// <summary>What a deck asks for, and how many players it counts; a deck of two clubs or seasons asks twice.</summary>
public sealed record DeckCond(string mainTeamCode, string mainDescr, int mainPlayerCnt, string subTeamCode = "", string subDescr = "", int subPlayerCnt = 0);
