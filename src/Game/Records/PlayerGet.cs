namespace Game;

/// <summary>A card that the club got, with its own card before and after.</summary>
public sealed class PlayerGet
{
    public const string PLAYER_GET_TYPE_NEW = "NEW", PLAYER_GET_TYPE_UPGRADE = "UPGRADE", PLAYER_GET_TYPE_REFUND = "REFUND",
        PLAYER_GET_TYPE_MIGRATION = "MIGRATION", PLAYER_GET_TYPE_FA_MIGRATION = "FA_MIGRATION", PLAYER_GET_TYPE_ADVANCE = "ADVANCE",
        PLAYER_GET_TYPE_MAXLEVELUP = "MAX_LV_UP";

    public string? type;
    public Player? player;
    public TeamPlayer? oldPlayer, newPlayer;
    /// <summary>Paid back for a card that the club had already.</summary>
    public int refundAp;
    public bool isWish;
    public string imgPath = "";
    /// <summary>So many of the pictured item; 0 if the answer doesn't tell.</summary>
    public int itemCnt;
    /// <summary>The code of the pack that it came out of; empty if it came by itself, none if the answer doesn't tell.</summary>
    public string? pack;
    public bool isCollection;
    public int contractAp;

    public PlayerGet() { }

    public PlayerGet(JsonNode? data)
    {
        type = JsonUtils.GetString(data, "type");
        player = JsonUtils.GetNode(data, "player") is { } card ? new(card) : new();
        if (type is PLAYER_GET_TYPE_UPGRADE or PLAYER_GET_TYPE_MIGRATION or PLAYER_GET_TYPE_FA_MIGRATION or PLAYER_GET_TYPE_ADVANCE or PLAYER_GET_TYPE_MAXLEVELUP)
        {
            (oldPlayer, newPlayer) = (Card("oldPlayer"), Card("newPlayer"));
            if (newPlayer.classicSkillBufStat > 0) oldPlayer.classicSkillBufStat = newPlayer.classicSkillBufStat;
        }
        if (type == PLAYER_GET_TYPE_NEW) newPlayer = Card("newPlayer");
        (refundAp, contractAp) = (JsonUtils.GetInt(data, "refundAp"), JsonUtils.GetInt(data, "contractAp"));
        (isWish, isCollection) = (JsonUtils.GetBool(data, "wish"), JsonUtils.GetBool(data, "collection"));
        (imgPath, itemCnt) = (JsonUtils.GetText(data, "imgPath"), JsonUtils.GetInt(data, "itemCnt"));
        if (JsonUtils.IsNotNull(data, "pack")) pack = JsonUtils.GetText(data, "pack");

        TeamPlayer Card(string key) => JsonUtils.GetNode(data, key) is { } node ? new(node) : new();
    }

    public bool IsOwned() => type is PLAYER_GET_TYPE_UPGRADE or PLAYER_GET_TYPE_REFUND;

    public override string ToString() =>
        $"[PlayerGet] :  / type : [{type}] / refundAp : [{refundAp}] / isWish : [{isWish}] / imgPath : [{imgPath}] / isCollection : [{isCollection}] / contractAp : [{contractAp}]"
        + (player is null ? "" : $" / [PLAYER] : {player}")
        + (oldPlayer is null ? "" : $" / [OLD PLAYER] : {oldPlayer}")
        + (newPlayer is null ? "" : $" / [NEW PLAYER] : {newPlayer}");
}
