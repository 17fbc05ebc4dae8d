namespace Game;

/// <summary>What the client calls itself towards the platform, and two keys of the settings.</summary>
public static class CsConfig
{
    public const string APP_ID = "org.neokaz.client";
    public const string GAME_INDEX = "5100";
    public const string MAIN_ACTIVITY_NAME = APP_ID + ".MainActivity";
    public const string AdmobAppID = "floodlight-league";
    public const string AdmobRvAdUnitID = "floodlight-league/reward";
    public const string CustomBoardID = "200009";
    public const string NEXO_UID = "nexo_uid", GUEST_UID = "guest_uid";
}
