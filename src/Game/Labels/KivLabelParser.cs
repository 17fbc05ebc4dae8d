namespace Game;

/// <summary>Shows the text of a label id, which code may fill with values. Unless the template names one, it is the label's own id or text.</summary>
public class KivLabelParser : Component
{
    const int MostArguments = 4;
    public string labelId = "";
    readonly KivLabelCommon m_Label = new();
    string labelFormat = "";
    bool isFilled;

    /// <summary>Shows another entry; for one that the table lacks, all stays as it was.</summary>
    public string Id
    {
        get => labelId;
        set
        {
            if (labelId == value) return;
            labelId = value;
            m_Label.GetComponent(Node);
            if (m_Label.isComponent && Texts.Find(value) is { } text) m_Label.text = labelFormat = text;
        }
    }

    protected override void OnAuthor()
    {
        var label = Node.Get<Label>();
        if (labelId != "" || label == null) return;
        labelId = label.Id ?? "";
        if (labelId == "") labelFormat = label.Text;
    }

    protected override void OnCreate()
    {
        m_Label.GetComponent(Node);
        if (!isFilled) SetLabelFormat();                // code may have filled it before it came into view
    }

    public KivLabelCommon GetLabel() => m_Label;

    // Asked for anew each time: a card that was put away may come back in another language.
    public string GetLabelFormat() => labelId == "" ? labelFormat : Texts.Find(labelId) ?? labelFormat;

    /// <summary>Shows the id's text anew, as after a change of the language.</summary>
    public void SetLabelFormat()
    {
        if (!m_Label.isComponent || labelId == "") return;
        var text = Texts.Find(labelId);
        if (text is not null) labelFormat = text;
        m_Label.text = text ?? labelId;
    }

    /// <summary>Shows the id's text with these values in the places {0} to {3}.</summary>
    public void SetString(params string[] args)
    {
        m_Label.GetComponent(Node);
        isFilled = true;
        if (args.Length is > 0 and <= MostArguments)
        {
            m_Label.text = TextFormat.Fill(GetLabelFormat(), args);
            return;
        }
        LegacyLog.LogWarning("SetString Setting Failed!", context: Node);
        m_Label.text = labelId;
    }
}
