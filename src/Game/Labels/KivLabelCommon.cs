namespace Game;

/// <summary>Reads and writes the text of an object, be it a plain label or one with style marks.</summary>
public sealed class KivLabelCommon
{
    Label? m_label;
    KivLabelMng? m_KivLabelMng;

    public bool isComponent => m_label != null || m_KivLabelMng != null;

    public string text
    {
        get => m_label != null ? m_label.Text : m_KivLabelMng != null ? m_KivLabelMng.m_Text : "";
        set
        {
            if (m_label != null) m_label.Text = value;
            else if (m_KivLabelMng != null) m_KivLabelMng.SetText(value);
        }
    }

    /// <summary>Binds the object's label, unless one is bound already.</summary>
    public void GetComponent(Node o)
    {
        if (isComponent) return;
        m_label = o.Get<Label>();
        if (m_label == null) m_KivLabelMng = o.Get<KivLabelMng>();
    }
}
