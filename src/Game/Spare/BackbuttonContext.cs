namespace Game;

/// <summary>Lets a screen put an action of its own behind the back key.</summary>
public sealed class BackbuttonContext : SingletonBehaviour<BackbuttonContext>
{
    Action? m_func;

    public void setBack(Action func) => m_func = func;
    public void reset() => m_func = null;

    /// <summary>Without an action it leads to the main screen.</summary>
    public void runBack()
    {
        if (m_func is not null) m_func();
        else if (StatusBar.Instance != null) StatusBar.Instance.onMsg(new BtnClickMsg("mbMainBtn"));
    }
}
