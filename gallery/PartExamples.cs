using System.Text;
using System.Xml.Linq;
using Engine;
using Game;

namespace Gallery;

/// <summary>
/// How each part looks in use: as examples.xml has it, else as the templates write it. Lists get rows, the rest gets sample values.
/// </summary>
sealed class PartExamples
{
    const string Example = "example";
    const int MostVariants = 3, RowWidth = 460, ButtonWidth = 120, Rows = 5000;
    static readonly string[] sizes = ["w", "h", "size"];
    readonly ILookup<string, XElement> uses, written;
    readonly Bundle cells;

    public PartExamples(Content content)
    {
        var roots = Directory.EnumerateFiles(content.Folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(f => XDocument.Load(f).Root!).ToList();
        Parts = [.. roots.Where(r => r.Name == "parts").SelectMany(r => r.Elements())];
        uses = roots.SelectMany(r => r.Descendants().Prepend(r)).ToLookup(e => e.Name.LocalName);
        var own = XDocument.Load(Path.Combine(content.Folder, "../gallery/examples.xml")).Root!.Elements().ToLookup(e => e.Name == "template");
        written = own[false].ToLookup(e => (string?)e.Attribute("part") ?? e.Name.LocalName, e => new XElement(e.Name, e.Attributes().Where(a => a.Name != "part"), e.Nodes()));
        var templates = own[true].ToDictionary(t => t.Attribute("name")!.Value, t => t.Elements().Single().ToString());
        cells = new("cells", path => templates.GetValueOrDefault(Path.ChangeExtension(path, null)) is { } text ? Encoding.UTF8.GetBytes(text) : null);
        content.Templates.Open(cells, [.. templates.Keys]);
    }

    public IReadOnlyList<XElement> Parts { get; }

    /// <summary>The names of those that neither a template nor an example shows.</summary>
    public IEnumerable<string> Unused => Parts.Select(p => p.Attribute("name")!.Value).Where(name => !uses.Contains(name) && !written.Contains(name));

    /// <summary>Its examples, each with what makes it differ from the others.</summary>
    public IEnumerable<(XElement Example, string Variant)> Of(XElement part)
    {
        var name = part.Attribute("name")!.Value;
        if (written[name].Any()) return written[name].Select(e => (e, ""));
        var parameters = part.Attributes().Where(a => a.Name != "name").ToDictionary(a => a.Name.LocalName, a => a.Value);
        // what differs in a word, such as kind or look, makes another variant
        var words = parameters.Where(p => p.Value != "" && !char.IsDigit(p.Value[0]) && p.Value[0] != '.').Select(p => p.Key).ToList();
        string Variant(XElement use) => string.Join(" ", words.Select(w => use.Attribute(w)?.Value).Where(v => v is not null));
        return uses[name].Where(u => !u.Attributes().Any(a => a.Value.Contains('{'))).OrderBy(u => (int?)u.Attribute("w") ?? RowWidth).DistinctBy(Variant).Take(MostVariants)
            .DefaultIfEmpty(Guess(name, parameters))
            .Select(use => (new XElement(name, use.Attributes().Where(a => parameters.ContainsKey(a.Name.LocalName) || sizes.Contains(a.Name.LocalName))), Variant(use)));
    }

    static XElement Guess(string name, Dictionary<string, string> parameters) => new(name, parameters.Where(p => p.Value == "").Select(p =>
        new XAttribute(p.Key, p.Key switch { "icon" => "star", "colour" => "lamp", "look" => "tile", _ => "Text" })));

    /// <summary>Puts examples on the present stage, with so much room around them.</summary>
    public static List<Node> Show(IEnumerable<XElement> examples, float around)
    {
        var all = examples.ToList();
        var inside = all.Count == 1 ? all[0].ToString() : $"<grid columns='2' gap='40'>{string.Concat(all.Select(e => $"<stack>{e}</stack>"))}</grid>";
        var bundle = new Bundle(Example, path => path == Example + ".xml" ? Encoding.UTF8.GetBytes($"<stack around='0'><stack around='{around}'>{inside}</stack></stack>") : null);
        Templates.Current.Open(bundle, Example);
        var shown = Templates.Current.Create(Example).Children[0].Children[0];
        Templates.Current.Close(bundle);
        List<Node> nodes = all.Count == 1 ? [shown] : [.. shown.Children.Select(c => c.Children[0])];
        GameContent.SignIn();
        nodes.ForEach(Fill);
        return nodes;
    }

    static void Fill(Node node)
    {
        node.Active = true;
        foreach (var cases in node.All<KivSwitch>()) if (cases.Case is null && cases.caseDictionary.Count > 0) cases.SetCase(cases.caseDictionary[0].@case);
        foreach (var card in node.All<PlayerCardLarge>()) card.SetInfo(new(GameContext.Instance.GetRoster().players[0]));
        SampleTexts.Fill(node);
        SampleValues.Fill(node);
        foreach (var widget in node.All<TextureWidget>()) if (widget.Node.Name != "shade") widget.Texture ??= Texture.From(Stage.Current.Content.Common.Read("samples/photo/kip.svg")!);
        foreach (var data in node.All<UIDataDictionary>()) FillLists(data);
        foreach (var background in node.All<BGController>())
        {
            background.CreateBlurEffect();
            background.ApplyBlurEffect();
        }
        foreach (var wheel in node.All<KivCoverPageScroll>())
        {
            wheel.m_iDefaultCur = wheel.Node.Children.Count / 2;
            wheel.Init();
        }
        foreach (var grid in node.All<KivFastGrid>()) FillGrid(grid, grid.scrollViewPrefab, _ => new IReuseCellDualData());
        foreach (var grid in node.All<KivFastMultiGrid>()) FillGrid(grid, grid.m_ScrollViewPrefab, _ => new IReuseCellMultiData());
        foreach (var grid in node.All<KivFastDualGrid>()) FillGrid(grid, grid.m_ScrollViewPrefab, i => new IReuseCellDualData { Flag = i % 9 == 0 ? IReuseCellDualData.Header : 0 });
        // as wide as templates make it
        bool isControl = node.Components.Any(c => c is KivButton or KivToggleButton or KivTabButton or InputField);
        if (isControl && !node.Box.IsFlow && float.IsNaN(node.Box.W)) node.SetSize(Math.Max(ButtonWidth, node.Width), node.Height);
    }

    // A feature's own cells want its data.
    static void FillGrid<T>(ReuseGrid<T> grid, Node? cell, Func<int, T> entry) where T : class, IReuseCellData
    {
        if (cell != null && cell.Get<SampleRow>() != null) grid.SetItems(Enumerable.Range(0, Rows).Select(entry));
    }

    // Values with a stroke in them are lists.
    static void FillLists(UIDataDictionary data)
    {
        foreach (var entry in data.keyValuePairs) if (entry.displayValue.Contains('|')) data.Set(entry.key!, entry.displayValue.Split('|'));
        foreach (var slots in data.Node.All<SlotGenerator>()) slots.CloneSlots();
    }
}
