namespace Game;

/// <summary>What the automatic games do, step by step, for developers.</summary>
public sealed class AutoLeagueLogs : Component
{
    const string Ground = "CameraDepth60";
    const int MostLines = 100;

    [Node] Label LabelItem = null!;
    [Node] Node uiGrid = null!;
    [Node] ScrollView scrollView = null!;

    public static AutoLeagueLogs Create() => Templates.Current.Create("AutoLeagueLogs", Stage.Current.Root.Find(Ground)).Get<AutoLeagueLogs>()!;

    public void AddLogs(string text)
    {
        if (uiGrid.Children.Count >= MostLines) uiGrid.Children[0].DestroyNow();
        Rows.Add<Label>(LabelItem.Node, uiGrid).Text = $"{Clock.Now:HH:mm:ss}  {text}";
        scrollView.SetDragAmount(0, 1, false);
    }

    public void ShowSample(JsonNode data)
    {
        foreach (var line in JsonUtils.GetArray(data, "lines") ?? []) AddLogs((string)line!);
    }
}
