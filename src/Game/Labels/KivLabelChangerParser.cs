namespace Game;

/// <summary>Switches its label between the texts of several label ids.</summary>
public class KivLabelChangerParser : Component
{
    const string NoText = "0";
    public int labelNum;
    public List<string> ListId = [];
    readonly KivLabelCommon m_label = new();

    /// <summary>The text shown last.</summary>
    public int LabelIdx { get; private set; }

    /// <summary>How many ids it has; new ones are empty.</summary>
    public int LabelNum
    {
        get => labelNum;
        set
        {
            if (labelNum == value) return;
            labelNum = value;
            while (ListId.Count < value) ListId.Add("");
            ListId.RemoveRange(value, ListId.Count - value);
        }
    }

    protected override void OnAuthor() => labelNum = ListId.Count;

    protected override void OnCreate() => m_label.GetComponent(Node);

    /// <summary>Beyond the ids the label becomes empty; an id without a text changes nothing.</summary>
    public void SetLabel(int i)
    {
        if (!Has(i)) SetLabel("");
        else if (Choose(i) is { } text) m_label.text = text;
    }

    public void SetLabel(int i, params string[] args)
    {
        if (Has(i) && Choose(i) is { } text) m_label.text = TextFormat.Fill(text, args);
    }

    public void SetLabel(string text)
    {
        m_label.GetComponent(Node);
        m_label.text = text;
    }

    public void AddLabel(string text)
    {
        m_label.GetComponent(Node);
        m_label.text += text;
    }

    public string GetLabelFormat(int i) => Has(i) && ListId[i] != NoText ? Texts.Of(ListId[i]) : "";

    bool Has(int i) => i >= 0 && i < ListId.Count;

    string? Choose(int i)
    {
        m_label.GetComponent(Node);
        LabelIdx = i;
        return Texts.Find(ListId[i]);
    }
}
