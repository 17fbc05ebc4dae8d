namespace Game;

/// <summary>Shows one card in all its sizes.</summary>
public sealed class CardRenewalTestLayer : Component
{
    [Node] PlayerCardBig m_big = null!;
    [Node] PlayerCardLarge m_large = null!;
    [Node] PlayerCardAlbum m_album = null!;
    [Node] PlayerCardSmall m_small = null!;

    protected override void OnStart()
    {
        var info = new PlayerCardInfo(CreatePlayer(), PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL, 0, true, true);
        m_big.SetInfo(info);
        m_large.SetInfo(info);
        m_album.SetInfo(info);
        m_small.SetInfo(new(info.player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_ALL));
    }

    public static TeamPlayer CreatePlayer() => new()
    {
        playerType = PlayerType.FA, year = 2016, name = "Jelko Albamira", imgPath = "person/1693/LAD_2.png", bNew = true, teamCode = "LAD", upgradeCnt = 5, expCnt = 3,
        playerCategory = PlayerCategory.PLAYER_CATEGORY_FIELDER, power = 74, contact = 81, speed = 62, battingEye = 77, df = 70,
    };
}
