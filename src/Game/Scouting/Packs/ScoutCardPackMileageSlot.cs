namespace Game;

/// <summary>The level of the mileage and the button for its reward.</summary>
public sealed class ScoutCardPackMileageSlot : Component
{
    [Node] KivLabelParser mileageStageParser = null!;
    [Node] KivButton btnMileage = null!;

    public int MileageStage { set => mileageStageParser.SetString($"{value}"); }
    public bool CanRecvMileage { set => btnMileage.SetEnable(value, "Packs_MileageText"); }
}
