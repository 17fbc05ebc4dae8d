namespace Game;

/// <summary>What a player learned in a game.</summary>
public sealed class PlayerExp(JsonNode? data)
{
    public readonly int playerId = JsonUtils.GetInt(data, "playerId"), lv = JsonUtils.GetInt(data, "lv"), maxLv = JsonUtils.GetInt(data, "maxLv"),
        exp = JsonUtils.GetInt(data, "exp"), nextExp = JsonUtils.GetInt(data, "nextExp"), gameExp = JsonUtils.GetInt(data, "gameExp"),
        momExp = JsonUtils.GetInt(data, "momExp");
    public readonly bool isLvUp = JsonUtils.GetBool(data, "lvUp"), isUseBooster = JsonUtils.GetBool(data, "useBooster");

    /// <summary>The game brings a new level, be it in the middle of it or at its end.</summary>
    public bool Rises(int bonusMaxLv) => isLvUp || nextExp > 0 && lv < maxLv + bonusMaxLv && exp + gameExp + momExp >= nextExp;

    public override string ToString() =>
        $"[PlayerExp] playerID : {playerId} / lv : {lv} / maxLV : {maxLv} / isLvUp : {isLvUp} / exp : {exp} / nextExp : {nextExp} / gameEXp :{gameExp} / momEXP : {momExp} / isUseBooster : {isUseBooster}";
}
