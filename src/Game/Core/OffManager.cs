namespace Game;

/// <summary>Runs callbacks in the next frame, when the layout of this one is done.</summary>
public sealed class OffManager : SingletonBehaviour<OffManager>
{
    /// <summary>Whatever a callback needs.</summary>
    public sealed class Parameter
    {
        public string stringParameter = "";
        public int intParameter;
        public float floatParameter;
        public bool boolParameter;
        public object? objectParameter;
        public JsonNode? jsonDataParameter;
    }

    Handlers m_lstCallBack = new(), running = new();

    public static new OffManager Instance => GetOrCreateInstance();

    public void AddFun(Action<Parameter?> fun, Parameter? param = null) => m_lstCallBack.Add(() => fun(param));

    // What they queue meanwhile waits for the next frame.
    protected override void OnUpdate()
    {
        if (m_lstCallBack.Count == 0) return;
        (m_lstCallBack, running) = (running, m_lstCallBack);
        running.Run();
        running.Clear();
    }
}
