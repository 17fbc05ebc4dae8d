namespace Game;

/// <summary>Small screens on which developers try one part of the engine or the platform each.</summary>
public sealed class TestScreens : Component
{
    [Node] KivRadio m_radioTests = null!;
    [Node] Node m_goTest = null!;
    Node? shown;

    protected override void OnStart() => m_radioTests.Init(0);

    void OnPressTest()
    {
        if (shown != null) shown.DestroyNow();
        shown = Templates.Current.Create(m_radioTests.PressedButtonKey, m_goTest);
    }

    internal void Show(string name)
    {
        m_radioTests.SetToggle(name);
        OnPressTest();
    }

    void OnClickClose() => Node.Destroy();
}
