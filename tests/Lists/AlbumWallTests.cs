/*
 * Scrolls through an album of ten thousand cards and checks that neither the bytes held by
 * pictures nor the number of card items grows with the album.
 */
namespace Tests;

public sealed class AlbumWallTests : SceneTest
{
    [Fact]
    public void An_album_of_ten_thousand_cards_keeps_only_the_pictures_it_needs()
    {
        const int cards = 10_000;
        // 20 << 20 is 20 times 1,048,576, or 20,971,520 bytes.
        const long most = 20 << 20;
        var look = stage.Content.Look;
        long others = look.Bytes;               // pictures are kept from test to test
        var layer = GameContent.Show("PlayerAlbumLayer").Get<PlayerAlbumLayer>()!;
        var page = Sample("PlayerAlbumLayer");
        var players = page["players"]!.AsArray();
        // The index trails the end of the growing array, so the sample's players are copied round
        // and round, each copy with its own id.
        for (int i = 0; players.Count < cards; i++)
        {
            var copy = players[i]!.DeepClone();
            copy["playerId"] = 100_000_000 + i;
            players.Add(copy);
        }
        layer.SetInfo(page);
        for (int i = 0; i < 60; i++)
        {
            layer.Node.GetBelow<KivFastMultiGrid>()!.m_KivScrollView!.SetDragAmount(0, i / 60f, false);
            Run(.05f);
            _ = PixelAt(500, 300);
            Assert.InRange(look.Bytes, 1, others + most);
        }
        Assert.InRange(layer.Node.All<PlayerAlbumItemInfo>().Count, 18, 60);
    }
}
