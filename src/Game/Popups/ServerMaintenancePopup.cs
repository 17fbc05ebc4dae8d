namespace Game;

/// <summary>Tells that the server is closed, until when and why. The game ends with it.</summary>
public sealed class ServerMaintenancePopup : UIPopup
{
    [Node] Label m_lbDate = null!;
    [Node] List<Label> descrs = [];

    public static void create(ServerMaintenanceInfo info, bool isAccumulate) =>
        Open<ServerMaintenancePopup>("serverMaintenancePopup", TutorialManager.IsRunning).SetInfo(info);

    public void SetInfo(ServerMaintenanceInfo info)
    {
        m_lbDate.Text = info.date;
        ShowLines(descrs, info.descr);
    }

    public void SetInfo(JsonNode data) => SetInfo(new ServerMaintenanceInfo(data));

    /// <summary>One line in each label; the last one takes all that are left.</summary>
    internal static void ShowLines(List<Label> labels, string text)
    {
        var lines = KivUtils.getLines(text);
        foreach (var (i, label) in labels.Index())
        {
            label.Node.Active = i < lines.Count;
            label.Text = string.Join('\n', i == labels.Count - 1 ? lines.Skip(i) : lines.Skip(i).Take(1));
        }
    }

    public void onOkBtnClick() => KivUtils.quit();

    public override void onBackBtnClick() => onOkBtnClick();
}
