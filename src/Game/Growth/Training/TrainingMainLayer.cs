namespace Game;

/// <summary>The places where players train.</summary>
public sealed class TrainingMainLayer : Component
{
    [Node] KivSwitch _switchEvent = null!;
    [Node] List<TrainingMainSlot> m_listTrainingSlot = [];

    public void SetInfo(TrainingLayer layer)
    {
        _switchEvent.SetCase(layer.Info.isEvent ? "True" : null);
        foreach (var (i, slot) in m_listTrainingSlot.Index()) slot.SetInfo(layer, i);
    }
}
