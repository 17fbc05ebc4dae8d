namespace Game;

// What has been seen of games, and the classic mode, whose games come from the server alone.
public static partial class KivNetAPI
{
    const string SeenGame = "seenGame";

    /// <summary>Who closes the program at a game's result has seen it: the next login says so, and the server doesn't show it again.</summary>
    public static void TellSeen(GameResultHeader game) => Stage.Current.Device.Settings.Set(SeenGame, $"{game.seed}");

    public static void GetClassic(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/classic", handler, success, onMsg: onMsg);
}
