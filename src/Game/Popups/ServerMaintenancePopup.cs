namespace Game;

/// <summary>Tells that the server is closed.</summary>
public sealed class ServerMaintenancePopup : UIPopup
{
    [Node] Label m_lbDate = null!;

    public static void create(ServerMaintenanceInfo info, bool isAccumulate) =>
        Open<ServerMaintenancePopup>("serverMaintenancePopup", isAccumulate).m_lbDate.Text = info.date;
}
