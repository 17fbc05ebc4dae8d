using Engine;
using Game;
using SkiaSharp;

namespace Gallery;

/// <summary>Big cards of every kind from both sides: fielders and pitchers by turns.</summary>
static class CardSheet
{
    const int Columns = 3, Width = 520, Height = 390, HalfPair = 128;

    public static SKImage Draw(Options options)
    {
        var kinds = Enum.GetValues<PlayerType>().Where(k => k != PlayerType.NONE).ToList();
        using var surface = SKSurface.Create(new SKImageInfo((int)(Columns * Width * options.Scale), (int)((kinds.Count + Columns - 1) / Columns * Height * options.Scale)));
        surface.Canvas.Clear(new SKColor(0xff060d14));
        var content = options.Stage().Content;
        for (int i = 0; i < kinds.Count; i++)
        {
            var stage = options.Stage(content);
            GameContent.SignIn();
            var card = Player(kinds[i], i % 2 == 0 ? PlayerCategory.PLAYER_CATEGORY_FIELDER : PlayerCategory.PLAYER_CATEGORY_PITCHER, i);
            Show(card, -HalfPair);
            Show(card, HalfPair).ClickCard();
            using var picture = Pictures.After(stage, options);
            var middle = SKRect.Create((picture.Width - Width * options.Scale) / 2, (picture.Height - Height * options.Scale) / 2, Width * options.Scale, Height * options.Scale);
            surface.Canvas.DrawImage(picture, middle, SKRect.Create(i % Columns * Width * options.Scale, i / Columns * Height * options.Scale, middle.Width, middle.Height), new SKSamplingOptions(SKFilterMode.Nearest));
        }
        return surface.Snapshot();
    }

    static PlayerCardBig Show(TeamPlayer player, float x)
    {
        var node = Templates.Current.Create("bigPlayerCard");
        node.LocalPosition = new(x, 0, 0);
        var card = node.Get<PlayerCardBig>()!;
        card.SetInfo(new(player, "ALL", 0, true, true));
        return card;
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
