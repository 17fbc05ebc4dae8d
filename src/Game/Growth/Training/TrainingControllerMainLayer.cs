namespace Game;

/// <summary>Tells on the main screen how many players have trained.</summary>
public sealed class TrainingControllerMainLayer : Component
{
    [Node] KivSwitch _switchTrainingComplete = null!, _switchTrainingEvent = null!;
    [Node] Label _lbTrainingCompleteCnt = null!;

    protected override void OnStart() => SetInfo();

    public void SetInfo()
    {
        if (GameContext.Instance.getMainInfo() is not { } info) return;
        _switchTrainingEvent.SetCase(info.isInstructEvent && info.instructFinishedCnt == 0 ? "1" : "0");
        _switchTrainingComplete.SetCase(info.instructFinishedCnt != 0 ? "1" : "0");
        _lbTrainingCompleteCnt.Text = $"{info.instructFinishedCnt}";
    }
}
