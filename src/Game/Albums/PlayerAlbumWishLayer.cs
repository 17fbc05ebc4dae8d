namespace Game;

/// <summary>The wishes of the player album.</summary>
public sealed class PlayerAlbumWishLayer : AlbumWishLayer
{
    const int Most = 50;

    [Node] Label m_lbTotalCnt = null!, m_lbUltimateCnt = null!, m_lbMonsterCnt = null!, m_lbFranchiseCnt = null!, m_lbSpecialCnt = null!, m_lbNormalCnt = null!, m_lbPreviewCnt = null!, m_lbHint = null!;

    protected override void ShowCover()
    {
        ShowCount(m_lbTotalCnt, null, (Most, Album.players.Count));
        foreach (var (label, type) in new[] { (m_lbUltimateCnt, PlayerType.ULTIMATE), (m_lbMonsterCnt, PlayerType.MONSTER), (m_lbFranchiseCnt, PlayerType.FRANCHISE),
            (m_lbSpecialCnt, PlayerType.SPECIAL), (m_lbNormalCnt, PlayerType.NORMAL), (m_lbPreviewCnt, PlayerType.PREVIEW) }) label.Text = $"{Album.getPlayerCnt(type).All}";
        m_lbHint.Id = Album.players.TrueForAll(Shows) || !Album.players.Exists(Shows) ? "Album_WishHint" : "Album_WishHintLive";
    }

    // Live cards only count here: the live album has a list of them.
    protected override bool Shows(PlayerAlbumItem player) => player.playerType != PlayerType.PREVIEW;
    protected override string WhyEmpty => Album.players.Count > 0 && !Album.players.Exists(Shows) ? "live" : base.WhyEmpty;

    public override void Request() => KivNetAPI.GetWishPlayers(this, SetInfo);
}
