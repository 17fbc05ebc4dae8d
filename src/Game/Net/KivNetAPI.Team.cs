namespace Game;

// Team, lobby, inventory, post box and attendance.
public static partial class KivNetAPI
{
    /// <summary>GET /mailBox</summary>
    public static void GetPostBox(Component? handler, SuccessCallback? success) => Get("/mailBox", handler, success);

    /// <summary>POST /gifts/{teamGiftId}</summary>
    public static void ReceiveGift(Component? handler, int teamGiftId, string option, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/gifts/{teamGiftId}", new() { { "teamGiftId", teamGiftId }, { "option", option } }, handler, success, error);

    /// <summary>POST /mailBox/{teamMailId}</summary>
    public static void RecvPostBoxReward(Component? handler, int teamMailId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/mailBox/{teamMailId}", handler, success, error);

    /// <summary>POST /mailBox/@all</summary>
    public static void RecvAllPostBoxReward(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/mailBox/@all", handler, success, error);

    /// <summary>POST /gifts/@all</summary>
    public static void ReceiveAllGifts(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Post("/gifts/@all", handler, success, error);

    /// <summary>GET /tokenInventory</summary>
    public static Task GetTokenInventory(Component? handler, SuccessCallback? success) =>
        SendRequest(handler, "/tokenInventory", null, KivNet.HttpMethod.HttpMethodGet, success, null, null);
}
