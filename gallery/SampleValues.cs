using Engine;
using Game;

namespace Gallery;

/// <summary>Gives graphs, gauges and item cells something to show.</summary>
static class SampleValues
{
    public static void Fill(Node node)
    {
        foreach (var graph in node.All<KivAbilityGraph>()) graph.SetGraph(108, 97, 91, 84, 102, .5f);
        foreach (var graph in node.All<KivGraph>()) graph.SetInfo([120, 180, 310, 280, 420, 510, -1], ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]);
        foreach (var gauge in node.All<KivGauge>()) gauge.SetInfo([100, 250, 500], 180, 500);
        foreach (var list in node.All<KivPlayerFilterList>())
        {
            list.SetInfo(["2026", "2027", "2028", "2029", "2030"], null);
            list.Node.GetBelow<KivRadio>()!.SetToggle(0);
        }
        foreach (var number in node.All<KivExtNumberLabel>()) number.SetNewNumber(12_500);
        if (node.All<KivRollingDot>() is { Count: > 1 } dots) dots[1].SetDotActive(true);
        foreach (var title in node.All<KivNavigation>()) title.SetNavigationBG();
        foreach (var item in node.All<KivRewardItem>()) item.SetInfo(new("ENERGY_10", 3));
        foreach (var item in node.All<ItemImageWithCount>()) item.SetInfo("", "", "12");
    }
}
