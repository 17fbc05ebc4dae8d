using System.Text;

namespace Bench;

/// <summary>
/// A frame of a list of 5,000 mixed rows, without the drawing: while a finger flings it to and fro, also beyond its end, while the
/// wheel turns, and while its bar is dragged.
/// </summary>
[MemoryDiagnoser]
public class ScrollingList
{
    const int Count = 5000;
    Stage stage = null!;
    KivFastScrollView view = null!;
    int frame;

    [GlobalSetup]
    public void Start()
    {
        stage = new(new Content(GameContent.Folder, "EN", typeof(GameContent).Assembly, typeof(ScrollingList).Assembly));
        Dictionary<string, string> files = new()
        {
            ["List"] = "<stack around='0'><list cell='MixedRow' cellWidth='1000' cellHeight='55' w='1014' h='550'/></stack>",
            ["MixedRow"] = """
                <stack is='MixedRow' touch='true' pivot='left top' size='1000 50'>
                  <sprite name='back' look='row_NORMAL' around='0'/><sprite name='mark' look='icon/crown' size='18' left='10'/>
                  <row left='40' right='40' gap='8'><label name='title' style='title' text='Title'/><label name='note' text='Note' grow='1'/><label name='number' style='number' text='0' align='end' w='60'/></row>
                  <gauge w='90' left='700'/>
                </stack>
                """,
        };
        Templates.Current.Open(new Bundle("bench", path => files.GetValueOrDefault(Path.ChangeExtension(path, null)) is { } xml ? Encoding.UTF8.GetBytes(xml) : null), [.. files.Keys]);
        var grid = Templates.Current.Create("List").GetBelow<KivFastGrid>()!;
        grid.SetItems(Enumerable.Range(0, Count).Select(i => new Entry(i)));
        view = grid.scrollView!;
        for (int i = 0; i < 4000; i++) Fling();
        for (int i = 0; i < 4000; i++) Bar();
    }

    [Benchmark]
    public void Fling()
    {
        int phase = frame++ % 40;
        bool isBack = frame / 40 % 5 == 4;
        if (phase == 0) stage.Touch.Down(568, isBack ? 150 : 560);
        if (phase is > 0 and <= 10) stage.Touch.Move(568, isBack ? 150 + phase * 40 : 560 - phase * 30);
        if (phase == 10) stage.Touch.Up();
        Step();
    }

    [Benchmark]
    public void Wheel()
    {
        if (frame++ % 10 == 0) stage.Touch.Scroll(568, 400, frame / 400 % 2 == 0 ? -2 : 2);
        Step();
    }

    [Benchmark]
    public void Bar()
    {
        view.verticalScrollBar!.Value = MathF.Abs(frame++ % 2000 / 1000f - 1);
        Step();
    }

    void Step()
    {
        stage.Step(1 / 60f);
        stage.HasChanged();
    }

    sealed class Entry(int i) : IReuseCellData
    {
        static readonly string[] kinds = ["row_NORMAL", "row_SPECIAL", "row_ACE"], notes = ["Fielder", "Won 120 points in the league", "선수 영입"];
        public readonly string Title = "Row " + i % 700, Number = (i * 37 % 500).ToString(), Kind = kinds[i % 3], Note = notes[i % 3];
        public int Index { get; set; }
        public bool IsMarked => i % 4 == 0;
        public float Share => i % 10 / 10f;
    }

    public sealed class MixedRow : UIReuseScrollViewCell
    {
        [Node] Sprite m_back = null!;
        [Node] Label m_title = null!, m_note = null!, m_number = null!;
        [Node] Node m_mark = null!;
        [Node("bar")] Sprite m_share = null!;
        public override int Index { get; set; }

        public override void UpdateData(IReuseCellData CellData)
        {
            var entry = (Entry)CellData;
            Index = entry.Index;
            (m_back.SpriteName, m_title.Text, m_note.Text, m_number.Text) = (entry.Kind, entry.Title, entry.Note, entry.Number);
            (m_mark.Active, m_share.Fill) = (entry.IsMarked, entry.Share);
        }
    }
}
