namespace Game;

/// <summary>A row of the console.</summary>
public sealed class ConsoleRow : UIReuseScrollViewCell
{
    [Node] Label m_lbText = null!, m_lbTimes = null!;
    [Node] KivColorChanger m_colour = null!;
    [Node] Node m_goSelected = null!;
    ConsoleLine line = null!;
    Colour usual;

    public override int Index { get; set; }

    protected override void OnCreate() => usual = m_lbText.Colour;

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not ConsoleLine entry) return;
        line = entry;
        Index = line.Index;
        m_colour.SetColor(line.Entry.Group);
        (m_lbText.Text, m_lbText.Size, m_lbText.Colour) = (line.Entry.condition, line.Size, line.Entry.colour ?? usual);
        m_lbTimes.Node.Active = line.ShowsCount;
        m_lbTimes.Text = $"{line.Entry.count}";
        m_goSelected.Active = line.IsSelected;
    }

    void OnClickRow() => Node.GetAbove<KivInGameConsole>()!.Select(line.Entry);
}
