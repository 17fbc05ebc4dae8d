namespace Server;

/// <summary>What a game brings, as tables write it.</summary>
public sealed class GamePay
{
    public Good[] Win = [], Draw = [], Loss = [];

    public Good[] Of(BallGame game, Club club) => game.ResultOf(club) switch { > 0 => Win, 0 => Draw, _ => Loss };
}
