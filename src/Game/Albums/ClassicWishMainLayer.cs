namespace Game;

/// <summary>The classic players that the club wishes for.</summary>
public sealed class ClassicWishMainLayer : AlbumWishLayer
{
    [Node] Label m_lbCount = null!;

    protected override void ShowCover() => m_lbCount.Text = $"{Album.players.Count}";

    public override void Request() => KivNetAPI.getWishClassicPlayers(this, SetInfo);

    internal override void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.setWishClassicPlayer(null, playerId, isWish, success, error);
    internal override void Scout(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ClassicScoutPlayer(null, playerId, isWish, success, error);
}
