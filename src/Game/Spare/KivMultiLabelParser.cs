namespace Game;

/// <summary>Shows the texts of several label ids one behind the other.</summary>
public sealed class KivMultiLabelParser : Component
{
    public List<string> _labelIds = [];
    public string seperator = " ";
    Label? _label;

    public List<string> Ids => _labelIds;

    protected override void OnCreate() => SetLabel();

    public void SetLabel()
    {
        if (_label == null) _label = Node.Get<Label>();
        if (_label != null) _label.Text = string.Join(seperator, _labelIds.Select(TextOf));
    }

    public string GetLabelFormat(int i) => Texts.Find(_labelIds[i]) ?? "";

    public Label? GetLabel() => _label;

    static string TextOf(string id)
    {
        if (Texts.Find(id) is { } text) return text;
        LegacyLog.LogWarning("Cannot find Label Id :" + id);
        return id;
    }
}
