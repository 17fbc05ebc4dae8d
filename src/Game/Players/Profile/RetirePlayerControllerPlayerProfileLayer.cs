namespace Game;

/// <summary>The way out of the club: a release for points, or for a franchise player whose career is over a farewell for tickets.</summary>
public sealed class RetirePlayerControllerPlayerProfileLayer : Component
{
    [Node] KivSwitch m_switchPlayerState = null!;
    [Node] KivButton m_btnRelease = null!, m_btnRetire = null!;
    PlayerProfileLayer layer = null!;
    bool isRetired;

    public void SetInfo(PlayerProfileLayer layer, bool isReleasable)
    {
        this.layer = layer;
        isRetired = IsRetiredPlayer(layer.CurrentPlayer);
        m_switchPlayerState.SetCase(isRetired ? "RETIRE" : "RELEASE");
        var why = WhyHeStays(layer.CurrentPlayer);
        m_btnRelease.SetEnable(isReleasable, why);
        m_btnRetire.SetEnable(isReleasable, why);
    }

    static string WhyHeStays(TeamPlayer player) =>
        GameContext.Instance.GetRoster().IsFirstPlayer(player.playerId) ? "PlayerAdvanceSelectLayer_011"
        : player.isInstructing ? "PlayerAdvanceSelectLayer_012"
        : GameContext.Instance.FaPlayerId == player.playerId ? "PlayerAdvanceSelectLayer_018"
        : player.isLock ? "PlayerAdvanceSelectLayer_013"
        : GameContext.Instance.GetRoster().MayLeave(player) ? "Profile_ElsewhereReleased" : "Profile_Stays";

    public static bool IsRetiredPlayer(Player player) => MetaInfoManager.Instance.GetMetaInfoRetiredFranchisePlayer()?.info.Exists(r => r.playerId == $"{player.playerId}") == true;

    void OnClickRelease()
    {
        KivNetAPI.GetInfoReleasePlayer(this, layer.CurrentPlayer.playerId, data =>
        {
            if (JsonUtils.IsEmpty(data, "ap")) return;              // no offer
            var name = CardTexts.Name(layer.CurrentPlayer, true);
            if (isRetired) PlayerRetireRewardItemConfirm.create(data, name, Release);
            else PlayerConfirm.create("playerRemoveConfirm", Release, JsonUtils.GetInt(data, "ap"), name);
        }, layer.OnRefused);
    }

    void OnClickRetire() => OnClickRelease();

    void Release() => KivNetAPI.ReleasePlayer(this, layer.CurrentPlayer.playerId, data =>
    {
        Popup.Instance.HideAll();
        GameContext.Instance.TakeTeam(data);
        GameContext.Instance.GetRoster().RemovePlayer(layer.CurrentPlayer.playerId);
        var farewell = isRetired ? LOCALIZINGID.commonPopup_playerRetire_001 : LOCALIZINGID.Pop_Player_Alert_004;
        CommonOKPopup.create(Texts.Of(farewell, CardTexts.Name(layer.CurrentPlayer, true)), layer.Leave, false);
    }, layer.OnRefused);
}
