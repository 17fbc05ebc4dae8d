namespace Game;

/// <summary>Tells on the club's screen that a training is over, or that it is cheaper today.</summary>
public sealed class TrainingControllerTeamInfoLayer : Component
{
    [Node(Optional = true)] List<Node> _goListFinishTraining = [], _goListEventTraining = [];

    public void SetInfo(TeamDetailInfo info)
    {
        KivUtils.SetActiveListGo(_goListFinishTraining, info.instructFinished);
        KivUtils.SetActiveListGo(_goListEventTraining, !info.instructFinished && info.trainingEvent);
    }
}
