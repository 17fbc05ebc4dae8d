using Engine;
using Game;
using SkiaSharp;

namespace Gallery;

/// <summary>Cards of every kind in every size, the big ones from both sides: fielders and pitchers by turns.</summary>
static class CardSheet
{
    const int Columns = 3, Width = 640, Height = 390;

    public static SKImage Draw(Options options)
    {
        var kinds = Enum.GetValues<PlayerType>().Where(k => k != PlayerType.NONE).ToList();
        using var surface = SKSurface.Create(new SKImageInfo((int)(Columns * Width * options.Scale), (int)((kinds.Count + Columns - 1) / Columns * Height * options.Scale)));
        surface.Canvas.Clear(Pictures.Night);
        var content = options.Stage().Content;
        for (int i = 0; i < kinds.Count; i++)
        {
            var stage = options.Stage(content);
            GameContent.SignIn();
            var card = Player(kinds[i], i % 2 == 0 ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER, i);
            var info = new PlayerCardInfo(card, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, 0, true, true);
            Show("bigPlayerCard", -190).Get<PlayerCardBig>()!.SetInfo(info);
            var turned = Show("bigPlayerCard", 58).Get<PlayerCardBig>()!;
            turned.SetInfo(info);
            turned.ClickCard();
            Show("largePlayerCard", 245, 94).Get<PlayerCardLarge>()!.SetInfo(info);
            Show("albumPlayerCard", 245, -46).Get<PlayerCardAlbum>()!.SetInfo(info);
            Show("smallPlayerCard", 245, -142).Get<PlayerCardSmall>()!.SetInfo(new(card, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_ALL));
            using var picture = Pictures.After(stage, options);
            var middle = SKRect.Create((picture.Width - Width * options.Scale) / 2, (picture.Height - Height * options.Scale) / 2, Width * options.Scale, Height * options.Scale);
            surface.Canvas.DrawImage(picture, middle, SKRect.Create(i % Columns * Width * options.Scale, i / Columns * Height * options.Scale, middle.Width, middle.Height), new SKSamplingOptions(SKFilterMode.Nearest));
        }
        return surface.Snapshot();
    }

    static Node Show(string template, float x, float y = 0)
    {
        var node = Templates.Current.Create(template);
        node.LocalPosition = new(x, y, 0);
        return node;
    }

    static TeamPlayer Player(PlayerType kind, PlayerCategory category, int number)
    {
        var players = GameContext.Instance.GetRoster()!.players.Where(p => p.playerCategory == category).ToList();
        var player = players[number % players.Count].Clone();
        player.playerType = kind;
        player.upgradeCnt = number + 3;
        return player;
    }
}
