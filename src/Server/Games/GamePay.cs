namespace Server;

/// <summary>What a game brings, as tables write it.</summary>
public sealed class GamePay
{
    public Good[] Win = [], Draw = [], Loss = [];

    public Good[] Of(BallGame game, Club club) => game.Winner is not { } winner ? Draw : winner.Club == club ? Win : Loss;
}
