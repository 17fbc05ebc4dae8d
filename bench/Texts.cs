using System.Text;

namespace Bench;

/// <summary>A label gets a short line that was never shown before, and says at once how large it is; so does a text with style marks.</summary>
[MemoryDiagnoser]
public class Texts
{
    Label alone = null!, inRow = null!;
    KivRichLabel rich = null!;
    int count;

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load());
        const string xml = "<stack around='0'><label name='alone'/><row name='row' gap='8'><label/><label name='inRow'/><label/></row><richWrap name='rich' width='300'/></stack>";
        Templates.Current.Open(new Bundle("bench", path => path == "Texts.xml" ? Encoding.UTF8.GetBytes(xml) : null), "Texts");
        var node = Templates.Current.Create("Texts");
        Label Find(string name) => node.Find(name)!.Get<Label>()!;
        (alone, inRow, rich) = (Find("alone"), Find("inRow"), node.Find("rich")!.Get<KivRichLabel>()!);
    }

    [Benchmark]
    public int Alone() => SizeOf(alone, "Won {0} points");

    [Benchmark]
    public int InRow() => SizeOf(inRow, "Won {0} points");

    [Benchmark]
    public int Korean() => SizeOf(alone, "리그 {0}점 획득");

    int SizeOf(Label label, string format)
    {
        label.Text = string.Format(format, count++);
        return label.Width + label.Height;
    }

    [Benchmark]
    public float Rich()
    {
        rich.Node.Get<Label>()!.Text = $"@{{B,20,255,217,120,255,30}}Marquand{{}}{{N,17,246,242,228,255}} hits home run {count++}";
        rich.SplitString();
        return rich.m_table.GetSize().Y;
    }
}
