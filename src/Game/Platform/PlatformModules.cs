using Game.QmxNexo2Plugin;

namespace Game;

/// <summary>
/// The modules of the platform around the game, found by the names that the bridges know. Here each is a plain class of the game;
/// another platform registers its own under the same names.
/// </summary>
public sealed class PlatformModules
{
    const string PlayerClass = "com.dortek.engine.Player";

    readonly Dictionary<string, Func<object?[], object>> classes = [];
    readonly Dictionary<(string Class, string Field), object> fields = [];
    readonly Dictionary<string, object> statics = [];

    public PlatformModules()
    {
        fields[(CsConfig.MAIN_ACTIVITY_NAME, QmxNexo2PluginAndroid.ControllerField)] = new AccountPlatform();
        foreach (var state in (string[])["LIVE_SERVER", "STAGING_SERVER", "SANDBOX_SERVER"]) fields[(QmxActiveUserPlugin.ServerStates, state)] = state;
        fields[(PlayerClass, "currentActivity")] = new GameActivity();
        classes[QmxActiveUserPlugin.ModuleClass] = _ => new AgreementModule();
        statics[QmxPushPlugin.ModuleClass] = new Singleton(new PushModule());
        statics[NativeManager.PluginClass] = new NativePlugin();
        classes[QmxZUNDPromotionPlugin.ModuleClass] = _ => new PromotionModule();
        classes[QmxInAppPlugin.ModuleClass] = arguments => new StoreModule((string)arguments[1]!);
    }

    public static PlatformModules Instance => Stage.Current.One<PlatformModules>();

    /// <summary>The game itself, as the platform sees it: every module is made for it.</summary>
    public static PlatformObject CurrentActivity => Instance.Field(PlayerClass, "currentActivity");

    public void Register(string className, Func<object?[], object> construct) => classes[className] = construct;
    public void Register(string className, string field, object value) => fields[(className, field)] = value;
    /// <summary>The class of a module of which there is one.</summary>
    public void Register(string className, object instance) => statics[className] = new Singleton(instance);

    public PlatformObject Construct(string className, params object?[] arguments) =>
        new((classes.GetValueOrDefault(className) ?? throw new TypeLoadException($"the platform has no class {className}"))(arguments));

    public PlatformObject Field(string className, string field) =>
        new(fields.GetValueOrDefault((className, field)) ?? throw new MissingFieldException(className, field));

    /// <summary>For calls of its static methods.</summary>
    public PlatformObject OpenClass(string className) => new(statics.GetValueOrDefault(className) ?? throw new TypeLoadException($"the platform has no class {className}"));

    /// <summary>Sends a module's answer: in a later frame the object of that name gets the call.</summary>
    public static void Answer(string target, string method, string text) => OffManager.Instance.AddFun(_ =>
    {
        if (Stage.Current.Root.Find(target) is var receiver && receiver != null) receiver.Send(method, text);
        else LegacyLog.LogWarning($"nobody is called {target}, who was to get {method}");
    });

    sealed class Singleton(object instance)
    {
        public object getInstance(GameActivity activity) => instance;
    }
}
