namespace Game;

/// <summary>What one game costs.</summary>
public sealed class ConsumptionResources : Component
{
    const string Free = "FREE", Energy = "ENERGY";

    [Authored]
    public sealed class ConsumptionResourcesData
    {
        public string key = "";
        public Node? go;
        public Label? lb;
    }

    public List<ConsumptionResourcesData> listConsumptionResourcesData = [];
    List<LiveEventConsume> costs = [];
    bool isEnergyFree;

    public void SetInfo(List<LiveEventConsume> costs)
    {
        this.costs = costs;
        Show();
    }

    // The energy time begins and ends while it is looked at.
    protected override void OnUpdate()
    {
        if (isEnergyFree != StatusBar.IsEnergyFree) Show();
    }

    void Show()
    {
        isEnergyFree = StatusBar.IsEnergyFree;
        bool isFree = true;
        foreach (var entry in listConsumptionResourcesData)
        {
            if (entry.key == Free) continue;
            var cost = isEnergyFree && entry.key == Energy ? null : costs.FindLast(c => c.consumeType == entry.key);
            entry.go!.Active = cost is not null;
            if (cost is null) continue;
            isFree = false;
            entry.lb!.Text = $"× {cost.amount}";
        }
        if (listConsumptionResourcesData.Find(e => e.key == Free) is { } free) free.go!.Active = isFree;
    }
}
