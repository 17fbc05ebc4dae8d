namespace Game;

/// <summary>An owned card can grow further by another copy of it.</summary>
public sealed class PlayerGetPopup_Result_MaxLevelUp : PlayerGetPopup_Result_Merged
{
    const string ANIMATION_NAME_DEFAULT = "playerGetPopup_result_maxLv", ANIMATION_NAME_CLASSIC = "playerGetPopup_result_maxLvClassic",
        ANIMATION_NAME_PREVIEW = "playerGetPopup_result_maxLvPreview";

    [Node] Label label_beforeMaxLv = null!, label_afterMaxLv = null!;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, bool isOriLock, TeamPlayer oldPlayer, Player player, TeamPlayer newPlayer, int upgradeCnt, int upgradeStat, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_MaxLevelUp>("playerGetPopup_result_maxLvUp", okHandler, lockHandler, isAccumulate).SetInfo(isOriLock, oldPlayer, player, newPlayer, upgradeCnt, upgradeStat);

    public void SetInfo(bool isOriLock, TeamPlayer oldPlayer, Player player, TeamPlayer newPlayer, int upgradeCnt, int upgradeStat)
    {
        Fill(isOriLock, oldPlayer, player, newPlayer, upgradeCnt);
        (label_beforeMaxLv.Text, label_afterMaxLv.Text) = ($"{oldPlayer.maxLv + oldPlayer.bonusMaxLv}", $"{newPlayer.maxLv + newPlayer.bonusMaxLv}");
    }

    public void ShowSample(JsonNode data)
    {
        data["type"] = PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP;
        var got = new PlayerGet(data);
        SetInfo(false, got.oldPlayer!, got.player!, got.newPlayer!, got.newPlayer!.upgradeCnt, 0);
    }

    protected override void ShowAnim() => Node.Get<ClipPlayer>()!.Play(_newPlayer.playerType switch
    {
        PlayerType.CLASSIC => ANIMATION_NAME_CLASSIC,
        PlayerType.PREVIEW => ANIMATION_NAME_PREVIEW,
        _ => ANIMATION_NAME_DEFAULT,
    });
}
