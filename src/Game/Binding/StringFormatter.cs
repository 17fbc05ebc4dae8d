namespace Game;

/// <summary>Fills the places of a label's own text, such as {0}/{1}. Unless the template names another label, it is that of its node.</summary>
public class StringFormatter : Component
{
    public TextWidget? formatLabel;
    public string originFormat = "";

    protected override void OnAuthor()
    {
        if (formatLabel == null) formatLabel = Node.Get<TextWidget>();
    }

    public void SaveFormat()
    {
        if (PrimitiveUtils.IsNullOrEmpty(originFormat) && formatLabel != null) originFormat = formatLabel.Text;
    }

    public void SetText(params IReadOnlyList<object?> arguments)
    {
        SaveFormat();
        SetTextNotUseFormat(TextFormat.Fill(originFormat, [.. arguments]));
    }

    public void SetTextNotUseFormat(string text)
    {
        SaveFormat();
        if (formatLabel != null) formatLabel.Text = text;
    }
}
