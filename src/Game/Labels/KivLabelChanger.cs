namespace Game;

/// <summary>Gives its label one of several fixed texts.</summary>
public class KivLabelChanger : Component
{
    public List<string> LabelList = [];
    readonly KivLabelCommon m_label = new();

    protected override void OnCreate() => m_label.GetComponent(Node);

    public void SetLabel(int i)
    {
        if (Has(i)) SetLabel(LabelList[i]);
    }

    public void SetLabel(int i, params string[] args)
    {
        if (Has(i)) SetLabel(TextFormat.Fill(LabelList[i], args));
    }

    public void SetLabel(string text)
    {
        m_label.GetComponent(Node);
        m_label.text = text;
    }

    public string GetLabelFormat(int i) => Has(i) ? LabelList[i] : "";

    bool Has(int i) => i >= 0 && i < LabelList.Count;
}
