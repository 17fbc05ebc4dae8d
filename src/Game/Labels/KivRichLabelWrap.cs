namespace Game;

/// <summary>A rich label whose lines break at a width: word by word, in Chinese and Japanese wherever a line may end.</summary>
public sealed class KivRichLabelWrap : KivRichLabel
{
    sealed class Shared
    {
        public DeviceLanguage m_Lang = DeviceLanguage.English;
    }

    /// <summary>Where lines break; 0 never.</summary>
    public int labelW;
    float used;                                 // of the current line

    static DeviceLanguage m_Lang { get => Stage.Current.One<Shared>().m_Lang; set => Stage.Current.One<Shared>().m_Lang = value; }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Lang = LanguageManager.Instance.CurrentLangType;
    }

    // The feed's texts come from the server: they are shown as they are.
    protected override void Warn(string text) { }

    protected override void AddLine(int offset)
    {
        base.AddLine(offset);
        used = 0;
    }

    protected override void AddRun(string run)
    {
        if (labelW == 0) AddLabel(run, index);
        else if (m_Lang is DeviceLanguage.Japanese or DeviceLanguage.Chinese or DeviceLanguage.SimplifiedChinese or DeviceLanguage.TraditionalChinese) AddWhole(run);
        else AddWords(run);
    }

    Label AddWrapped(string text)
    {
        var label = AddLabel(text, index);
        label.OverflowWidth = labelW;
        return label;
    }

    void AddWhole(string run)
    {
        var label = AddWrapped(run);
        float width = label.NaturalSize.X;
        if (used + width > labelW)
        {
            // what still fits ends this line
            var first = label.WrapText(run, labelW - used).Split('\n')[0];
            label.Text = first;
            run = run[first.Length..].TrimStart(' ');
            NewLine();
            index++;
            label = AddWrapped(run);
            width = label.NaturalSize.X;
        }
        used += width;
        var pieces = label.WrapText(run, labelW).Split('\n');
        label.Text = pieces[0];
        foreach (var piece in pieces.Skip(1))
        {
            if (piece == "") continue;
            NewLine();
            used = AddWrapped(piece).NaturalSize.X;
            index++;
        }
    }

    // A word wider than a whole line breaks inside its label.
    void AddWords(string run)
    {
        var words = run.Split(' ');
        for (int i = 0; i < words.Length;)
        {
            bool isFirst = used == 0;
            var label = AddWrapped(isFirst ? words[i] : " " + words[i]);
            used += label.NaturalSize.X;
            if (used <= labelW || isFirst)
            {
                i++;
                continue;
            }
            label.Text = "";
            NewLine();
            index++;
        }
    }
}
