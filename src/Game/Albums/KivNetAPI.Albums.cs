namespace Game;

// Albums and rankings.
public static partial class KivNetAPI
{
    public static void GetTotalrankMain(Component? handler, SuccessCallback? success) => Get("/totalRank", handler, success);

    public static void GetTotalrankSeasons(Component? handler, int page, SuccessCallback? success) =>
        Get($"/totalRank/seasons/@current?page={page}", handler, success);

    public static void GetTotalrankMonths(Component? handler, int page, SuccessCallback? success) =>
        Get($"/totalRank/months/@current?page={page}", handler, success);

    public static void GetTotalrankWinners(Component? handler, SuccessCallback? success) => Get("/totalRank/winners", handler, success);

    public static void GetLivePlayerAlbum(Component? handler, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/previewScout/album/{teamCode}", handler, success, error);

    public static void GetPlayerAlbum(Component? handler, SuccessCallback? success) => Get("/playerAlbum", handler, success);

    public static void GetPlayerAlbum(Component? handler, string teamCode, int year, bool isSeason, SuccessCallback? success) =>
        Get($"/playerAlbum/{teamCode}/{year}?isSeason={(isSeason ? "true" : "false")}", handler, success);

    public static void GetAllstarPlayerAlbum(Component? handler, string leagueCode, int year, SuccessCallback? success) =>
        Get($"/playerAlbum/allstar/{leagueCode}/{year}", handler, success);

    public static void GetSeasonPlayerAlbum(Component? handler, SuccessCallback? success) => Get("/seasonPlayerAlbum", handler, success);

    public static void GetSeasonPlayerAlbum(Component? handler, int year, int month, SuccessCallback? success) =>
        Get($"/seasonPlayerAlbum/{year}/{month}", handler, success);

    public static void GetWishPlayers(Component? handler, SuccessCallback? success) => Get("/playerAlbum/wishPlayers", handler, success);

    public static void ReceivePlayerAlbumReward(Component? handler, SuccessCallback? success, ErrorCallback? error, string teamCode, int year) =>
        Post($"/playerAlbum/{teamCode}/{year}/reward", handler, success, error);

    public static void SetWish(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/playerAlbum/{playerId}/wish", new() { { "wish", isWish } }, handler, success, error);

    public static void ScoutPlayer(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/playerAlbum/{playerId}/scout", new() { { "wish", isWish } }, handler, success, error);

    public static void ClassicScoutPlayer(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classicPlayerAlbum/{playerId}/scout", new() { { "wish", isWish } }, handler, success, error);

    public static void PreviewScoutPlayer(Component? handler, int packId, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/previewScout/packs/{packId}", handler, success, error);

    public static void RescoutPlayer(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/playerAlbum/{playerId}/rescout", new() { { "wish", isWish } }, handler, success, error);

    public static void GetClassicPlayerAlbum(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/classicPlayerAlbum", handler, success, error);

    public static void setWishClassicPlayer(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/classicPlayerAlbum/{playerId}/wish", new() { { "wish", isWish } }, handler, success, error);

    public static void getWishClassicPlayers(Component? handler, SuccessCallback? success) =>
        Get("/classicPlayerAlbum/wishPlayers", handler, success);

    public static void GetPreviewAlbumInfo(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/previewScout/album", handler, success, error);

    public static void GetPreviewAlbumInfo(Component? handler, int year, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/previewScout/album/{year}/{teamCode}", handler, success, error);

    public static void GetPreviewAlbumReward(Component? handler, int year, string teamCode, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/previewScout/album/{year}/{teamCode}/reward", new() { { "year", year }, { "teamCode", teamCode } }, handler, success, error);

    public static void GetPreviewScoutAlbumCollecting(Component? handler, int year, SuccessCallback? success, ErrorCallback? error = null) =>
        Get($"/previewScout/album/{year}/collectingStatus", handler, success, error);

    public static void SetPreviewPlayerWish(Component? handler, int playerId, bool isWish, SuccessCallback? success, ErrorCallback? error = null) =>
        Post($"/previewScout/album/wishPlayers/{playerId}/wish", new() { { "wish", isWish } }, handler, success, error);

    public static void GetPreviewWishPlayers(Component? handler, SuccessCallback? success, ErrorCallback? error = null) =>
        Get("/previewScout/album/wishPlayers", handler, success, error);

    public static void getSkillBooksAll(Component? handler, SuccessCallback? success) => Get("/skillAlbum/@all", handler, success);
}
