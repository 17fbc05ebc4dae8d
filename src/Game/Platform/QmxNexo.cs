/*
 * Holds the settings under which the game signs in to the account platform, along with the single
 * plugin that reads them. They live in a State kept by the stage and start from CsConfig. Set them
 * before initialising, since the plugin reads them at that moment.
 */
namespace Game.QmxNexo2Plugin;

/// <summary>How the game presents itself to the account platform, and the one bridge to it.</summary>
public static class QmxNexo
{
    sealed class State
    {
        public string APP_ID = CsConfig.APP_ID, GAME_INDEX = CsConfig.GAME_INDEX, MAIN_ACTIVITY_NAME = CsConfig.MAIN_ACTIVITY_NAME;
        public bool USE_TEST_SERVER = true;
        /// <summary>
        /// Used by InitializeEx, whereas Initialize goes by USE_TEST_SERVER; setting one doesn't
        /// change the other.
        /// </summary>
        public int SERVER_STATE = ZundServerState.SandboxServer;
        public readonly QmxNexo2PluginAndroid plugin = new();
    }

    static State Now => Stage.Current.One<State>();

    public static string APP_ID { get => Now.APP_ID; set => Now.APP_ID = value; }
    public static string GAME_INDEX { get => Now.GAME_INDEX; set => Now.GAME_INDEX = value; }
    public static string MAIN_ACTIVITY_NAME { get => Now.MAIN_ACTIVITY_NAME; set => Now.MAIN_ACTIVITY_NAME = value; }
    public static bool USE_TEST_SERVER { get => Now.USE_TEST_SERVER; set => Now.USE_TEST_SERVER = value; }
    public static int SERVER_STATE { get => Now.SERVER_STATE; set => Now.SERVER_STATE = value; }
    public static QmxNexo2PluginAndroid plugin => Now.plugin;
}
