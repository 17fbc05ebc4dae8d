namespace Game;

/// <summary>The album of all classic players.</summary>
public sealed class ClassicAlbumMainLayer : AlbumLayer
{
    [Node] Label m_lbCollectCnt = null!;
    [Node] Sprite m_sprCollectGauge = null!;

    protected override void ShowCover() => ShowCount(m_lbCollectCnt, m_sprCollectGauge, Album.getPlayerCnt());

    public override void Request() => KivNetAPI.GetClassicPlayerAlbum(this, SetInfo, UILobby.Instance.ProcessErrorPreview);

    internal override void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.setWishClassicPlayer(null, playerId, isWish, success, error);
    internal override void Scout(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ClassicScoutPlayer(null, playerId, isWish, success, error);

    void onWishListBtnClick() => KivNetAPI.getWishClassicPlayers(this, Leaving(UILobby.Instance.processWishClassic));

    void OnClickHelp() => Help("CL_HelpClassicPlayerTap_001");
}
