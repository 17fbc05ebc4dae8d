namespace Game;

/// <summary>A place that cash opens.</summary>
public sealed class ScoutReportSlotExtend : Component
{
    void OnClickSlot() => Node.GetAbove<ScoutReportLayer>()!.ExtendSlot();
}
