namespace Game;

/// <summary>What one game costs.</summary>
public sealed class ConsumptionResources : Component
{
    const string Free = "FREE";

    [Authored]
    public sealed class ConsumptionResourcesData
    {
        public string key = "";
        public Node? go;
        public Label? lb;
    }

    public List<ConsumptionResourcesData> listConsumptionResourcesData = [];

    public void SetInfo(List<LiveEventConsume> costs)
    {
        bool isFree = true;
        foreach (var entry in listConsumptionResourcesData)
        {
            if (entry.key == Free) continue;
            var cost = costs.FindLast(c => c.consumeType == entry.key);
            entry.go!.Active = cost is not null;
            if (cost is null) continue;
            isFree = false;
            entry.lb!.Text = $" x {cost.amount}";
        }
        if (listConsumptionResourcesData.Find(e => e.key == Free) is { } free) free.go!.Active = isFree;
    }
}
