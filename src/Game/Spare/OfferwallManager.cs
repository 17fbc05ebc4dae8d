namespace Game;

/// <summary>Would own the wall of offers. There is none in this game.</summary>
public sealed class OfferwallManager : Component
{
    sealed class State
    {
        public OfferwallManager? _instance;
    }

    /// <summary>Hears of the wall and does nothing.</summary>
    public sealed class OfferwallCallback : QmxOfferwallCallback
    {
        public void onOfferwallCallback(int result) { }
    }

    /// <summary>The first one of the scene.</summary>
    public static OfferwallManager? Instance
    {
        get
        {
            var state = Stage.Current.One<State>();
            return state._instance != null ? state._instance : state._instance = Stage.Current.Root.GetBelow<OfferwallManager>();
        }
    }

    public void initialize() { }
}
