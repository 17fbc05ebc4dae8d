namespace Game;

/// <summary>An owned card became better by another copy of it.</summary>
public sealed class PlayerGetPopup_Result_Upgrade : PlayerGetPopup_Result_Merged
{
    const string ANIMATION_NAME_DEFAULT = "playerGetPopup_result_upgrade", ANIMATION_NAME_CLASSIC = "playerGetPopup_result_upgradeClassic",
        ANIMATION_NAME_PREVIEW = "playerGetPopup_result_upgradePreview", ANIMATION_NAME_ULTIMATE = "playerGetPopup_result_upgradeUltimate";

    [Node] KivSpriteChanger m_sprChangerStats = null!, m_sprChangerUpgradeUltimateCnt = null!;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, bool isOriLock, TeamPlayer oldPlayer, Player player, TeamPlayer newPlayer, int upgradeCnt, int upgradeStat, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_Upgrade>("playerGetPopup_result_upgrade", okHandler, lockHandler, isAccumulate).SetInfo(isOriLock, oldPlayer, player, newPlayer, upgradeCnt, upgradeStat);

    public void SetInfo(bool isOriLock, TeamPlayer oldPlayer, Player player, TeamPlayer newPlayer, int upgradeCnt, int upgradeStat)
    {
        Fill(isOriLock, oldPlayer, player, newPlayer, upgradeCnt);
        m_sprChangerStats.SetSprite($"{upgradeStat}");
    }

    public void ShowSample(JsonNode data)
    {
        data["type"] = PlayerGet.PLAYER_GET_TYPE_UPGRADE;
        var got = new PlayerGet(data);
        SetInfo(false, got.oldPlayer!, got.player!, got.newPlayer!, got.newPlayer!.upgradeCnt, GameConstant.GetUpgradeStat(got.newPlayer.playerType));
    }

    protected override string Kind(PlayerType type) => type == PlayerType.ULTIMATE ? "ultimate" : base.Kind(type);
    protected override KivSpriteChanger CountOf(PlayerType type) => type == PlayerType.ULTIMATE ? m_sprChangerUpgradeUltimateCnt : base.CountOf(type);

    protected override void ShowAnim() => Node.Get<ClipPlayer>()!.Play(_newPlayer.playerType switch
    {
        PlayerType.CLASSIC => ANIMATION_NAME_CLASSIC,
        PlayerType.PREVIEW => ANIMATION_NAME_PREVIEW,
        PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA => ANIMATION_NAME_ULTIMATE,
        _ => ANIMATION_NAME_DEFAULT,
    });
}
