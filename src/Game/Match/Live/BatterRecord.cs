namespace Game;

/// <summary>A result of a plate appearance.</summary>
public sealed class BatterRecord : Component
{
    [Node] KivColorChanger m_colorChangerBg = null!;
    [Node] Label m_lbRecord = null!;

    public void SetInfo(string text, bool isGood) => SetInfo(text, isGood ? LiveCodes.Good : LiveCodes.Bad);

    public void SetInfo(string text, int state)
    {
        m_lbRecord.Text = text;
        m_colorChangerBg.SetColor(state);
    }
}
