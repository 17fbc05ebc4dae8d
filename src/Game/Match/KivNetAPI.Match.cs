namespace Game;

// The classic mode, whose games come from the server alone.
public static partial class KivNetAPI
{
    public static void GetClassic(Component? handler, SuccessCallback? success, OnMsgCallback? onMsg = null) =>
        Get("/classic", handler, success, onMsg: onMsg);
}
