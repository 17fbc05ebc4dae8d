namespace Game;

/// <summary>Writes down what the stopwatches have measured, on a sheet where developers may write too.</summary>
public sealed class CheckTools : Component
{
    [Node] Label m_strResult = null!;

    protected override void OnUpdate()
    {
        var m_dicDeltaSec = KivTimeChecker.GetOrCreateInstance().DeltaSec;
        if (m_dicDeltaSec.Count == 0) return;
        m_strResult.Text += string.Concat(m_dicDeltaSec.Select(d => $"{d.Key} : {d.Value:0.000} sec \n"));
        m_dicDeltaSec.Clear();
    }

    void OnClickClear() => m_strResult.Text = "";
    void OnClickClose() => Node.Destroy();
}
