namespace Game;

/// <summary>Chooses the design size of its UI root by the screen's shape and the device.</summary>
public sealed class KivViewport : Component
{
    public readonly record struct Size(float width, float height);

    const float Width = 960, Height = 640, MostWidth = 1135, MostHeight = 720, WideRatio = 1.8f;
    static readonly string[] ownShape = ["iPhone", "iPad8", "Macmini", "iMac"];
    public UiRoot? m_UIRoot;
    public Size m_frameSize, m_size;

    protected override void OnCreate()
    {
        m_UIRoot = Node.Get<UiRoot>();
        if (m_UIRoot != null) SetVeiwport();
    }

    public void SetVeiwport()
    {
        if (m_UIRoot == null) return;
        m_frameSize = new(m_UIRoot.Screen.X, m_UIRoot.Screen.Y);
        m_size = SizeFor(m_frameSize, KivUtils.GetModel());
        (m_UIRoot.ManualWidth, m_UIRoot.ManualHeight) = ((int)m_size.width, (int)m_size.height);
        Stage.Log($"[SetViewPort] manualWidth : {m_UIRoot.ManualWidth} / height : {m_UIRoot.ManualHeight}");
        m_UIRoot.FitHeight = m_frameSize.width / m_frameSize.height >= WideRatio;
        Stage.Log($"[SetViewPort] m_UIRoot.fitHeight : {m_UIRoot.FitHeight}");
    }

    public static Size SizeFor(Size screen, string model)
    {
        if (ownShape.Any(model.Contains)) return new(Math.Min(screen.width, MostWidth), Math.Min(screen.height, MostHeight));
        float shape = screen.height / screen.width;
        return shape > Height / Width ? new(Width, Math.Min(shape * Width, MostHeight)) : new(Math.Min(Height / shape, MostWidth), Height);
    }
}
