namespace Game;

/// <summary>The pages that tell odds and rules.</summary>
public enum PROB_URL_TYPE { SCOUT, SKILL, UPGRADE, POLICY, TRAINING, LIVE, PLAYER_KOREA }
